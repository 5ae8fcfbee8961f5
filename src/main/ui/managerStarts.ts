import { ItemManager } from '#main/player/items/ItemManager';

type Start = (() => unknown) | null;

/**
 * The feature managers in the order in which they take up a fresh record.
 * Each feature fills in its own step; the order stays.
 */
export const managerStarts = {
  'SpecialActivityMgr.Init': null as Start,
  'ItemManager.Init': () => ItemManager.Instance.Init(),
  'FundMgr.Init': null as Start,
  'FactoryMgr.Init': null as Start,
  'LineupMgr.Init': null as Start,
  'RechargeManager.start': null as Start,
  'ShopManager.Init': null as Start,
  'HeroMgr.Init': null as Start,
  'TaskMgr.Init': null as Start,
  'LimitActivityMgr.Init': null as Start,
  'RedPointActivityMgr.start': null as Start,
  'GuildMgr.Init': null as Start,
  'MorvMgr.Init': null as Start,
  'SkillSelectMgr.Init': null as Start,
  'CircleMgr.Init': null as Start,
  'ActivityMgr.Init': null as Start,
  'FriendMgr.start': null as Start,
  'TeamRaidMgr.start': null as Start,
  'TeamRaidMgr.Init': null as Start,
  'WallSkillMgr.Init': null as Start,
};

/** A manager that fails keeps none of the others from starting. */
export function startManagers(): void {
  for (const start of Object.values<Start>(managerStarts)) {
    try {
      start?.();
    } catch (error) {
      console.error(error);
    }
  }
}
