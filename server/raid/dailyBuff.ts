import { DAY } from '#main/core/time/seconds';
import type { World } from '#server/Call';

/** Neighbouring days and difficulties get buffs that lie far apart in the table. */
const DAY_STEP = 7;
const LEVEL_STEP = 5;

/** Returns the id of a difficulty's buff today. It is the same for all players. */
export function dailyBuff({ clock, tables }: World, levelId: number): string {
  const buffs = tables.rows('TeamRaidBuff');
  const day = Math.round(clock.today / DAY);
  return String(buffs[(day * DAY_STEP + levelId * LEVEL_STEP) % buffs.length]?._id ?? '');
}
