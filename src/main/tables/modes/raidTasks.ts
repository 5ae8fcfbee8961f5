/** The types of "TeamRaidTaskList". */
export enum RaidTask {
  ClearDifficulty = 101,
  ClearAsTeam,
  SpendTickets,
  KillMonsters,
  KillBoss,
  WinUnderBuff,
}

interface Row {
  sort: number;
  type: number;
  val: number;
}

const LAST_CHAIN = 4;
const BOSS_KILLS = 100;

/** A chain's tasks are claimed one after another. Every other group is a single task. */
export const isRaidChain = ({ sort }: Row): boolean => sort <= LAST_CHAIN;

/** Returns the count at which a task is done. Where `val` names a boss or a buff, the count is fixed. */
export function raidTaskTarget({ type, val }: Row): number {
  if (type === RaidTask.KillBoss) return BOSS_KILLS;
  return type === RaidTask.WinUnderBuff ? 1 : val;
}
