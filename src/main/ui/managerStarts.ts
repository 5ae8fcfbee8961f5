import { ItemManager } from '#main/player/items/ItemManager';

type Start = (() => unknown) | null;

/**
 * Feature manager start hooks, in the order they run for a new player record. Each feature fills in its own
 * entry; the order is fixed.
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

/** A manager that throws doesn't stop the others from starting. */
export function startManagers(): void {
  for (const start of Object.values<Start>(managerStarts)) {
    try {
      start?.();
    } catch (error) {
      console.error(error);
    }
  }
}
