import type { Act, Hook } from '#game/rules/triggers/Hook';
import type { ITriggerSkillObject } from '#game/rules/triggers/Target';
import type { Trigger } from '#game/rules/triggers/Trigger';

interface Responder<F> {
  readonly trigger: Trigger;
  readonly act: F;
}

type Skill = ITriggerSkillObject | undefined;
/** The responders to each hook, by its slot. */
type Answers = (readonly Responder<unknown>[] | undefined)[];

const NONE: readonly Trigger[] = [];
/** Above the highest series. */
const KEYS_PER_SKILL = 16;

/** A card can change a skill's series during a battle, and with it the triggers that respond. */
const keyOf = (skill: ITriggerSkillObject): number => skill.id * KEYS_PER_SKILL + skill.series;

/**
 * An immutable list of triggers. It caches which of them respond to each hook and skill, so a hit visits
 * only those, in list order.
 */
export class TriggerList {
  private readonly byId = new Map<number, Trigger[]>();
  private readonly withoutSkill: Answers = [];
  /** By `keyOf` the skill. */
  private readonly bySkill = new Map<number, Answers>();
  /** Most questions are about the same skill as the one before. */
  private latestKey = 0;
  private latest: Answers = [];

  constructor(readonly triggers: readonly Trigger[]) {
    for (const trigger of triggers) this.byId.set(trigger.id, [...this.withId(trigger.id), trigger]);
  }

  withId(id: number): readonly Trigger[] {
    return this.byId.get(id) ?? NONE;
  }

  run<A, B, C>(hook: Hook<void, A, B, C>, skill?: Skill, a?: A, b?: B, c?: C): void {
    for (const { trigger, act } of this.responders(hook, skill)) act(trigger, a as A, b as B, c as C);
  }

  sum<A, B, C>(hook: Hook<number, A, B, C>, skill?: Skill, a?: A, b?: B, c?: C): number {
    let sum = 0;
    for (const { trigger, act } of this.responders(hook, skill)) sum += act(trigger, a as A, b as B, c as C);
    return sum;
  }

  /** Returns the highest answer, or 0 if there is none above it. */
  highest<A>(hook: Hook<number, A>, skill?: Skill, a?: A): number {
    let highest = 0;
    for (const { trigger, act } of this.responders(hook, skill))
      highest = Math.max(highest, act(trigger, a as A));
    return highest;
  }

  /** Asks every responder and returns the last answer given. */
  last<A, B>(hook: Hook<number | undefined, A, B>, skill?: Skill, a?: A, b?: B): number | undefined {
    let last: number | undefined;
    for (const { trigger, act } of this.responders(hook, skill)) last = act(trigger, a as A, b as B) ?? last;
    return last;
  }

  /** Stops at the first responder that returns true. */
  some<A>(hook: Hook<boolean, A>, skill?: Skill, a?: A): boolean {
    for (const { trigger, act } of this.responders(hook, skill)) if (act(trigger, a as A)) return true;
    return false;
  }

  /** Returns the non-zero answers. */
  collect(hook: Hook<number>): number[] {
    return this.responders(hook)
      .map(({ trigger, act }) => act(trigger))
      .filter(Boolean);
  }

  responders<R, A, B, C>(hook: Hook<R, A, B, C>, skill?: Skill): readonly Responder<Act<R, A, B, C>>[] {
    const answers = skill ? this.answersFor(skill) : this.withoutSkill;
    answers[hook.slot] ??= this.find(hook, skill);
    return answers[hook.slot] as Responder<Act<R, A, B, C>>[];
  }

  private answersFor(skill: ITriggerSkillObject): Answers {
    const key = keyOf(skill);
    if (key === this.latestKey) return this.latest;
    let answers = this.bySkill.get(key);
    if (!answers) this.bySkill.set(key, (answers = []));
    this.latestKey = key;
    this.latest = answers;
    return answers;
  }

  private find<R, A, B, C>(hook: Hook<R, A, B, C>, skill: Skill): Responder<Act<R, A, B, C>>[] {
    return this.triggers.flatMap((trigger) => {
      const rule = hook.rules.get(trigger.id);
      if (!rule || (rule.appliesTo && !(skill && rule.appliesTo(trigger, skill)))) return [];
      return [{ trigger, act: rule.act }];
    });
  }
}
