import { bundle } from './battle/bundle';
import { inTempFolder, measure } from './battle/measure';
import { report, reportAtLeast } from './report';

/** The equipment page with a full bag, headless. */
export function benchBag(): Promise<void> {
  return inTempFolder(async (folder) => {
    const { frames, listed, cells } = await measure(
      await bundle('tools/bench/battle/headless.ts', folder),
      'bag',
    );
    reportAtLeast('pieces in the list', listed[0], '', 2000);
    reportAtLeast('gems in the list', listed[1], '', 1000);
    report('cells that exist in either list', cells, '', 32);
    for (const { what, ms, firstMs } of frames) {
      report(`slowest frame of ${what} (${firstMs.toFixed(1)} ms in a cold process)`, ms, 'ms', 16);
    }
  });
}
