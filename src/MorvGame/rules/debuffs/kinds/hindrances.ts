/*
 * Hinders one enemy through its own method, then has the battle's debuff system show the matching
 * mark on it.
 */
import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { Mark } from '#game/rules/debuffs/debuffPrefabs';
import { PULL_MARK_SECONDS } from '#game/rules/debuffs/SteadyPulls';

export function slow(enemy: CEnemyCtrl, seconds: number, fraction: number): void {
  enemy.reduceTheSpeed(seconds, fraction);
  Combat.debuffSystem.marks.show(Mark.Slowed, enemy, seconds);
}

export function pull(enemy: CEnemyCtrl, towards: Readonly<Point>, force: number): void {
  enemy.beingPulledByTractionForce(towards, force);
  // An invincible enemy still receives the force above but gets no mark. The mark's time is fixed,
  // whatever the force.
  if (!enemy.model.invincible) Combat.debuffSystem.marks.show(Mark.Pulled, enemy, PULL_MARK_SECONDS);
}
