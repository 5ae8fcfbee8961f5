/*
 * Measures the bag in several launches of one bundled script, then checks how much was listed, how
 * many cells exist and how slow each step's worst frame was.
 */
import { bundle } from './battle/bundle';
import { inTempFolder, measure } from './battle/measure';
import type { measureBag } from './measureBag';
import { median } from './median';
import { report, reportAtLeast } from './report';

const LAUNCHES = 5;

/** The equipment page with a full bag, headless. Each launch is a new process, so no code is warm. */
export function benchBag(): Promise<void> {
  return inTempFolder(async (folder) => {
    const script = await bundle('tools/bench/battle/headless.ts', folder);
    const launches: Awaited<ReturnType<typeof measureBag>>[] = [];
    for (let i = 0; i < LAUNCHES; i++) launches.push(await measure(script, 'bag'));

    // The counts come from the first launch alone. Only the times, which vary between launches,
    // are medians over all five.
    const [{ ms, listed, cells }] = launches;
    reportAtLeast('pieces in the list', listed[0], '', 2000);
    reportAtLeast('gems in the list', listed[1], '', 1000);
    report('cells that exist in either list', cells, '', 32);
    for (const step of Object.keys(ms) as (keyof typeof ms)[]) {
      report(`slowest frame of ${step}`, median(launches.map((launch) => launch.ms[step])), 'ms', 16);
    }
  });
}
