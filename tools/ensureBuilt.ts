import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

/** Where the built client lies. */
export const BUILT = 'dist';

const sources = ['src', 'index.html', 'vite.config.ts', 'package-lock.json', 'tools/iconDrawings.ts'];

/** Builds the client unless the last build is newer than its sources. */
export function ensureBuilt(): void {
  const page = join(BUILT, 'index.html');
  if (existsSync(page) && statSync(page).mtimeMs >= Math.max(...sources.map(newest))) return;
  console.log('Building the game ...');
  const vite = ['node_modules/vite/bin/vite.js', 'build', '--logLevel', 'warn'];
  const { status } = spawnSync(process.execPath, vite, { stdio: 'inherit' });
  if (status !== 0) throw new Error('The build failed');
}

function newest(path: string): number {
  const at = statSync(path);
  if (!at.isDirectory()) return at.mtimeMs;
  return Math.max(at.mtimeMs, ...readdirSync(path).map((name) => newest(join(path, name))));
}
