import { Combat } from '#game/battle/Combat';
import type { CPlayerCtrl } from '#game/battle/hero/CPlayerCtrl';
import { EmTriggerTarget } from '#game/rules/triggers/TriggerConfig';
import type { TargetData } from '#main/tables/triggers/TargetData';

/** What a trigger needs to know about a skill. */
export interface ITriggerSkillObject {
  readonly id: number;
  readonly series: number;
  /** No battle skill has one. */
  readonly ability?: number;
}

/** What a trigger needs to know about an enemy. */
export interface ITriggerTarget {
  readonly model: { isOrdinary(): boolean; isElite(): boolean; isBoss(): boolean };
  readonly combatWave: number;
  /** Per mille. */
  getHpRate(): number;
  hasNegativeEffects(): boolean;
}

type Filter<T> = (candidate: T, value: number) => boolean;

const SKILL_FILTERS: Readonly<Record<number, Filter<ITriggerSkillObject>>> = {
  [EmTriggerTarget.Target1001]: () => true,
  [EmTriggerTarget.Target1002]: (skill, id) => skill.id === id,
  [EmTriggerTarget.Target1011]: (skill, series) => skill.series === series,
  [EmTriggerTarget.Target1012]: (skill, ability) => skill.ability === ability,
};

const ENEMY_FILTERS: Readonly<Record<number, Filter<ITriggerTarget>>> = {
  [EmTriggerTarget.Target1101]: () => true,
  [EmTriggerTarget.Target113101]: (enemy) => enemy.model.isOrdinary(),
  [EmTriggerTarget.Target113102]: (enemy) => enemy.model.isElite(),
  [EmTriggerTarget.Target113103]: (enemy) => enemy.model.isBoss(),
  [EmTriggerTarget.Target113201]: (enemy, rate) => enemy.getHpRate() > rate,
  [EmTriggerTarget.Target113305]: (enemy, wave) => enemy.combatWave <= wave,
  [EmTriggerTarget.Target1134]: (enemy) => enemy.hasNegativeEffects(),
};

const nothing = () => false;

/** Selects the skills that a trigger applies to, or the enemies that an effect applies to. */
export class Target {
  readonly targetType: number;
  /** The skill, series, HP rate or wave that narrows the type; 0 for none. */
  readonly value: number;
  /** The heroes that it selected at the last `refreshTarget`. */
  targets: readonly CPlayerCtrl[] = [];
  private readonly skillFilter: Filter<ITriggerSkillObject>;
  private readonly enemyFilter: Filter<ITriggerTarget>;

  constructor(readonly excelData: TargetData) {
    const { type, value } = excelData;
    this.targetType = type;
    this.value = value?.value ?? 0;
    this.skillFilter = SKILL_FILTERS[type] ?? nothing;
    this.enemyFilter = ENEMY_FILTERS[type] ?? nothing;
  }

  isTargetSkill(skill: ITriggerSkillObject): boolean {
    return this.skillFilter(skill, this.value);
  }

  isTarget(enemy: ITriggerTarget): boolean {
    return this.enemyFilter(enemy, this.value);
  }

  // Nothing calls the members below

  refreshTarget(): void {
    this.targets = this.targetType === EmTriggerTarget.Target1202 ? [Combat.player] : [];
  }
}
