/*
 * Holds the marks of dead code against the text of `src` and `server`. One test looks for uses of
 * members that are listed as uncalled, the other for files that nobody imports outside a folder
 * `older`. Both compare words and paths, not types.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, it } from 'vitest';

/** From the heading to the end of its class. */
const UNCALLED = /^ {2}\/\/ Nothing calls the members below\n.*?^}/gms;
const COMMENT = /^\s*(?:\/\/|\/?\*).*/gm;
/**
 * Exactly two spaces of indent pick the members of a class; calls inside their bodies stand
 * deeper.
 */
const MEMBER = /^ {2}(?:(?:public|private|protected|static|override|async|get|set) )*(\w+)(?=[<(])/gm;
/**
 * A use of `.push` or `.then` may mean an array or a promise, so it doesn't show that a member
 * with that name is called.
 */
const BUILT_IN = [Array, Date, Map, Number, Promise, Set, String].map(({ prototype }) => prototype);

const live = ['src', 'server'].flatMap((folder) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .map((name) => `${folder}/${name.replaceAll('\\', '/')}`)
    .filter((path) => path.endsWith('.ts') && !path.includes('/older/'))
    .map((path) => ({ path, text: readFileSync(path, 'utf8') })),
);

it('what stands under "Nothing calls" has no caller', () => {
  const uncalled = live.flatMap(({ text }) => text.match(UNCALLED) ?? []).join('\n');
  const members = new Set(Array.from(uncalled.matchAll(MEMBER), ([, name]) => name));
  expect(members.size).toBeGreaterThan(100);

  // A name that also stands without a dot or quotes means something else too, so its uses prove nothing.
  const used = new Set<string>();
  const ambiguous = new Set<string>();
  for (const { text } of live)
    for (const [word, dotted, quoted, plain] of text
      .replace(UNCALLED, '')
      .replace(COMMENT, '')
      .matchAll(/(?<!\.)\.(\w+)|'(\w+)'|\b([a-z_]\w*)/gi)) {
      // A spread such as `...items` counts as plain, since its last dot follows another dot.
      if (plain) ambiguous.add(word);
      else used.add(dotted ?? quoted);
    }
  const called = [...members].filter(
    (name) => used.has(name) && !ambiguous.has(name) && !BUILT_IN.some((prototype) => name in prototype),
  );
  expect(called).toEqual([]);
});

/** Found by where they are, or by the page that starts them. */
const UNIMPORTED = /\/(?:(?:legacy|schemas)\/.*|feature|skill|samples|client|exchangeWorker)\.ts$|\.d\.ts$/;
const FOLDERS: Readonly<Record<string, string>> = { boot: 'BundleMain', game: 'MorvGame' };

it('what no live file imports lies in a folder "older"', () => {
  // An import of '#game/city/cityPages' becomes `src/MorvGame/city/cityPages.ts`. A root without
  // an entry in `FOLDERS` is itself the folder's name.
  const imported = new Set(
    live
      .filter(({ path }) => !path.includes('/legacy/'))
      .flatMap(({ text }) => Array.from(text.matchAll(/'#(\w+)\/(.+?)'/g)))
      .map(([, root, path]) => `src/${FOLDERS[root] ?? root}/${path}.ts`),
  );
  const strays = live.filter(
    ({ path, text }) =>
      /^src\/(?!bundles)/.test(path) &&
      !UNIMPORTED.test(path) &&
      !imported.has(path) &&
      !text.includes('declare module'),
  );
  expect(strays.map(({ path }) => path)).toEqual([]);
});
