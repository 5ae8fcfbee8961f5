import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { listSwitches, SWITCHES_FILE } from './buildSwitches.ts';

/** The folder of the built client. */
export const BUILT = 'dist';

/** Includes the server, because the font subset covers its texts too. */
const sources = ['src', 'server', 'tools', 'public', 'index.html', 'vite.config.ts', 'package-lock.json'];

/** Builds the client unless the last build is newer than its sources and has the same switches and platform. */
export function ensureBuilt(folder = BUILT): void {
  if (isUpToDate(folder)) return;
  console.log('Building the game ...');
  const vite = ['node_modules/vite/bin/vite.js', 'build', '--logLevel', 'warn', '--outDir', folder];
  const { status } = spawnSync(process.execPath, vite, { stdio: 'inherit' });
  if (status !== 0) throw new Error('The build failed');
}

function isUpToDate(folder: string): boolean {
  const stamp = join(folder, SWITCHES_FILE);
  if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== listSwitches()) return false;
  return statSync(stamp).mtimeMs >= Math.max(...sources.map(newest));
}

function newest(path: string): number {
  const at = statSync(path);
  if (!at.isDirectory()) return at.mtimeMs;
  return Math.max(at.mtimeMs, ...readdirSync(path).map((name) => newest(join(path, name))));
}
