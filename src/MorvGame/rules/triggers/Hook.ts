import { randomInt } from '#engine/random';
import type { ITriggerSkillObject } from '#game/rules/triggers/Target';
import type { Trigger } from '#game/rules/triggers/Trigger';

/** What a trigger does at a hook. The arguments are positional so that a call allocates nothing. */
export type Act<R, A = void, B = void, C = void> = (trigger: Trigger, a: A, b: B, c: C) => R;

type Ids = number | readonly number[];
type SkillFilter = (trigger: Trigger, skill: ITriggerSkillObject) => boolean;

export interface Rule<F> {
  readonly ids: Ids;
  readonly act: F;
  /** Evaluated once per trigger, skill and series, so it must not depend on anything else in the battle. */
  readonly appliesTo?: SkillFilter;
}

/** A rule for every skill. */
export const always = <F>(ids: Ids, act: F): Rule<F> => ({ ids, act });

/** A rule for the skills that pass a filter. */
export const filtered = <F>(ids: Ids, appliesTo: SkillFilter, act: F): Rule<F> => ({ ids, act, appliesTo });

/** A rule for the skills that the trigger's record targets. */
export const targeted = <F>(ids: Ids, act: F): Rule<F> =>
  filtered(ids, (trigger, skill) => trigger.isTargetSkill(skill), act);

/** One question or event of the battle, with the rule of each trigger id that responds to it. */
export class Hook<R, A = void, B = void, C = void> {
  private static count = 0;
  /** Where a `TriggerList` caches its responders to this hook. */
  readonly slot = Hook.count++;
  readonly rules = new Map<number, Rule<Act<R, A, B, C>>>();

  constructor(...rules: Rule<Act<R, A, B, C>>[]) {
    for (const rule of rules) for (const id of [rule.ids].flat()) this.rules.set(id, rule);
  }
}

export const value1 = (trigger: Trigger): number => trigger.value();
export const value2 = (trigger: Trigger): number => trigger.value(2);
export const one = (): number => 1;

/** Rolls the trigger's first value as a chance out of `sides`. */
export const wins = (trigger: Trigger, sides: number): boolean => randomInt(0, sides) < trigger.value();
