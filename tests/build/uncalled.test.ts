import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';

/** From the heading to the end of its class, or a whole class. */
const UNCALLED =
  /^ {2}\/\/ Nothing calls the members below\n.*?^}|^\/\*\*(?:(?!\*\/).)*Nothing uses this class.*?^}/gms;
const COMMENT = /^\s*(?:\/\/|\/?\*).*/gm;
const MEMBER = /^ {2}(?:(?:public|private|protected|static|override|async|get|set) )*(\w+)(?=[<(])/gm;
const BUILT_IN = [Array, Date, Map, Number, Promise, Set, String].map(({ prototype }) => prototype);

it('what stands under "Nothing calls" has no caller', () => {
  const files = ['src', 'server'].flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter((name) => name.endsWith('.ts'))
      .map((name) => readFileSync(join(folder, name), 'utf8')),
  );
  const uncalled = files.flatMap((text) => text.match(UNCALLED) ?? []).join('\n');
  const members = new Set(Array.from(uncalled.matchAll(MEMBER), ([, name]) => name));
  expect(members.size).toBeGreaterThan(100);

  // A name that also stands without a dot or quotes means something else too, so its uses prove nothing.
  const used = new Set<string>();
  const ambiguous = new Set<string>();
  for (const text of files)
    for (const [word, dotted, quoted, plain] of text
      .replace(UNCALLED, '')
      .replace(COMMENT, '')
      .matchAll(/(?<!\.)\.(\w+)|'(\w+)'|\b([a-z_]\w*)/gi)) {
      if (plain) ambiguous.add(word);
      else used.add(dotted ?? quoted);
    }
  const called = [...members].filter(
    (name) => used.has(name) && !ambiguous.has(name) && !BUILT_IN.some((prototype) => name in prototype),
  );
  expect(called).toEqual([]);
});
