import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import type { Point } from '#engine/Matrix';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { CSkillCtrl } from '#game/skills/CSkillCtrl';
import { EmBulletType, EmSkillCard } from '#game/skills/SkillConst';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { UniqueIDGenerator } from '#main/core/util/UniqueIDGenerator';

const DEGREES = 180 / Math.PI;
/** The share of a pulse's interval for which the collider stays on. */
const PULSE_WINDOW = 0.1;

/** The numbers, position and target of one projectile. Points are copied in. Angles are in degrees. */
export class CBulletModel {
  readonly uniqueId = UniqueIDGenerator.uniqueId;
  readonly position: Point = { x: 0, y: 0 };
  readonly targetPosition: Point = { x: 0, y: 0 };
  /** The direction of flight, of length 1. */
  readonly toward: Point = { x: 0, y: 1 };
  /** The node's angle that points its +x axis along `toward`. */
  rotationTo = FRACTIONAL_ZERO;
  skill: CSkillCtrl;
  /** The card that made this projectile. */
  card = EmSkillCard.Invalid;
  target: CEnemyCtrl | undefined;
  /** Unique ids of the enemies that it passes through. */
  excludeEnemies: readonly number[] = [];
  /** How many more enemies it may pierce. */
  penetrate = 0;
  damageRangeRadius = FRACTIONAL_ZERO;
  attackRange = 0;
  speed = FRACTIONAL_ZERO;
  delay = FRACTIONAL_ZERO;
  duration = FRACTIONAL_ZERO;
  /** Pulses in all; may be fractional. */
  damageCount = FRACTIONAL_ZERO;
  damageInterval = FRACTIONAL_ZERO;
  currentDamageCount = 0;
  /** Seconds to the next pulse. */
  currentDamageCountDown = FRACTIONAL_ZERO;
  /** Seconds for which the current pulse keeps the collider on. */
  durationOfDamage = FRACTIONAL_ZERO;
  /** Index within its group, for kinds that need one. */
  sequenceNumber: number | undefined;
  /** Share of the damage in thousandths, for kinds that need one. */
  damageRatio = 0;

  private rotation = 0;
  private angle = 0;

  constructor(readonly bulletType: EmBulletType) {}

  /** Reads the numbers for its type from the skill. */
  initProperty(): void {
    const { model } = this.skill;
    const type = this.bulletType;
    this.penetrate = model.getPenetrationCount(type, this.card);
    this.damageRangeRadius = model.getDamageRangeRadius(type);
    this.damageCount = model.getDamageCount(type);
    this.damageInterval = model.getDamageInterval(type);
    this.attackRange = model.getAttackRange(type);
    this.speed = model.getMoveSpeed(type);
    this.duration = model.getDuration(type);
    this.currentDamageCount = 0;
    this.currentDamageCountDown = 0;
    this.resetDurationOfDamage();
    if (DebugSwitch.isDebugging) console.log(`[CBulletModel] ${EmBulletType[type]} (${type})`, { ...this });
  }

  doDestroy(): void {
    this.target = undefined;
    this.speed = 0;
  }

  setPosition({ x, y }: Readonly<Point>): void {
    this.position.x = x;
    this.position.y = y;
  }

  setTargetPosition({ x, y }: Readonly<Point>): void {
    this.targetPosition.x = x;
    this.targetPosition.y = y;
  }

  /** Aims at an enemy's feet or at its weak point. */
  setTarget(enemy: CEnemyCtrl | undefined, atWeakPoint = false): void {
    this.target = enemy;
    if (enemy) this.setTargetPosition(atWeakPoint ? enemy.getWeaknessPointPosition() : enemy.getPosition());
  }

  updateTargetPosition(): void {
    if (this.target) this.setTargetPosition(this.target.getPosition());
  }

  /** Turns the aim counter-clockwise. */
  setAngle(degrees: number): void {
    this.angle = degrees >= 360 ? degrees - 360 : degrees;
  }

  /** Heads for the target position, turned by the angle. */
  calcToward(): void {
    const x = this.targetPosition.x - this.position.x;
    const y = this.targetPosition.y - this.position.y;
    const cos = Math.cos(this.angle / DEGREES);
    const sin = Math.sin(this.angle / DEGREES);
    this.head(x * cos - y * sin, x * sin + y * cos);
  }

  setToward({ x, y }: Readonly<Point>): void {
    this.head(x, y);
  }

  updateDelay(dt: number): void {
    this.delay -= dt;
  }

  increaseDamageCount(pulses: number): void {
    this.damageCount += pulses;
  }

  resetDurationOfDamage(): void {
    this.durationOfDamage = PULSE_WINDOW * this.damageInterval;
  }

  /** A projectile that is aimed at its own position flies up the field, or it would hover for ever. */
  private head(x: number, y: number): void {
    const length = Math.hypot(x, y);
    this.toward.x = length && x / length;
    this.toward.y = length ? y / length : 1;
    this.rotationTo = this.rotation + Math.atan2(this.toward.y, this.toward.x) * DEGREES;
  }

  // Nothing calls the members below

  /** Sets the node's angle that headings are added to. */
  setRotation(degrees: number): void {
    this.rotation = degrees;
  }

  getRemainingDuration(): number {
    return (this.damageCount - this.currentDamageCount) * this.damageInterval;
  }
}
