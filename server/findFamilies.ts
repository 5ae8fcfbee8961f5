/*
 * Imports the modules below a folder one after another and hands the families they export to a new
 * `Families`.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { Families } from '#server/Families';
import type { Family } from '#server/family';

const COMMANDS = fileURLToPath(new URL('commands', import.meta.url));

/** Loads the default exports of a folder's modules, recursively and in path order. */
export async function findFamilies(folder = COMMANDS): Promise<Families> {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) =>
    file.endsWith('.ts'),
  );
  const found: Family[] = [];
  // `readdirSync` promises no order, so sorting keeps the families' order the same on each
  // machine. A module without a default export still runs, but adds nothing.
  for (const file of files.sort()) {
    const module: { default?: Family } = await import(pathToFileURL(join(folder, file)).href);
    if (module.default) found.push(module.default);
  }
  return new Families(found);
}
