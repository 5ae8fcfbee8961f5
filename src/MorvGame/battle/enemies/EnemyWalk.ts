import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import type { Point } from '#engine/Matrix';
import { random } from '#engine/random';
import { Combat } from '#game/battle/Combat';
import { Moment, runAffixes } from '#game/battle/enemies/affixes/affixRules';
import type { Walked } from '#game/battle/enemies/CEnemyBuff';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { GM } from '#main/core/config/GM';
import { MathUtil } from '#main/core/util/MathUtil';

/** Every few seconds an enemy has an even chance of a surge. */
const SURGE_PERIOD = 3;
const SURGE = 1.3;
/** A knock-back is spread over this many steps. */
export const REPEL_STEPS = 10;
/** Nobody is called, lured, thrown or pulled farther to a side than this, so that all can be seen and hit. */
export const SIDE_LIMIT = 470;

/** Returns where a blow or a pull takes an enemy back to, which is never out of sight. */
export function backToSpawnLine(from: number, to: number): number {
  return Math.min(to, Math.max(from, Combat.areaCtrl.spawnLine));
}

/** Corrects where a flag, a blow or a pull takes an enemy. Who crawled farther to a side may stay there. */
function keepInSight(from: Readonly<Point>, to: Point): void {
  to.x = MathUtil.clamp(to.x, Math.min(from.x, -SIDE_LIMIT), Math.max(from.x, SIDE_LIMIT));
  to.y = backToSpawnLine(from.y, to.y);
}

/** The movement of one enemy: its pace, knock-backs, pulls and the line at which the wall stops it. */
export class EnemyWalk implements Walked {
  /** Where the last step aimed, whether or not the enemy got there. */
  readonly newPosition: Point = { x: 0, y: 0 };
  seconds = FRACTIONAL_ZERO;
  points = FRACTIONAL_ZERO;
  /** The y at which the enemy met the wall. Until then it is 0, which is where ranged enemies stop. */
  collidedY = FRACTIONAL_ZERO;

  private untilSurgeRoll = 0;
  private surge = 1;

  constructor(private readonly enemy: CEnemyCtrl) {}

  /** Whether the last step ended above the line, so the enemy isn't in place to attack. */
  get isShortOfLine(): boolean {
    return this.collidedY < this.newPosition.y;
  }

  /** Takes one step. Returns whether a flag, a knock-back or a pull moved the enemy. */
  doWalking(dt: number, attacking: boolean): boolean {
    const { enemy, newPosition } = this;
    const { model, view } = enemy;
    const { position, dir } = model;
    const factor = this.rollFactor(dt);
    let distance = this.stride(factor, dt);

    const repel = enemy.getDebuff(EmStateType.Repel);
    if (repel) {
      distance = -repel.value / REPEL_STEPS;
      repel.duration--;
    }
    newPosition.x = position.x + dir.x * distance;
    newPosition.y = position.y + dir.y * distance;
    view?.face(dir.x);
    // A pull never drags an attacker towards the wall.
    const isPulled = enemy.states.pulls.apply(newPosition, dt, attacking);
    const displaced = isPulled || !!repel || model.isFlag;
    if (displaced) keepInSight(position, newPosition);

    const crossesLine = newPosition.y < this.collidedY;
    if (attacking && !displaced && crossesLine) return false;
    if ((attacking || view?.collided) && crossesLine) newPosition.y = Math.max(newPosition.y, position.y);

    enemy.setPosition(newPosition);
    Combat.phantomMonsterPostion.y = newPosition.y;
    view?.setAnimationTimeScale(Math.min(factor, SURGE));
    this.seconds += dt;
    if (!enemy.hasDebuff(EmStateType.SpeedUp)) runAffixes(Moment.Walking, enemy);
    return displaced;
  }

  private rollFactor(dt: number): number {
    if (this.untilSurgeRoll <= 0) this.untilSurgeRoll = SURGE_PERIOD;
    else if ((this.untilSurgeRoll -= dt) <= 0) {
      this.untilSurgeRoll = SURGE_PERIOD;
      this.surge = random() < 0.5 ? SURGE : 1;
    }
    const { speedFactor } = this.enemy.states;
    return (this.enemy.model.invincible ? Math.max(1, speedFactor) : speedFactor) * this.surge;
  }

  /** A surge counts twice: once in the factor, and once more here. */
  private stride(factor: number, dt: number): number {
    if (GM.STOP || DebugSwitch.isWoodenStakes) return 0;
    const distance = this.enemy.model.speed * factor * dt * this.surge;
    this.points += distance;
    return distance;
  }
}
