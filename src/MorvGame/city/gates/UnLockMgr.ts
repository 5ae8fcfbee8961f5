/*
 * Decides whether a feature is open by comparing its unlock level with the player's campaign
 * progress. `unlockLevel` finds that level in a fixed rule or in the settings table, and
 * `checkRedModelIsUnlocked` passes it to `hasPassed`. The last gem socket is the exception: it
 * depends on the player's title and not on a level.
 */
import { EmRPModule, RedPointName } from '#game/redpoint/RedPointConst';
import { features } from '#main/core/features';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMPlayerTitle } from '#main/tables/hero/ExcelMPlayerTitle';
import { TitlePrivilege } from '#main/tables/hero/ExcelMPlayerTitleExcelData';
import { guildSystemConfigs } from '#main/tables/initConfig';
import { ExcelMConfig } from '#main/tables/settings/ExcelMConfig';
import { MConfigKeys } from '#main/tables/settings/MConfigKeys';

/**
 * Being a number, it lets callers compare unlock levels without a separate case for features that
 * no level opens.
 */
const NEVER = Number.POSITIVE_INFINITY;
/**
 * This and the guild's level apply when the configuration has no level or a 0.
 */
const TEAM_RAID_LEVEL = 10;
const GUILD_LEVEL = 25;

/** The settings that hold the features' unlock levels. */
const settings: Partial<Record<RedPointName, string>> = {
  [RedPointName.Equipment]: MConfigKeys.Equipment_Unlock,
  [RedPointName.Sweep]: MConfigKeys.SweepingUp_Unlock,
  [RedPointName.ExchangeCode]: MConfigKeys.RedemptionCode_Unlock,
  [RedPointName.GemSlot]: MConfigKeys.Gem_System_Unlock,
  [RedPointName.Lineup]: MConfigKeys.Lineup_open,
  [RedPointName.MonsterGuide]: MConfigKeys.Monster_Manual_Unlock,
  [RedPointName.Rank]: MConfigKeys.Leaderboards_Unlocked,
  [RedPointName.Abyss]: MConfigKeys.Abyss_Open_Levels,
  [RedPointName.Phantom]: MConfigKeys.Phatom_Open,
  [RedPointName.Wall]: MConfigKeys.Wall_Open,
};

/**
 * Translates modules to the names used above. Modules that are not listed count as locked, except
 * for the one handled separately in `checkModelIsUnlocked2`.
 */
const featureOfModule: Partial<Record<EmRPModule, RedPointName>> = {
  [EmRPModule.Equipment]: RedPointName.Equipment,
  [EmRPModule.Sweep]: RedPointName.Sweep,
  [EmRPModule.ExchangeCode]: RedPointName.ExchangeCode,
  [EmRPModule.GemSlot]: RedPointName.GemSlot,
  [EmRPModule.MonsterGuide]: RedPointName.MonsterGuide,
  [EmRPModule.Rank]: RedPointName.Rank,
  [EmRPModule.ShenYuan]: RedPointName.Abyss,
};

/** Decides which features the player has unlocked. */
export class UnLockMgr {
  /** `slot` is the equipment position, for the last gem socket only. */
  static checkRedModelIsUnlocked(name: RedPointName, slot?: number | string): boolean {
    // A player without a title counts as having title 1. If a slot needs title 3, the test is 1 >=
    // 3 and the socket stays locked.
    if (name === RedPointName.GemFourthSlot) {
      return (SPlayer.Inst.hGlobal.PlayerTitle || 1) >= UnLockMgr.titleOfLastSocket(slot);
    }
    // The wall needs its switch as well as its level; with `OpenWall` off, progress does not
    // matter.
    if (name === RedPointName.Wall && !features.uiManager.Instance.OpenWall) return false;
    return hasPassed(UnLockMgr.unlockLevel(name));
  }

  /** Returns the campaign level that unlocks a feature, or infinity if no level does. */
  static unlockLevel(name: RedPointName): number {
    if (name === RedPointName.SkillSecret) return 0;
    // `||` also replaces a 0 or an unreadable number with the default level.
    if (name === RedPointName.Guild) return Number(guildSystemConfigs.Guild_Open) || GUILD_LEVEL;
    if (name === RedPointName.TeamRaid) return levelInSetting(MConfigKeys.TeamRaid_unlock) || TEAM_RAID_LEVEL;
    const setting = settings[name];
    // Unlike the two lines above, `??` keeps a configured 0 as a real level. Only a missing
    // setting or row gives `NEVER`.
    return setting ? (levelInSetting(setting) ?? NEVER) : NEVER;
  }

  /** Returns the title that opens the last gem socket of an equipment position. */
  static titleOfLastSocket(slot?: number | string): number {
    // Falls back to title 1, the lowest that the check assumes for a player, when the table has no
    // usable row for the slot.
    return Number(ExcelMPlayerTitle.Inst.getDataByPrivilege(TitlePrivilege.GemSlot, slot)?._id) || 1;
  }

  // Nothing calls the members below

  static checkModelIsUnlocked2(module: EmRPModule): boolean {
    if (module === EmRPModule.MiYan) return hasPassed(1);
    const name = featureOfModule[module];
    return !!name && UnLockMgr.checkRedModelIsUnlocked(name);
  }
}

/**
 * Returns undefined when the table has no such key, which lets each caller choose its own default.
 */
function levelInSetting(key: string): number | undefined {
  return ExcelMConfig.Inst.getDataByKey(key)?.integerValue;
}
