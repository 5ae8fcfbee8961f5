import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import type { Point } from '#engine/Matrix';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import type { Debuff } from '#game/rules/debuffs/Debuff';
import type { CSkillCtrl } from '#game/skills/CSkillCtrl';
import type { EmBulletType } from '#game/skills/SkillConst';
import { UniqueIDGenerator } from '#main/core/util/UniqueIDGenerator';
import { ExcelMSkillDebuff } from '#main/tables/skills/ExcelMSkillDebuff';
import type { MSkillDebuffExcelData } from '#main/tables/skills/MSkillDebuffExcelData';
import type { DebuffParam } from '#main/tables/triggers/DebuffParam';

/** Points per second, before a skill's modifiers. */
const BASE_TRACTION_FORCE = 256;
/** The part of each pulse in which a field hits. */
const PULSE_WINDOW = 0.2;

/**
 * The numbers of one debuff. Set the skill, the target and the bullet type first. Then either call
 * `setDebuffParam(param)` and `initProperty()`, which applies the skill's modifiers, or
 * `setDebuffParam(param, true)`, which takes the values as they are.
 */
export class CDebuffModel {
  readonly uniqueId = UniqueIDGenerator.uniqueId;
  excelData: MSkillDebuffExcelData | undefined;
  debuffParam: DebuffParam;
  /** The skill that the debuff deals its damage for and reports to. */
  skill: CSkillCtrl;
  target: CEnemyCtrl | undefined = undefined;
  bulletType: EmBulletType;
  bulletPosition: Point | undefined = undefined;
  position: Point = { x: 0, y: 0 };
  /** The fixed damage of burning ground that a wall skill leaves. */
  wallDamage = 0;

  // The effective values; see `DebuffParam` for their units.
  probability = 0;
  range = 0;
  percentage = 0;
  distance = 0;
  traction = 0;
  time = FRACTIONAL_ZERO;
  interval = FRACTIONAL_ZERO;
  count = 0;
  magnification = 0;
  tractionForce = 0;

  /** Seconds to the next pulse or tick. */
  currentDamageCountDown = FRACTIONAL_ZERO;
  /** Seconds for which a field's collider stays on. */
  durationOfDamage = FRACTIONAL_ZERO;
  /** Whether extra damage taken stacks with earlier applications. */
  superposition = false;
  /** Skips the target's immunities. */
  ignore = false;

  constructor(readonly debuffType: Debuff) {
    this.excelData = ExcelMSkillDebuff.Inst.getDataById(debuffType);
  }

  /** The factor by which modifiers have grown the range. */
  get rangeRate(): number {
    const { range } = this.debuffParam;
    return range ? this.range / range : 1;
  }

  get injuryFrequency(): number {
    return this.excelData?.injuryFrequency ?? 0;
  }

  get targetPosition(): Readonly<Point> {
    return this.target?.getPosition() ?? this.position;
  }

  getTargetWeaknessPointPosition(): Readonly<Point> {
    return this.target?.getWeaknessPointPosition() ?? this.bulletPosition ?? this.position;
  }

  getTargetHeadEffectParentPosition(): Readonly<Point> {
    return this.target?.getHeadEffectParentPosition() ?? this.bulletPosition ?? this.position;
  }

  getDebuffBaseDamage(): number {
    const damage = this.excelData?.baseDamage ?? 0;
    return Math.abs(damage) > Number.EPSILON ? damage : 0;
  }

  getDebuffDamageCoefficient(): number {
    return this.excelData?.damageCalculation || 1;
  }

  getDebuffPercentage(): number {
    return this.debuffParam.percentage / 1000 || 1;
  }

  setSkill(skill: CSkillCtrl): void {
    this.skill = skill;
  }

  setTarget(target: CEnemyCtrl | null | undefined): void {
    this.target = target ?? undefined;
  }

  setBulletType(bulletType: EmBulletType): void {
    this.bulletType = bulletType;
  }

  /** Also sets the position. */
  setBulletPosition({ x, y }: Readonly<Point>): void {
    this.bulletPosition = { x, y };
    this.position = { x, y };
  }

  setPosition({ x, y }: Readonly<Point>): void {
    this.position = { x, y };
  }

  setDebuffParam(param: DebuffParam, direct = false): void {
    this.debuffParam = param;
    if (!direct) return;
    this.range = param.range;
    this.distance = param.distance;
    this.time = param.time;
    this.tractionForce = param.tractionForce;
    this.copyFixedValues();
  }

  initProperty(): void {
    const { bulletType, debuffType, debuffParam: param } = this;
    const { model } = this.skill;
    this.range = model.calcDebuffDamageRange(bulletType, debuffType, param.range);
    this.distance = model.calcDebuffDistance(bulletType, debuffType, param.distance);
    this.time = model.calcDebuffTime(bulletType, debuffType, param.time);
    this.tractionForce = model.calcTractionForce(bulletType, debuffType, BASE_TRACTION_FORCE);
    if (this.target) this.time = this.target.stackingDuration(debuffType, this.time);
    this.magnification = param.magnification;
    this.copyFixedValues();
  }

  setInterval(seconds: number): void {
    this.interval = seconds;
  }

  setDurationOfDamage(seconds: number): void {
    this.durationOfDamage = seconds;
  }

  resetDurationOfDamage(): void {
    this.durationOfDamage = PULSE_WINDOW * this.interval;
  }

  setCurrentDamageCountDown(seconds: number): void {
    this.currentDamageCountDown = seconds;
  }

  setSuperposition(stacks: boolean): void {
    this.superposition = stacks;
  }

  doDestroy(): void {
    Object.assign(this, { excelData: undefined, skill: undefined, target: undefined });
  }

  /** Copies the values that no modifier changes. */
  private copyFixedValues(): void {
    const param = this.debuffParam;
    this.probability = param.probability;
    this.percentage = param.percentage;
    this.traction = param.traction;
    this.interval = param.interval;
    this.count = param.count;
    this.currentDamageCountDown = 0;
    this.resetDurationOfDamage();
  }

  // Nothing calls the members below

  setTime(seconds: number): void {
    this.time = seconds;
  }

  setPercentage(percentage: number): void {
    this.percentage = percentage;
  }
}
