import { readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import type { Plugin } from 'vite';

interface IconSet {
  icons: Record<string, { body: string }>;
}

/**
 * Fills each bundle's `drawings.ts` with the paths of the icons referenced in its folder, so a chunk contains
 * only the icons it uses.
 */
export function iconDrawings(): Plugin {
  return {
    name: 'icon-drawings',
    enforce: 'pre',
    load(id) {
      const file = id.split('?')[0];
      if (!/\/src\/bundles\/[^/]+\/drawings\.ts$/.test(file)) return null;
      const folder = dirname(file);
      for (const table of tablesIn(folder)) this.addWatchFile(table);
      return `export const drawings = ${JSON.stringify(drawingsNamedIn(folder))};`;
    },
  };
}

let icons: IconSet['icons'] | undefined;

/** Returns the paths of all icons referenced in a bundle's folder. */
export function drawingsNamedIn(folder: string): Record<string, string> {
  icons ??= (createRequire(import.meta.url)('@iconify-json/game-icons/icons.json') as IconSet).icons;
  const named = new Set<string>();
  for (const table of tablesIn(folder)) {
    for (const [, word] of readFileSync(table, 'utf8').matchAll(/['"]([a-z0-9-]+)['"]/g)) {
      if (Object.hasOwn(icons, word)) named.add(word);
    }
  }
  return Object.fromEntries(
    [...named].sort().map((name) => [name, / d="([^"]+)"/.exec(icons![name].body)![1]]),
  );
}

function tablesIn(folder: string): string[] {
  return readdirSync(folder)
    .filter((name) => name.endsWith('.ts') && name !== 'drawings.ts')
    .map((name) => join(folder, name));
}
