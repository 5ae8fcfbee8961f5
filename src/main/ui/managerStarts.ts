import { ItemManager } from '#main/player/items/ItemManager';

type Start = () => unknown;

const unfilled: Start = () => {
  throw new Error('No feature has filled in this step');
};

/**
 * Feature manager start hooks, in the order they run for a new player record. Each feature fills in its own
 * entry; the order is fixed.
 */
export const managerStarts = {
  'SpecialActivityMgr.Init': unfilled,
  'ItemManager.Init': () => ItemManager.Instance.Init(),
  'FundMgr.Init': unfilled,
  'FactoryMgr.Init': unfilled,
  'LineupMgr.Init': unfilled,
  'RechargeManager.start': unfilled,
  'ShopManager.Init': unfilled,
  'HeroMgr.Init': unfilled,
  'TaskMgr.Init': unfilled,
  'LimitActivityMgr.Init': unfilled,
  'RedPointActivityMgr.start': unfilled,
  'GuildMgr.Init': unfilled,
  'MorvMgr.Init': unfilled,
  'SkillSelectMgr.Init': unfilled,
  'CircleMgr.Init': unfilled,
  'ActivityMgr.Init': unfilled,
  'FriendMgr.start': unfilled,
  'TeamRaidMgr.start': unfilled,
  'TeamRaidMgr.Init': unfilled,
  'WallSkillMgr.Init': unfilled,
};

/** A manager that throws doesn't stop the others from starting. */
export function startManagers(): void {
  for (const start of Object.values(managerStarts)) {
    try {
      start();
    } catch (error) {
      console.error(error);
    }
  }
}
