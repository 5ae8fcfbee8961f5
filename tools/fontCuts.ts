import { readdirSync, readFileSync, statSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import type { Plugin } from 'vite';

const MODULE = 'virtual:font-cuts';
const require = createRequire(import.meta.url);
const FONT = '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-700-normal.woff2';

/** Every place that holds texts for players. */
const ALL_TEXTS = ['src', 'server'];

/** The texts that can show before the login. Only their characters are part of the first load. */
const FIRST_TEXTS = [
  'src/BundleMain',
  'src/MorvGame/states',
  'src/bundles/excel/agreements.ts',
  'src/bundles/excel/tables/settings/ServerInfo.ts',
  'src/bundles/resources/lang/common.ts',
  'src/bundles/resources/lang/login.ts',
  'src/bundles/ui/logo.ts',
  'src/main/lang/codeTexts/common.ts',
  'server/content/notices.ts',
];

/** The characters of the two subsets of the Chinese font; no character is in both. */
export function charactersOfCuts(): { first: string; rest: string } {
  const first = charactersIn(FIRST_TEXTS);
  const rest = [...charactersIn(ALL_TEXTS)].filter((character) => !first.has(character));
  return { first: [...first].sort().join(''), rest: rest.sort().join('') };
}

/** Subsets the Chinese font to the characters that the game uses, and exports the URL of each subset. */
export function fontCuts(): Plugin {
  let isBuild = false;
  return {
    name: 'font-cuts',
    configResolved({ command }) {
      isBuild = command === 'build';
    },
    resolveId: (id) => (id === MODULE ? `\0${MODULE}` : null),
    async load(id) {
      if (id !== `\0${MODULE}`) return null;
      const lines = [];
      for (const [name, characters] of Object.entries(charactersOfCuts())) {
        const source = await cut(characters, isBuild ? 'woff2' : 'sfnt');
        const address = isBuild
          ? `import.meta.ROLLUP_FILE_URL_${this.emitFile({ type: 'asset', name: `chinese-${name}.woff2`, source })}`
          : `'data:font/ttf;base64,${source.toString('base64')}'`;
        lines.push(`export const ${name} = ${address};`);
      }
      return lines.join('\n');
    },
  };
}

function cut(characters: string, targetFormat: 'woff2' | 'sfnt'): Promise<Buffer> {
  return require('subset-font')(readFileSync(require.resolve(FONT)), characters, { targetFormat });
}

function charactersIn(paths: readonly string[]): Set<string> {
  const sources = paths.flatMap(sourcesAt).map((file) => readFileSync(file, 'utf8'));
  return new Set(sources.join('').match(/\P{ASCII}/gu));
}

function sourcesAt(path: string): string[] {
  if (statSync(path).isDirectory()) return readdirSync(path).flatMap((name) => sourcesAt(join(path, name)));
  return path.endsWith('.ts') ? [path] : [];
}
