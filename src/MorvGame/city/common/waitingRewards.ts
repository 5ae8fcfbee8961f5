import { ADID } from '#main/player/progress/ADID';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelAD } from '#main/tables/shop/ExcelAD';

/** Whether a level has a box that the player has earned and not opened. */
export function boxesWait(levelId: number): boolean {
  return SPlayer.Inst.hPve.getLevelDataById(levelId)?.isCollected === false;
}

/** The same for any level from `from` up to, but not including, `to`. */
export function boxesWaitBetween(from: number, to: number): boolean {
  for (let levelId = from; levelId < to; levelId++) if (boxesWait(levelId)) return true;
  return false;
}

/** Returns how many videos of the secret research are left today. */
export function researchVideosLeft(): number {
  const limit = ExcelAD.Inst.getAdDataByKey(String(ADID.MiYan))?.limit ?? 0;
  return limit - SPlayer.Inst.hGlobal.adList.getAdCount(ADID.MiYan);
}
