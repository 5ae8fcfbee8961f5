import type { Browser, Page } from 'playwright-core';
import { staticData } from '#bundles/excel/staticData';
import { GameServer } from '#server/GameServer';
import { version } from '../../../package.json';
import { servePage } from '../../servePage';
import { median, quantile } from '../median';
import { report, reportAgainstHand, reportAtLeast } from '../report';
import { traceStamps } from '../threadTime';
import { bundle } from './bundle';
import { fail, inTempFolder, measure } from './measure';
import type { BattleBenches } from './page';
import type { SiegeFigures } from './playSiege';

const PAGE = 'tools/bench/battle/page.html';
/** A cheap phone's processor takes about this many times as long as a computer's. */
const SLOWER = 6;
/** A frame that takes longer is late: the display shows the picture before it for one refresh more. */
const FRAME_MS = 16.7;
/** Beyond this, the display stands still for two refreshes more, which a player sees. */
const HITCH_MS = 2 * FRAME_MS;
/** Once a second. A single repeated picture is lost among a crowd in motion. */
const MOST_LATE_SHARE = 1 / 60;

declare const benches: BattleBenches;

export function benchHeadlessBattle(): Promise<void> {
  return inTempFolder(async (folder) => {
    const script = await bundle('tools/bench/battle/headless.ts', folder);

    const { level, pace, slowest } = await measure(script, 'pace');
    const what = `level ${level} headless against played time (slowest battle ${slowest.toFixed(0)})`;
    reportAtLeast(what, pace, 'times', 100);

    const { from, to, first, last } = await measure(script, 'leaks');
    const growth = `growth from battle ${from} to battle ${to}`;
    for (const kind of ['nodes', 'components', 'listeners'] as const)
      report(`${growth} in ${kind} (from ${first[kind]})`, last[kind] - first[kind], '', 0);
    const [fromMb, toMb] = [first, last].map(({ heapBytes }) => heapBytes / 2 ** 20);
    report(`${growth} in heap (from ${fromMb.toFixed(1)} MB)`, toMb - fromMb, 'MB', 1);

    const { fullMicros, noneMicros, ratio } = await measure(script, 'hits');
    const times = `${fullMicros.toFixed(1)} µs against ${noneMicros.toFixed(1)} µs`;
    report(`a hit with a full build against none (${times})`, ratio, 'times', 1.3);
  });
}

export function benchDrawnBattle(browser: Browser): Promise<void> {
  return inTempFolder(async (dataFolder) => {
    const site = await servePage(PAGE);
    const server = await GameServer.start({
      port: 0,
      dataFolder,
      tables: staticData(),
      version,
      // The player's gear is rolled, and every battle takes another course with another player.
      chance: () => 0,
      developer: true,
      client: (request, response) => site.handle(request, response),
    });
    try {
      for (let loadout = 0, count = 1; loadout < count; loadout++) {
        const page = await openGame(browser, server.url);
        const stopTrace = await traceStamps(browser, page);
        const figures = await page.evaluate((index) => benches.siege(index), loadout);
        reportSiege(figures, await stopTrace());
        await page.close();
        reportPhone(await measurePhone(browser, server.url, loadout));
        count = figures.loadouts;
      }
    } finally {
      await server.close();
      await site.close();
    }
  });
}

async function openGame(browser: Browser, url: string): Promise<Page> {
  const page = await browser.newPage({ viewport: { width: 180, height: 360 } });
  page.on('pageerror', fail);
  page.on('console', (line) => line.type() === 'error' && fail(line.text()));
  await page.goto(url);
  await page.waitForFunction('globalThis.benches');
  return page;
}

interface PhoneFigures {
  /** The milliseconds that each frame would take a phone's thread. */
  times: number[];
  /** Per frame, on average. A battle that takes another course has other frames. */
  hits: number;
}

/**
 * Plays a siege with several seeds. Draw calls are left out: the emulated GPU would hold the frames up as no phone's
 * does. The browser's own throttling isn't used: whenever another process delays the thread, it stops the thread for
 * five times as long again, so that even a page that computes the same in each frame has late ones.
 */
async function measurePhone(browser: Browser, url: string, loadout: number): Promise<PhoneFigures> {
  const page = await openGame(browser, url);
  await page.evaluate((index) => benches.layASiege(index), loadout);
  const stopTrace = await traceStamps(browser, page);
  const hits = await page.evaluate(() => benches.playOnPhone());
  const { phone } = await stopTrace();
  await page.close();
  return { times: phone.map((ms) => ms * SLOWER), hits };
}

function reportPhone({ times, hits }: PhoneFigures): void {
  const countOver = (limit: number) => times.filter((ms) => ms > limit).length;
  const [middle, slow] = [median(times), quantile(times, 0.99)].map((ms) => ms.toFixed(1));
  const spread =
    `${hits.toFixed(0)} hits a frame, median ${middle} ms, slowest hundredth ${slow} ms, ` +
    `slowest ${Math.max(...times).toFixed(1)} ms`;
  const what = `frames over ${FRAME_MS} ms on a processor ${SLOWER} times slower, of ${times.length} (${spread})`;
  report(what, countOver(FRAME_MS), '', MOST_LATE_SHARE * times.length);
  report(`frames over ${HITCH_MS} ms, which a player sees as a hitch`, countOver(HITCH_MS), '', 0);
}

function reportSiege(figures: SiegeFigures, { engine, plain }: Record<string, number[]>): void {
  const { skills, cards, monsters, projectiles, mostProjectiles } = figures;
  const [engineMs, plainMs] = [engine, plain].map((times) => median(times));
  console.log(
    `Level 70 at speed 2, skills ${skills.join(' ')} with ${cards} cards: ${monsters} monsters, ` +
      `${projectiles} projectiles (up to ${mostProjectiles}). ` +
      "The loop by hand plays the drawing group's 200 figures and 200 shots, not this scene.",
  );
  reportAgainstHand('script time', { engineMs, plainMs }, 3);
  report('draw calls in the busiest frame', figures.draws, '', 20);
  report(`pictures that warming missed (${figures.uploads} uploads with new texts)`, figures.cold, '', 0);
}
