import type { Point } from '#engine/Matrix';
import { randomInt } from '#engine/random';
import { OriginalSkillIds, SKILLS_OF_SERIES } from '#game/skills/SkillConst';
import { GM } from '#main/core/config/GM';
import { features } from '#main/core/features';
import { ExcelMCircleLevel } from '#main/tables/hero/ExcelMCircleLevel';
import { systemConfigs } from '#main/tables/initConfig';

/** This trigger raises the attack of the first skill, the next one that of the second, and so on. */
const FIRST_ATTACK_TRIGGER = 1301;

/** Some triggers number the wind and the physical series the other way round. */
const SWAPPED_SERIES: Readonly<Record<number, number>> = { 5: 6, 6: 5 };

/** A hero's numbers for one battle. Chances and damage factors are per mille. */
export class CPlayerModel {
  readonly position: Point = { x: 0, y: 0 };
  readonly circleStrikeRatio: number;
  readonly circleStrikeValue: number;

  private readonly skillAttackAdd = new Map<number, number>();
  private strikeRatio = systemConfigs.Player_Cri_Basic || 0;
  private strikeValue = systemConfigs.Player_Cri_Damage_Basic || 0;

  /** `other` is true for the team partner's hero. */
  constructor(other = false) {
    const percent = ExcelMCircleLevel.Inst.getDataSumNew(features.runeCircle.level(other)).triggers;
    this.circleStrikeRatio = 10 * (percent.basic_crit ?? 0);
    this.circleStrikeValue = 10 * (percent.basic_critd ?? 0);
  }

  get criticalStrikeRatio(): number {
    return GM.E2 || this.strikeRatio + this.circleStrikeRatio;
  }

  get criticalStrikeValue(): number {
    return GM.E4 || this.strikeValue + this.circleStrikeValue;
  }

  addCriticalStrikeRatio({ value }: { value: number }): void {
    this.strikeRatio += value;
  }

  addCriticalStrikeValue({ value }: { value: number }): void {
    this.strikeValue += value;
  }

  /** Rolls for a critical hit. */
  checkCriticalStrike(extraChance = 0): boolean {
    return randomInt(0, 1000) < this.criticalStrikeRatio + extraChance;
  }

  initSkillAttackAdd(): void {
    this.skillAttackAdd.clear();
  }

  getSkillAttackAdd(skillId: number): number {
    return this.skillAttackAdd.get(skillId) ?? 0;
  }

  addSkillAttackAdd(triggerId: number, value: number): void {
    const skillId = OriginalSkillIds[triggerId - FIRST_ATTACK_TRIGGER];
    if (skillId) this.addAttack(skillId, value);
  }

  addSkillAttackAddSeries(series: number, value: number, swap = false): void {
    const skillIds = SKILLS_OF_SERIES[(swap && SWAPPED_SERIES[series]) || series] ?? [];
    for (const skillId of skillIds) this.addAttack(skillId, value);
  }

  setPosition({ x, y }: Readonly<Point>): void {
    this.position.x = x;
    this.position.y = y;
  }

  private addAttack(skillId: number, value: number): void {
    this.skillAttackAdd.set(skillId, this.getSkillAttackAdd(skillId) + value);
  }
}
