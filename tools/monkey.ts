// Lets monkeys loose on the game: they tap at random and report what breaks. Settings: `taps`, `seed`, and
// `player` (new, middle or advanced; all three by default).
import { fork } from 'node:child_process';
import { onFreeCore } from './battle/onFreeCore';
import { bundle } from './bench/battle/bundle';
import { inTempFolder } from './bench/battle/measure';
import type { Finding } from './monkey/Monkey';
import type { Run } from './monkey/run';

const KINDS = ['new', 'middle', 'advanced'];
/** The most taps of one monkey. More taps mean more monkeys, each with the next seed. */
const STAMINA = 4200;

const settings = Object.fromEntries(process.argv.slice(2).map((word) => word.split('=')));
const kinds: string[] = settings.player ? [settings.player] : KINDS;
/**
 * Taps for each kind of player. By default 100,000 / 3 gives 33,334, which takes 8 monkeys a kind
 * with 4,167 taps each. Rounding up makes the total at the end 100,008.
 */
const taps = Math.ceil(Number(settings.taps ?? 100_000) / kinds.length);
const troops = Math.ceil(taps / STAMINA);
const first = Number(settings.seed ?? 1);
/**
 * No monkey gets more than STAMINA taps. The command printed by `report` relies on this: one
 * player with 1 to STAMINA taps makes a single monkey, which has the given seed.
 */
const monkeys = Array.from({ length: troops }, (_, i) =>
  kinds.map((kind) => ({ kind, seed: first + i, taps: Math.ceil(taps / troops) })),
).flat();
type MonkeyRun = (typeof monkeys)[number];

/**
 * For each kind, the paths of its screens and whether any of its monkeys has shown them.
 */
const shown = new Map(kinds.map((kind) => [kind, new Map<string, boolean>()]));
const known = new Set<string>();

await inTempFolder(async (folder) => {
  const script = await bundle('tools/monkey/run.ts', folder);
  await Promise.all(monkeys.map((monkey) => onFreeCore(() => letLoose(script, monkey))));
});
for (const [kind, screens] of shown) {
  const missed = [...screens].flatMap(([path, wasShown]) => (wasShown ? [] : path));
  console.log(
    `${kind}: ${screens.size - missed.length} of ${screens.size} screens; not ${missed.join(', ')}`,
  );
}
console.log(`${monkeys.reduce((sum, each) => sum + each.taps, 0)} taps, ${known.size} kinds of faults`);

function letLoose(script: string, monkey: MonkeyRun): Promise<void> {
  const args = [monkey.kind, monkey.seed, monkey.taps].map(String);
  // The monkey's standard output is dropped and its errors come through. Its result arrives as a
  // message over the ipc channel.
  const child = fork(script, args, {
    execArgv: ['--import=tsx', '--no-warnings'],
    stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
  });
  let isDone = false;
  child.on('message', (run: Run) => {
    isDone = true;
    for (const finding of run.findings) report(monkey, finding);
    const screens = shown.get(monkey.kind)!;
    // A screen counts as shown once one monkey has shown it, whatever the others report before or
    // after.
    for (const [path, wasShown] of Object.entries(run.screens))
      screens.set(path, wasShown || !!screens.get(path));
  });
  return new Promise((resolve) =>
    child.on('close', (code) => {
      // A monkey that ends without sending its result is a failure even with code 0. The promise
      // still resolves, so the others run on and the summary is printed.
      if (!isDone) fail(`The monkey ${args.join(' ')} ended with code ${code}`);
      resolve();
    }),
  );
}

/** Prints a fault once, however often it comes. */
function report({ kind, seed }: MonkeyRun, { tap, fault, screens, story }: Finding): void {
  // Faults that differ only in numbers or after 150 characters count as one: "row -12 of 300"
  // becomes "row # of #". All kinds of players share the `known` set.
  const key = fault.replace(/[\d-]+/g, '#').slice(0, 150);
  if (known.has(key)) return;
  known.add(key);
  fail(
    [
      `\n${fault}`,
      `Repeat it: npm run monkey -- player=${kind} seed=${seed} taps=${tap}`,
      `Open screens: ${screens.join(', ')}`,
      ...story,
    ].join('\n  '),
  );
}

function fail(message: string): void {
  console.error(message);
  // Sets the code without exiting, so the remaining monkeys can finish.
  process.exitCode = 1;
}
