import { bundle } from '../battle/bundle';
import { inTempFolder, measure } from '../battle/measure';
import { reportRhythm } from './rhythm';

/** `benchNewcomers` shows the levels before these. */
const LEVELS = [12, 16, 20, 24, 28, 32, 36, 40, 44, 48, 53, 59, 64, 70];
const SEEDS = 3;

/** Checks the pace of the battles at the expected strength. */
export function benchRhythm(): Promise<void> {
  return inTempFolder(async (folder) => {
    const script = await bundle('tools/bench/battle/headless.ts', folder);
    const battles = await Promise.all(
      LEVELS.map((level) => measure(script, 'level', level, SEEDS, 'expected')),
    );
    reportRhythm(LEVELS.map((level, i) => [level, battles[i]]));
  });
}
