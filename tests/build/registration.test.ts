/*
 * Checks that features register in the right place and leave no slot empty. Importing all features
 * fills the tables, which are then compared with enums and interfaces. Interfaces don't exist at
 * run time, so their members are read from the text of the sources, as are calls and method names.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import '#game/allFeatures';
import { AvyBtnConfigs } from '#game/activity/entries/AvyBtnConfigs';
import { AvyType } from '#game/activity/entries/AvyType';
import { castleContents } from '#game/castle/castleContents';
import { castleTabs } from '#game/castle/castleTabs';
import { cityPages } from '#game/city/cityPages';
import { features } from '#main/core/features';
import { managerStarts } from '#main/ui/managerStarts';
import { EUIName } from '#main/ui/UIConst';
import '#main/ui/UIMgrCmpt';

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

it('a feature registers in its feature.ts and nowhere else', () => {
  const registering = matches(/^ *(provide\(|(?:managerStarts|cityPages|AvyBtnConfigs)\[.+\] =)/gm).filter(
    ({ file }) => file.startsWith('MorvGame/'),
  );
  // A pattern that no longer fits the code would find nothing, and the next check would pass for
  // that reason alone.
  expect(registering.length).toBeGreaterThan(0);
  expect(registering.filter(({ file }) => !file.endsWith('/feature.ts'))).toEqual([]);
});

it('every slot is filled once the features have loaded', () => {
  expect(Object.keys(features).sort()).toEqual(membersOf('Features').sort());
});

it('no `?.` is left on a slot that is filled', () => {
  // Only names that are present in `features` count, so `?.` on any other name passes.
  expect(matches(/\bfeatures\.(\w+)\?\./g).filter(({ name }) => name in features)).toEqual([]);
});

it('every step of managerStarts, page of the city and tab of the castle is filled', () => {
  // A step counts as empty while its function is still the one named `unfilled`.
  expect(Object.entries(managerStarts).filter(([, start]) => start.name === 'unfilled')).toEqual([]);
  expect(Object.keys(cityPages).sort()).toEqual(Object.values(EUIName).sort());
  expect(Object.keys(castleContents).sort()).toEqual(Object.keys(castleTabs).sort());
});

it('every kind of entry in the city is registered', () => {
  // A numeric enum has its names and its values as keys. `Number` turns a name into NaN and "0"
  // into 0, so this keeps the values other than 0.
  const kinds = Object.keys(AvyType).filter((key) => Number(key));
  expect(kinds.filter((kind) => !(kind in AvyBtnConfigs))).toEqual([String(AvyType.Max)]);
});

it('every onMsg_ method is named after a declared message', () => {
  const declared = membersOf('RouterMessages');
  // The whole rest of the name is compared: `onMsg_Foo` needs a member `Foo`.
  expect(matches(/^ +(?:\w+ )*onMsg_(\w+)\(/gm).filter(({ name }) => !declared.includes(name))).toEqual([]);
});
