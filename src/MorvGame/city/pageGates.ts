import { SPlayer } from '#main/player/SPlayer';
import { ExcelMConfig } from '#main/tables/settings/ExcelMConfig';
import { MConfigKeys } from '#main/tables/settings/MConfigKeys';
import { EUIName } from '#main/ui/UIConst';

const levelOf = (key: string, missing = 0) => ExcelMConfig.Inst.getDataByKey(key)?.integerValue || missing;

const TEAM_RAID_LEVEL = 10;

/** The level the player must clear to unlock each page. */
const gates: Partial<Record<EUIName, () => number>> = {
  [EUIName.Shop]: () => levelOf(MConfigKeys.Shop_Unlock),
  [EUIName.Equip]: () => levelOf(MConfigKeys.Equipment_Unlock),
  [EUIName.Challenge]: () =>
    Math.min(
      levelOf(MConfigKeys.Abyss_Open_Levels),
      levelOf(MConfigKeys.Phatom_Open),
      levelOf(MConfigKeys.TeamRaid_unlock, TEAM_RAID_LEVEL),
    ),
};

/** Returns the level that unlocks a page, or 0 if it is always unlocked. */
export function unlockLevel(page: EUIName): number {
  return gates[page]?.() ?? 0;
}

export function isPageOpen(page: EUIName): boolean {
  return SPlayer.Inst.hGlobal.max_level >= unlockLevel(page);
}
