/*
 * Measures the abyss and the phantom, each from the progress value that unlocks it, and requires
 * at least two beaten in the first result.
 */
import { expect, it } from 'vitest';
import { unlocks } from '#bundles/excel/tables/settings/Config';
import { measureMode } from '#tools/bench/balance/playModes';

it.each([
  ['abyss', unlocks.Abyss_Open_Levels],
  ['phantom', unlocks.phatom_open],
] as const)(
  'a player who has just unlocked the %s gets somewhere in it',
  async (mode, passed) => {
    const [{ beaten }] = await measureMode(mode, passed, 1);
    expect(beaten).toBeGreaterThanOrEqual(2);
  },
  240_000,
);
