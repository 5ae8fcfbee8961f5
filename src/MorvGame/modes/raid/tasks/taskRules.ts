import { TeamRaidMgr } from '#game/modes/raid/TeamRaidMgr';
import { teamRaidAchievementRewardsConfigs, teamRaidTaskListConfigs } from '#main/tables/initConfig';
import { isRaidChain, raidTaskTarget } from '#main/tables/modes/raidTasks';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

export interface ShownTask {
  row: ConfigRow<'TeamRaidTaskList'>;
  count: number;
  target: number;
  isClaimed: boolean;
  canClaim: boolean;
}

/** Returns the task that a group shows: its own, or the next of its chain, if one is left. */
export function taskOfGroup(group: number): ShownTask | undefined {
  const raid = TeamRaidMgr.Instance;
  const first = teamRaidTaskListConfigs.getConfigByGroup(group);
  const id = first && (isRaidChain(first) ? raid.getTaskId(first.type) : first._id);
  const row = id ? teamRaidTaskListConfigs.GetConfig(id) : undefined;
  if (!row) return undefined;
  const count = raid.getTaskValue(row._id, row.type);
  const target = raidTaskTarget(row);
  const isClaimed = raid.isTaskClaimed(row._id, row.type);
  return { row, count, target, isClaimed, canClaim: count >= target && !isClaimed };
}

export const raidPoints = (): number => TeamRaidMgr.Instance.TeamRaid?.points ?? 0;

/** The level of the first chest that isn't claimed. After the last chest it has no row. */
export const nextChestLevel = (): number =>
  1 + Object.keys(TeamRaidMgr.Instance.TeamRaid?.pickAchievementList ?? {}).length;

export function canOpenChest(): boolean {
  const chest = teamRaidAchievementRewardsConfigs.GetConfig(nextChestLevel());
  return !!chest && raidPoints() >= chest.points;
}

export const hasRaidClaims = (): boolean =>
  canOpenChest() || teamRaidTaskListConfigs.getGroups().some((group) => taskOfGroup(group)?.canClaim);
