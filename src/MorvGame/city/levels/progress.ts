import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';

const PAGES_AT_ONCE = 5;

export const recordOf = (level: number) => SPlayer.Inst.hPve.getLevelDataById(level);

/** Returns the first level that the player hasn't won. It may lie beyond the campaign's end. */
export function currentLevel(): number {
  return highestPassedLevel() + 1;
}

/** Whether the level can be started. */
export const isReached = (level: number): boolean => level <= currentLevel();

/** Returns how many levels the list shows: up to the next multiple of five, within the campaign. */
export function listedLevels(): number {
  const played = Math.max(SPlayer.Inst.hPve.getMaxLevel(), highestPassedLevel());
  let count = PAGES_AT_ONCE * (Math.floor(played / PAGES_AT_ONCE) + 1);
  while (count > 1 && !ExcelMLevel.Inst.getDataById(count)) count--;
  return count;
}
