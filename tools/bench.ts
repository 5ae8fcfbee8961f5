// Checks the performance budgets: all groups, or those named, as in `npm run bench -- battle`.
import type { Browser, Page } from 'playwright-core';
import { benchBag } from './bench/bag';
import { benchBalance } from './bench/balance/benchBalance';
import { benchModes } from './bench/balance/benchModes';
import { benchNewcomers } from './bench/balance/benchNewcomers';
import { benchRhythm } from './bench/balance/benchRhythm';
import { benchDrawnBattle, benchHeadlessBattle } from './bench/battle/benchBattle';
import { benchBoxes } from './bench/boxes';
import { benchChat } from './bench/chat';
import { benchContacts } from './bench/contacts';
import type { Benches } from './bench/drawing/page';
import { benchFirstLoad } from './bench/firstLoad';
import { benchFormulas } from './bench/formulas';
import { benchOpenScreen } from './bench/openScreen';
import { benchRealm } from './bench/realm';
import { report, reportAgainstHand, withBrowser } from './bench/report';
import { servePage } from './servePage';

/**
 * The keys are the names accepted on the command line, and their order is the order of a full run.
 */
const groups: Record<string, () => void | Promise<void>> = {
  engine: benchEngine,
  player: benchPlayer,
  server: benchServer,
  chat: benchChatting,
  drawing: () => withBrowser(benchDrawing),
  battle: benchBattle,
  // Runs the parts one after another, so they don't compete for the processor. Two of them can
  // also be named alone, through `parts`.
  async balance() {
    await benchBalance();
    await benchNewcomers();
    await benchRhythm();
  },
  modes: benchModes,
  bag: benchBag,
  load: () => withBrowser(benchDownload),
};

/** Parts of a group that can be run alone. */
const parts: typeof groups = { newcomers: benchNewcomers, rhythm: benchRhythm };

/**
 * Without arguments only the groups run. The parts are left out, because `balance` already
 * includes them.
 */
const names = process.argv.length > 2 ? process.argv.slice(2) : Object.keys(groups);
const known = { ...groups, ...parts };
/**
 * `Object.hasOwn` keeps inherited names such as "toString" from passing as groups. All names are
 * checked before the first group starts, so a typing error at the end of the list doesn't cost a
 * long run.
 */
const unknown = names.find((name) => !Object.hasOwn(known, name));
if (unknown) {
  console.error(`There is no group "${unknown}". The groups are: ${Object.keys(known).join(', ')}`);
  process.exit(2);
}
// One at a time, because groups that overlapped would slow each other and spoil the timings.
for (const name of names) await known[name]();
// Ends the process even if something still holds it open. Without an argument it keeps a
// `process.exitCode` that was set before.
process.exit();

/**
 * The last argument of `report` is the budget, in the unit before it. A budget of 0, as for the
 * contact count, allows no difference at all.
 */
function benchEngine(): void {
  const contacts = benchContacts();
  report('contacts of 300 circles and 300 boxes', contacts.frameMs, 'ms a frame', 0.4);
  report(
    'contact count difference from a brute-force search',
    Math.abs(contacts.begins - contacts.expected),
    '',
    0,
  );

  const screen = benchOpenScreen();
  report(`opening a screen of ${screen.nodes} nodes again`, screen.ms, 'ms', 4);
  // Bytes become units of 2 ** 20, so growth of 524,288 bytes is reported as 0.5. A heap that
  // shrank counts as 0.
  report(
    'heap growth after showing a cached screen 2000 times',
    Math.max(0, screen.grownBytes) / 2 ** 20,
    'MB',
    1,
  );
}

function benchPlayer(): void {
  const formulas = benchFormulas();
  report('attack and power for the first time, as a launch needs them', formulas.firstMs, 'ms', 5);
  report('total attack of a player who has everything', formulas.attackMs, 'ms', 0.2);
  report('combat power of the same player', formulas.powerMs, 'ms', 0.2);
}

async function benchServer(): Promise<void> {
  const { figures, startMs } = await benchRealm(10, 10_000);
  report('restarting in the same process with 10,000 players, their file cached', startMs / 1000, 's', 3);
  // The budget is on the ratio, which depends less on the machine's speed than a time would. With
  // 1000 times the players, a step may take 3 times as long: 0.30 ms against 0.12 ms gives 2.5 and
  // fits.
  for (const { what, fewMs, manyMs } of figures) {
    const times = `${manyMs.toFixed(2)} ms against ${fewMs.toFixed(2)} ms`;
    report(`${what} with 10,000 players against 10 (${times})`, manyMs / fewMs, 'times', 3);
  }

  report(
    'opening 1,000 equipment boxes on a record of 2,000 pieces',
    await benchBoxes(1000, 2000),
    'ms',
    100,
  );
}

async function benchChatting(): Promise<void> {
  const { medianMs, worstMs } = await benchChat(200);
  const what = `the slowest message to reach all of 200 clients, at 20 a second (median ${medianMs.toFixed(1)} ms)`;
  report(what, worstMs, 'ms', 100);
}

async function benchBattle(): Promise<void> {
  await benchHeadlessBattle();
  await withBrowser(benchDrawnBattle);
}

async function benchDownload(browser: Browser): Promise<void> {
  report('download until the login screen is interactive', (await benchFirstLoad(browser)) / 1000, 'KB', 800);
}

/**
 * Only tells the compiler about a global of the page. The functions given to `page.evaluate` run
 * in the browser, so they can use it, but no variables from this module.
 */
declare const benches: Benches;

async function benchDrawing(browser: Browser): Promise<void> {
  await withPage(browser, 'tools/bench/drawing/page.html', async (page, address) => {
    await page.goto(address);
    // The string is evaluated in the page again and again until it is truthy, so no bench is
    // called before the page has set its global.
    await page.waitForFunction('globalThis.benches');
    const horde = await page.evaluate(() => benches.horde());
    reportAgainstHand('a battle of 200 figures, 200 shots with trails and 40 numbers a second', horde, 1.5);
    report('draw calls in its busiest frame', horde.draws, '', 20);
    report('textures made once it is warm', horde.uploads, '', 0);
    report('warming its 12 kinds of figures', horde.warmMs, 'ms', 2000);
    const movers = await page.evaluate(() => benches.movers());
    reportAgainstHand('300 monsters and 300 shots that meet', movers, 2);
    report(
      'contact count difference from the baseline',
      Math.abs(movers.begins[0] - movers.begins[1]),
      '',
      0,
    );
  });
}

/**
 * Serves a page for as long as `work` runs. If `work` throws, the tab and then the server are
 * still closed, and the error goes on to the caller.
 */
async function withPage(
  browser: Browser,
  input: string,
  work: (page: Page, address: string) => Promise<void>,
): Promise<void> {
  const { address, close } = await servePage(input);
  const page = await browser.newPage({ viewport: { width: 180, height: 360 } });
  try {
    await work(page, address);
  } finally {
    await page.close();
    await close();
  }
}
