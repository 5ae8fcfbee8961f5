// Plays whole lives: new players who tap through the game day after day. Settings: `days`, `seed`, `seeds`.
import { fork } from 'node:child_process';
import { bundle } from './bench/battle/bundle';
import { inTempFolder } from './bench/battle/measure';
import type { DayRow } from './life/DayRow';

const settings = Object.fromEntries(process.argv.slice(2).map((word) => word.split('=')));
const first = Number(settings.seed ?? 1);
const seeds = Array.from({ length: Number(settings.seeds ?? 1) }, (_, i) => first + i);
const trace = Number(!!settings.trace);
const days = Number(settings.days ?? 70);

await inTempFolder(async (folder) => {
  const script = await bundle('tools/life/live.ts', folder);
  await Promise.all(seeds.map((seed) => live(script, seed)));
});

function live(script: string, seed: number): Promise<void> {
  const child = fork(script, [seed, days, trace].map(String), {
    execArgv: ['--import=tsx', '--no-warnings'],
  });
  child.on('message', (row: DayRow | { error: string } | { tap: string }) => {
    if ('error' in row) {
      console.error(row.error);
      process.exitCode = 1;
    } else if ('tap' in row) console.log(row.tap);
    else console.log(seed, row);
  });
  return new Promise((resolve) => child.on('close', () => resolve()));
}
