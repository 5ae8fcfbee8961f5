import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { areas, lang } from '#bundles/resources/lang/index';
import { Language_ch } from '#main/lang/language_ch';
import { Language_en } from '#main/lang/language_en';

const root = join(import.meta.dirname, '../../src');
const sources = readdirSync(root, { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.ts'))
  .map((file) => ({ file, code: readFileSync(join(root, file), 'utf8') }));

/** Every match of the pattern's group in the game's code, with the file that holds it. */
function used(pattern: RegExp): [key: string, file: string][] {
  return sources.flatMap(({ file, code }) =>
    Array.from(code.matchAll(pattern), ([, key]): [string, string] => [key, file]),
  );
}

it('has a text for every key that code asks for by name', () => {
  // The key may be chosen on the spot: "isFull ? 'full' : 'free'".
  const asked = used(/(?:\blang\.(?:format|getValue)|TipsMgr\.show|setFormatText)\(([^,()]*)/g).flatMap(
    ([argument, file]) =>
      Array.from(argument.replace(/[=!]==\s*'[^']*'/g, '').matchAll(/'([^']+)'/g), ([, key]) => [key, file]),
  );
  expect(asked.length).toBeGreaterThan(10);
  expect(asked.filter(([key]) => !Object.hasOwn(lang, key))).toEqual([]);
});

it('has a code text for every key and number that code asks for', () => {
  const keys = used(/\btextByKey\(\s*'(\w+)'/g);
  const numbers = used(/\btextByIndex\(\s*(\d+)/g).map(([n, file]) => [`tranLabel${n}`, file]);
  expect([...keys, ...numbers].filter(([key]) => !Object.hasOwn(Language_ch, key))).toEqual([]);
});

it('has each text in both languages, once', () => {
  const keys = Object.values(areas).flatMap((texts) => Object.keys(texts));
  expect(keys.filter((key, i) => keys.indexOf(key) !== i)).toEqual([]);
  expect(keys.filter((key) => !lang[key].cn || !lang[key].en)).toEqual([]);
  expect(Object.keys(Language_en)).toEqual(Object.keys(Language_ch));
});
