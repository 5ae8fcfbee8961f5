import type { Browser, Page } from 'playwright-core';
import { benchBoxes } from './bench/boxes';
import { benchContacts } from './bench/contacts';
import type { Benches } from './bench/drawing/page';
import { benchFirstLoad } from './bench/firstLoad';
import { benchFormulas } from './bench/formulas';
import { benchOpenScreen } from './bench/openScreen';
import { benchRealm } from './bench/realm';
import { findBrowser, openBrowser } from './browser';
import { servePage } from './servePage';

let failed = false;

/** Prints a measurement next to its limit. */
function report(what: string, value: number, unit: string, limit: number): void {
  const ok = value <= limit;
  failed ||= !ok;
  console.log(`${ok ? '   ok' : ' OVER'}  ${what}: ${Number(value.toFixed(2))} ${unit} (at most ${limit})`);
}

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
report(
  'heap growth after showing a cached screen 2000 times',
  Math.max(0, screen.grownBytes) / 2 ** 20,
  'MB',
  1,
);

const formulas = benchFormulas();
report('total attack of a player who has everything', formulas.attackMs, 'ms', 0.2);
report('combat power of the same player', formulas.powerMs, 'ms', 0.2);

for (const { what, fewMs, manyMs } of await benchRealm(10, 10_000)) {
  const times = `${manyMs.toFixed(2)} ms against ${fewMs.toFixed(2)} ms`;
  report(`${what} with 10,000 players against 10 (${times})`, manyMs / fewMs, 'times', 3);
}

report('opening 1,000 equipment boxes on a record of 2,000 pieces', await benchBoxes(1000, 2000), 'ms', 100);

if (findBrowser()) {
  const browser = await openBrowser();
  await benchDrawing(browser);
  report('download until the login screen is interactive', (await benchFirstLoad(browser)) / 1000, 'KB', 800);
  await browser.close();
} else
  console.log('Skipped what needs a browser: no Chromium on the PATH (Debian: apt-get install chromium)');
process.exit(failed ? 1 : 0);

declare const benches: Benches;

async function benchDrawing(browser: Browser): Promise<void> {
  await withPage(browser, 'tools/bench/drawing/page.html', async (page, address) => {
    await page.goto(address);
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

function reportAgainstHand(
  what: string,
  { engineMs, plainMs }: { engineMs: number; plainMs: number },
  limit: number,
): void {
  const times = `${engineMs.toFixed(2)} ms a frame, by hand ${plainMs.toFixed(2)} ms`;
  report(`${what} against a loop by hand (${times})`, engineMs / plainMs, 'times', limit);
}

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
