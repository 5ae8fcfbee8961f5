import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import '#game/allFeatures';
import { features } from '#main/core/features';
import { managerStarts } from '#main/ui/managerStarts';
import '#main/ui/UIMgrCmpt';
import { findFamilies } from '#server/findFamilies';

const src = join(import.meta.dirname, '../../src');
const sources = readdirSync(src, { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.ts'))
  .map((file) => ({ file: file.replaceAll('\\', '/'), code: readFileSync(join(src, file), 'utf8') }));

/** Every match of a pattern in the client's code, with its first group as `name`. */
const matches = (pattern: RegExp) =>
  sources.flatMap(({ file, code }) => [...code.matchAll(pattern)].map(([, name]) => ({ file, name })));

/** The members of an interface, over all its declarations. */
const membersOf = (type: string) =>
  sources
    .flatMap(({ code }) => [
      ...code.matchAll(new RegExp(`^( *)(?:export )?interface ${type} {$(.*?)^\\1}`, 'gms')),
    ])
    .flatMap(([, indent, body]) => [...body.matchAll(new RegExp(`^${indent}  (\\w+)\\??:`, 'gm'))])
    .map(([, name]) => name);

const families = import.meta.glob<Record<string, object>>('../../server/commands/**/*.ts', { eager: true });

it('the server answers the commands of every family', async () => {
  const { commands } = await findFamilies();
  const names = Object.values(families)
    .flatMap(Object.entries<object>)
    .filter(([name]) => name.endsWith('Commands'))
    .flatMap(([, family]) => Object.keys(family));
  expect(names.length).toBeGreaterThan(0);
  expect(names.filter((name) => !commands.has(name))).toEqual([]);
});

it('a feature registers in its feature.ts and nowhere else', () => {
  const registering = matches(/^ *(provide\(|(?:managerStarts|cityPages)\[.+\] =)/gm).filter(({ file }) =>
    file.startsWith('MorvGame/'),
  );
  expect(registering.length).toBeGreaterThan(0);
  expect(registering.filter(({ file }) => !file.endsWith('/feature.ts'))).toEqual([]);
});

it('every slot is filled once the features have loaded', () => {
  expect(Object.keys(features).sort()).toEqual(membersOf('Features').sort());
});

it('no `?.` is left on a slot that is filled', () => {
  expect(matches(/\bfeatures\.(\w+)\?\./g).filter(({ name }) => name in features)).toEqual([]);
});

it('a manager that exists has filled in its steps of managerStarts', () => {
  const classes = new Set(matches(/^export class (\w+)/gm).map(({ name }) => name));
  const empty = Object.entries(managerStarts).filter(
    ([step, start]) => !start && classes.has(step.split('.')[0]),
  );
  expect(empty).toEqual([]);
});

it('every onMsg_ method is named after a declared message', () => {
  const declared = membersOf('RouterMessages');
  expect(matches(/^ +(?:\w+ )*onMsg_(\w+)\(/gm).filter(({ name }) => !declared.includes(name))).toEqual([]);
});
