/*
 * Holds the contracts against two other descriptions of the same commands: the families that the
 * server finds, and the schema of the long connection. The contracts are gathered once, when the
 * module loads, and the tests share the list. They compare names, send example data through the
 * client's encoder and the server's decoder, and check which replies grant items.
 */
import { expect, it } from 'vitest';
import type { Contract } from '#main/net/contract';
import { SHARED_CHANGES } from '#main/net/NetworkClient';
import { ServerCodec } from '#main/net/sproto/ServerCodec';
import { SprotoHost } from '#main/net/sproto/SprotoHost';
import { schemas } from '#main/net/sproto/SprotoSpbData';
import { findFamilies } from '#server/findFamilies';

const modules = import.meta.glob<Record<string, Record<string, Contract>>>(
  '../../src/main/net/contracts/**/*.ts',
  {
    eager: true,
  },
);
const contracts = Object.values(modules)
  .flatMap((module) => Object.entries(module).filter(([name]) => name.endsWith('Contracts')))
  .flatMap(([, family]) => Object.entries(family));

it('the server implements exactly the commands that have a contract', async () => {
  const { commands } = await findFamilies();
  // Sorting makes the order irrelevant, but a name that two families export stands twice on the
  // right and fails the comparison.
  expect([...commands.keys()].sort()).toEqual(contracts.map(([name]) => name).sort());
});

it.each(contracts.filter(([, { isSocket }]) => isSocket))(
  'the schema carries the data of %s',
  (name, { data }) => {
    const example = data.example as object;
    const packet = new SprotoHost(schemas.pushes).attach(schemas.requests)(name, example, 1);
    const { args } = new ServerCodec(schemas).decode(packet);
    expect(args).toEqual(example);
  },
);

it('whatever the long connection grants waits for its turn among the posts, and says what was gained', () => {
  const fieldsOf = ({ response }: (typeof granting)[number]) =>
    response?.fields.map(({ name }) => name) ?? [];
  // A request without a reply, or whose reply has no `items`, grants nothing here and is left out.
  const granting = schemas.requests.protocols.filter((each) =>
    each.response?.fields.some(({ name }) => name === 'items'),
  );
  expect(SHARED_CHANGES).toEqual(expect.arrayContaining(granting.map(({ name }) => name)));
  for (const each of granting) expect(fieldsOf(each), each.name).toContain('gained');
});
