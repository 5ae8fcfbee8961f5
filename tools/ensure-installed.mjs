// Installs the packages when they are missing or older than the lock file, so that one command is enough.
import { spawnSync } from 'node:child_process';
import { existsSync, lstatSync, readFileSync, statSync } from 'node:fs';

// npm itself only warns, and an older Node fails later with errors that don't tell why.
const oldest = JSON.parse(readFileSync('package.json', 'utf8')).engines.node.replace('>=', '');
const { node } = process.versions;
if (node.localeCompare(oldest, 'en', { numeric: true }) < 0) {
  console.error(
    `Node ${node} is too old for the game. Install Node ${oldest} or newer from https://nodejs.org.`,
  );
  process.exit(1);
}

const installed = 'node_modules/.package-lock.json';
const fresh = existsSync(installed) && statSync(installed).mtimeMs >= statSync('package-lock.json').mtimeMs;
// A linked folder belongs to another checkout, which `npm ci` would leave without packages.
const isLinked = lstatSync('node_modules', { throwIfNoEntry: false })?.isSymbolicLink();
if (!fresh && !isLinked) {
  console.log('Installing packages ...');
  const { status } = spawnSync('npm', ['ci', '--no-fund', '--no-audit'], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  process.exit(status ?? 1);
}
