import { readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import type { Plugin } from 'vite';

interface IconSet {
  icons: Record<string, { body: string }>;
}

/**
 * Fills every `drawings.ts` of the bundles with the paths of those icons that the tables beside it name,
 * so that no chunk carries more of the collection than it shows.
 */
export function iconDrawings(): Plugin {
  const load = createRequire(import.meta.url);
  let icons: IconSet['icons'] | undefined;
  return {
    name: 'icon-drawings',
    enforce: 'pre',
    load(id) {
      const file = id.split('?')[0];
      if (!/\/src\/bundles\/[^/]+\/drawings\.ts$/.test(file)) return null;
      icons ??= (load('@iconify-json/game-icons/icons.json') as IconSet).icons;
      const named = new Set<string>();
      for (const table of tablesBeside(file)) {
        this.addWatchFile(table);
        for (const [, word] of readFileSync(table, 'utf8').matchAll(/['"]([a-z0-9-]+)['"]/g)) {
          if (word in icons) named.add(word);
        }
      }
      const paths = Object.fromEntries(
        [...named].sort().map((name) => [name, / d="([^"]+)"/.exec(icons![name].body)![1]]),
      );
      return `export const drawings = ${JSON.stringify(paths)};`;
    },
  };
}

function tablesBeside(file: string): string[] {
  const folder = dirname(file);
  return readdirSync(folder)
    .filter((name) => name.endsWith('.ts') && name !== 'drawings.ts')
    .map((name) => join(folder, name));
}
