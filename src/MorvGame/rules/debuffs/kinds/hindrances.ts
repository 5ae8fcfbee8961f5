import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { Mark } from '#game/rules/debuffs/debuffPrefabs';

/** A pull lasts one step; its mark bridges the gap to the next. */
const PULL_MARK_SECONDS = 0.25;
/** The frame rate at which a steady pull has its nominal force. */
const FULL_RATE = 60;

export function slow(enemy: CEnemyCtrl, seconds: number, fraction: number): void {
  enemy.reduceTheSpeed(seconds, fraction);
  Combat.debuffSystem.marks.show(Mark.Slowed, enemy, seconds);
}

export function pull(enemy: CEnemyCtrl, towards: Readonly<Point>, force: number): void {
  enemy.beingPulledByTractionForce(towards, force);
  if (!enemy.model.invincible) Combat.debuffSystem.marks.show(Mark.Pulled, enemy, PULL_MARK_SECONDS);
}

/** One frame of a pull that lasts. The longer the frames, the fewer there are, so each pulls harder. */
export function pullSteadily(enemy: CEnemyCtrl, towards: Readonly<Point>, force: number, dt: number): void {
  pull(enemy, towards, force * dt * FULL_RATE);
}
