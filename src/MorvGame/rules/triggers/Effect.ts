import { randomInt } from '#engine/random';
import { type ITriggerSkillObject, type ITriggerTarget, Target } from '#game/rules/triggers/Target';
import { EmAttrTypes, EmTriggerEffect } from '#game/rules/triggers/TriggerConfig';
import type { EffectEffectValue, TriggerEffectData } from '#main/tables/triggers/TriggerEffectData';

const EVERY_ENEMY = 3001;
const FILTERED_ENEMIES = 3002;
const BY_CHANCE = 1;
/** The range of a roll, by the type of the probability: per mille or percent. */
const SIDES: Readonly<Record<number, number | undefined>> = { 2: 1000, 4: 100 };

/** One effect of a trigger: whom it applies to, and what each of the trigger's values stands for. */
export class Effect {
  private readonly filters: readonly Target[];
  private readonly damageEntries: readonly EffectEffectValue[];
  private readonly triggerCount = new Map<unknown, Map<unknown, number>>();

  constructor(private readonly data: TriggerEffectData) {
    const { type, values } = data.target;
    this.filters = type === FILTERED_ENEMIES ? values.map((filter) => new Target(filter)) : [];
    this.damageEntries = this.entriesOf(EmAttrTypes.Damage);
  }

  isDesignatedTarget(enemy: ITriggerTarget): boolean {
    for (const filter of this.filters) if (filter.isTarget(enemy)) return true;
    return this.data.target.type === EVERY_ENEMY;
  }

  /** Returns the entries that raise damage. */
  getDamageAddition(): readonly EffectEffectValue[] {
    return this.damageEntries;
  }

  /** Returns the debuff that the effect applies, or 0. */
  getDebuff(): number {
    return this.data.debuff.type;
  }

  /** Returns the skill added at the start of the battle, or 0. */
  getInitialSkill(): number {
    return this.skillOf(EmTriggerEffect.Effect304002);
  }

  /** Returns the skill that replaces the starting skill, or 0. */
  getReplaceSkill(): number {
    return this.skillOf(EmTriggerEffect.Effect304001);
  }

  isInitialSkills(skill: ITriggerSkillObject): boolean {
    return this.getInitialSkill() === skill.id;
  }

  isReplaceSkills(skill: ITriggerSkillObject): boolean {
    return this.getReplaceSkill() === skill.id;
  }

  private skillOf(change: EmTriggerEffect): number {
    const { type, value } = this.data.skillChange;
    return type === change ? value : 0;
  }

  private entriesOf(attr: EmAttrTypes): EffectEffectValue[] {
    return this.data.effect.values.filter(
      (entry) => entry.type === EmTriggerEffect.Effect3030 && entry.attr === attr,
    );
  }

  // Nothing calls the members below

  /** Returns the first entry that changes the attribute. */
  getEffectValuePositionIdx(attr: EmAttrTypes): EffectEffectValue | undefined {
    return this.entriesOf(attr)[0];
  }

  isFloatingDamageAddition(): boolean {
    return this.data.random.type > 0;
  }

  /** Rolls against a threshold in the unit of the effect's probability. An effect without one always passes. */
  calcProbability(threshold: number): boolean {
    const { type, value } = this.data.probability;
    if (type !== BY_CHANCE) return true;
    const sides = SIDES[value?.type ?? 0];
    return !!sides && randomInt(0, sides) < threshold;
  }

  /** Returns how often it was called with this pair of keys before. */
  getTriggerCount(key: unknown, secondKey: unknown): number {
    const counts = this.triggerCount.get(key) ?? new Map<unknown, number>();
    const count = counts.get(secondKey) ?? 0;
    this.triggerCount.set(key, counts.set(secondKey, count + 1));
    return count;
  }
}
