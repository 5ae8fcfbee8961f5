import { UnLockMgr } from '#game/city/gates/UnLockMgr';
import { RedPointName } from '#game/redpoint/RedPointConst';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { ExcelMConfig } from '#main/tables/settings/ExcelMConfig';
import { MConfigKeys } from '#main/tables/settings/MConfigKeys';
import { EUIName } from '#main/ui/UIConst';

const CHALLENGES = [RedPointName.Abyss, RedPointName.Phantom, RedPointName.TeamRaid];

/** The level the player must clear to unlock each page. The other pages are always unlocked. */
const gates: Partial<Record<EUIName, () => number>> = {
  // Without its row the shop is open; `systemConfigs` has a default instead.
  [EUIName.Shop]: () => ExcelMConfig.Inst.getInteger(MConfigKeys.Shop_Unlock),
  [EUIName.Equip]: () => UnLockMgr.unlockLevel(RedPointName.Equipment),
  [EUIName.Challenge]: () => Math.min(...CHALLENGES.map(UnLockMgr.unlockLevel)),
};

const unlockLevel = (page: EUIName) => gates[page]?.() ?? 0;

export function isPageOpen(page: EUIName): boolean {
  return highestPassedLevel() >= unlockLevel(page);
}

/** Returns whether a page is unlocked. If it isn't, tells the player which level unlocks it. */
export function passesPageGate(page: EUIName): boolean {
  if (isPageOpen(page)) return true;
  Core.gui.toast(textByKey('morv_common_tips_25', unlockLevel(page)));
  return false;
}
