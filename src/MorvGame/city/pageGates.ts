import { passesGate } from '#game/city/gates/passesGate';
import { UnLockMgr } from '#game/city/gates/UnLockMgr';
import { RedPointName } from '#game/redpoint/RedPointConst';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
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

export const isPageOpen = (page: EUIName): boolean => hasPassed(unlockLevel(page));

/** Returns whether a page is unlocked. If it isn't, tells the player which level unlocks it. */
export const passesPageGate = (page: EUIName): boolean => passesGate(unlockLevel(page));
