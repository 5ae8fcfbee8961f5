import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';

/** Matches static, type and dynamic imports, and relative paths that leave the folder. */
const GAME_IMPORT = /(?:from|import)\s*\(?\s*['"](?:#(?:game|boot)\/|(?:\.\.\/)+(?:MorvGame|BundleMain)\/)/;

it('what all features share imports none of them', () => {
  const files = readdirSync('src/main', { recursive: true, encoding: 'utf8' }).filter((name) =>
    name.endsWith('.ts'),
  );
  expect(files.length).toBeGreaterThan(100);
  expect(files.filter((name) => GAME_IMPORT.test(readFileSync(join('src/main', name), 'utf8')))).toEqual([]);
});
