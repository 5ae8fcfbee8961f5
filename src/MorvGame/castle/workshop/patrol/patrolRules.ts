/** The client's preview of the patrol. The server adds the title's bonus to what it pays. */
import { getPatrolRate } from '#game/battle_ui/end/patrolIncome';
import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import { GameTime } from '#main/core/time/GameTime';
import { HOUR } from '#main/core/time/seconds';
import { systemConfigs } from '#main/tables/initConfig';

/** Returns how long the patrol has lasted, up to its limit. */
export function patrolSeconds(): number {
  const { lastPatalTime = GameTime.Now } = FactoryMgr.Instance;
  return Math.max(0, Math.min(GameTime.Now - lastPatalTime, systemConfigs.Patrol_hour_limit * HOUR));
}

export function hourlyIncome(itemId: string): number {
  const base = systemConfigs.Patrol_hour_Reward.find(({ id }) => String(id) === itemId)?.count ?? 0;
  return Math.floor(Number(base) * (1 + getPatrolRate()));
}

/** Returns what so many hours yield, with the fractions that the last claim left over. */
export function patrolRewards(hours: number): { id: string; count: number }[] {
  const residues = FactoryMgr.Instance.patalResidueReward;
  return systemConfigs.Patrol_hour_Reward.map(({ id, count }) => ({
    id: String(id),
    count: Math.floor(Number(count) * hours * (1 + getPatrolRate()) + Math.max(0, residues[id] ?? 0)),
  })).filter(({ count }) => count >= 1);
}
