/** The client's preview of the patrol. The server adds `extraIncome` to what it pays. */
import { getPatrolRate } from '#game/battle_ui/end/patrolIncome';
import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import { currentTitle, titleRow } from '#game/hero/profile/titleRules';
import { monthlyCardSpecialIsValid } from '#game/shop/monthCards';
import { GameTime } from '#main/core/time/GameTime';
import { HOUR } from '#main/core/time/seconds';
import { privilegeBonus } from '#main/player/progress/monthCards';
import { systemConfigs } from '#main/tables/initConfig';

/** The server rounds to millionths too, so that binary fractions never cost an item. */
const ROUNDING = 1e-6;

/** Returns how long the patrol has lasted, up to its limit. */
export function patrolSeconds(): number {
  const { lastPatalTime = GameTime.Now } = FactoryMgr.Instance;
  return Math.max(0, Math.min(GameTime.Now - lastPatalTime, systemConfigs.Patrol_hour_limit * HOUR));
}

export function hourlyIncome(itemId: string): number {
  const base = systemConfigs.Patrol_hour_Reward.find(({ id }) => String(id) === itemId)?.count ?? 0;
  return Math.floor(Number(base) * (1 + getPatrolRate()));
}

/** Returns what the title and the privilege card add to a claim, in percent. */
export function extraIncome(): number {
  const title = titleRow(currentTitle())?.patrolBonus ?? 0;
  const card = monthlyCardSpecialIsValid() ? privilegeBonus.patrol : 0;
  return Math.round((100 + title) * (1 + card)) - 100;
}

/** Returns what so many hours yield, with the fractions that the last claim left over. */
export function patrolRewards(hours: number): { id: string; count: number }[] {
  const residues = FactoryMgr.Instance.patalResidueReward;
  return systemConfigs.Patrol_hour_Reward.map(({ id, count }) => ({
    id: String(id),
    count: Math.floor(
      Number(count) * hours * (1 + getPatrolRate()) + Math.max(0, residues[id] ?? 0) + ROUNDING,
    ),
  })).filter(({ count }) => count >= 1);
}
