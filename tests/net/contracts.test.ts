import { expect, it } from 'vitest';
import type { Contract } from '#main/net/contract';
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
