import type { Point } from '#engine/Matrix';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { doubled } from '#game/battle/enemies/EnemyPulls';
import { isEligible } from '#game/battle/enemies/targeting';
import { Debuff } from '#game/rules/debuffs/Debuff';
import type { DebuffMarks } from '#game/rules/debuffs/DebuffMarks';
import { Mark } from '#game/rules/debuffs/debuffPrefabs';

/** A centre, the square of its reach, and a force. */
const SIZE = 4;
/** The frame rate at which a steady pull has its nominal force. */
const FULL_RATE = 60;
/** A pull lasts one step; its mark bridges the gap to the next. */
export const PULL_MARK_SECONDS = 0.25;

/**
 * The pulls that go on for as long as a debuff does. Hundreds can overlap on a crowd, so they are collected as plain
 * numbers in each update, and then each enemy is measured against all of them.
 */
export class SteadyPulls {
  private numbers = new Float64Array(64 * SIZE);
  private end = 0;

  /**
   * Pulls those within reach for one frame. The longer the frames, the fewer there are, so each pulls harder. A hit
   * on several enemies leaves several pulls in one place, which become one.
   */
  add({ x, y }: Readonly<Point>, reach: number, force: number, dt: number): void {
    if (this.end === this.numbers.length) this.numbers = doubled(this.numbers);
    const { numbers, end } = this;
    const last = end - SIZE;
    const strength = force * dt * FULL_RATE;
    const squaredReach = reach * reach;
    if (end && numbers[last] === x && numbers[last + 1] === y && numbers[last + 2] === squaredReach) {
      numbers[last + 3] += strength;
      return;
    }
    numbers[end] = x;
    numbers[end + 1] = y;
    numbers[end + 2] = squaredReach;
    numbers[end + 3] = strength;
    this.end = end + SIZE;
  }

  /** Hands the collected pulls to the enemies and forgets them. */
  act(enemies: readonly CEnemyCtrl[], marks: DebuffMarks): void {
    if (this.end)
      for (const enemy of enemies) if (this.pulls(enemy)) marks.show(Mark.Pulled, enemy, PULL_MARK_SECONDS);
    this.end = 0;
  }

  private pulls(enemy: CEnemyCtrl): boolean {
    if (!isEligible(enemy) || enemy.model.invincible) return false;
    const { numbers, end } = this;
    const { x, y } = enemy.getPosition();
    const { pulls } = enemy.states;
    let isPulled = false;
    for (let at = 0; at < end; at += SIZE) {
      const dx = numbers[at] - x;
      const dy = numbers[at + 1] - y;
      if (dx * dx + dy * dy > numbers[at + 2]) continue;
      if (!isPulled && enemy.immuneDebuff(Debuff.pull)) return false;
      pulls.add(numbers[at], numbers[at + 1], numbers[at + 3]);
      isPulled = true;
    }
    return isPulled;
  }
}
