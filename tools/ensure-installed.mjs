// Installs the packages when they are missing or older than the lock file, so that one command is enough.
import { spawnSync } from 'node:child_process';
import { existsSync, lstatSync, readFileSync, statSync } from 'node:fs';

// npm itself only warns, and with another Node it leaves out packages that the game needs.
const ranges = JSON.parse(readFileSync('package.json', 'utf8')).engines.node.split(' || ');
const { node } = process.versions;
const [major, minor] = node.split('.').map(Number);
const isFit = ranges.some((range) => {
  const [first, since] = range.match(/\d+/g).map(Number);
  return major === first ? minor >= since : major > first && range.startsWith('>=');
});
if (!isFit) {
  const [enough] = ranges.at(-1).match(/\d+\.\d+/);
  console.error(
    `The game can't run on Node ${node}. Install Node ${enough} or newer from https://nodejs.org.`,
  );
  process.exit(1);
}

const installed = 'node_modules/.package-lock.json';
const isCurrent =
  existsSync(installed) && statSync(installed).mtimeMs >= statSync('package-lock.json').mtimeMs;
// A linked folder belongs to another checkout, which `npm ci` would leave without packages.
const isLinked = lstatSync('node_modules', { throwIfNoEntry: false })?.isSymbolicLink();
if (!isLinked && !(isCurrent && (await isWhole()))) {
  console.log('Installing packages ...');
  const { status } = spawnSync('npm', ['ci', '--no-fund', '--no-audit'], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  process.exit(status ?? 1);
}

/** Packages that another Node or another system installed may lack their native parts. Vite has the most of them. */
function isWhole() {
  return import('vite').then(
    () => true,
    () => false,
  );
}
