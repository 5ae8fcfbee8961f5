import { randomInt } from '#engine/random';
import type { ITriggerSkillObject, ITriggerTarget } from '#game/rules/triggers/Target';
import { TriggerBase } from '#game/rules/triggers/TriggerBase';
import type { ExcelWallSkinSkillData } from '#main/tables/wall/ExcelWallSkinSkillData';

/** How often a trigger has acted, and what it has gathered towards its next action: the wall's losses and seconds. */
export type Counters = readonly [times: number, lostHP: number, seconds: number];

/** One rule that a player's build activates, with the counters that it keeps for one battle. */
export class Trigger extends TriggerBase {
  /** The quality of the gem that it came from; 0 for other sources. */
  quality = 0;
  /** Seconds. */
  accumulatedDuration = 0;
  /** The figures of the worn wall skin's cast. */
  wallSkinSkill: ExcelWallSkinSkillData | undefined;
  private lossHP = 0;
  private readonly triggerEnemies = new WeakSet<ITriggerTarget>();

  get counters(): Counters {
    return [this.numberOfTimesTriggered, this.lossHP, this.accumulatedDuration];
  }
  set counters([times, lostHP, seconds]: Counters) {
    this.numberOfTimesTriggered = times;
    this.lossHP = lostHP;
    this.accumulatedDuration = seconds;
  }

  isTargetSkill(skill: ITriggerSkillObject): boolean {
    return this.target.isTargetSkill(skill);
  }

  /** Returns the sum of the damage values of the effects that apply to the enemy. */
  getDamageAddition(enemy: ITriggerTarget): number {
    let sum = 0;
    for (const effect of this.effects) {
      if (!effect.isDesignatedTarget(enemy)) continue;
      for (const entry of effect.getDamageAddition()) sum += this.value(entry.index);
    }
    return sum;
  }

  isInitialSkills(skill: ITriggerSkillObject): boolean {
    return this.effects.some((effect) => effect.isInitialSkills(skill));
  }

  isReplaceSkills(skill: ITriggerSkillObject): boolean {
    return this.effects.some((effect) => effect.isReplaceSkills(skill));
  }

  getInitialSkill(): number {
    return this.effects.reduce((last, effect) => effect.getInitialSkill() || last, 0);
  }

  getReplaceSkill(): number {
    return this.effects.reduce((last, effect) => effect.getReplaceSkill() || last, 0);
  }

  /** Returns the skill of a glyph's trigger. */
  getInitialSkillLineup(): number {
    return this.target.value;
  }

  /** Adds a loss to the tally and returns the tally in thousandths of the maximum. */
  checkWallLossHP(loss: number, maxHP: number): number {
    this.lossHP += loss;
    return Math.floor((this.lossHP * 1000) / maxHP);
  }

  resetWallLossHP(): void {
    this.lossHP = 0;
  }

  addAccumulatedDuration(dt: number): void {
    this.accumulatedDuration += dt;
  }

  resetAccumulatedDuration(): void {
    this.accumulatedDuration = 0;
  }

  /** Advances its timer, and restarts it once it has reached `seconds`. */
  isDue(dt: number, seconds: number): boolean {
    this.addAccumulatedDuration(dt);
    if (this.accumulatedDuration < seconds) return false;
    this.resetAccumulatedDuration();
    return true;
  }

  // Nothing calls the members below

  /** Whether any condition holds at a moment, given as an `EmTriggerAction`. */
  checkCondition(moment?: number): boolean {
    return this.conditions.some((condition) => condition.checkCondition(moment));
  }

  /** Rolls between the first two values for each random effect that applies to the enemy. */
  getFloatingDamageAddition(enemy: ITriggerTarget): number {
    return this.effects
      .filter((effect) => effect.isFloatingDamageAddition() && effect.isDesignatedTarget(enemy))
      .reduce((sum) => sum + randomInt(this.value(1), this.value(2)), 0);
  }

  /** Returns every skill that it adds at the start of the battle. */
  getSkillChange(): number[] {
    return this.effects.map((effect) => effect.getInitialSkill()).filter(Boolean);
  }

  /** Whether it has acted on the enemy. */
  hasTrigger(enemy: ITriggerTarget): boolean {
    return this.triggerEnemies.has(enemy);
  }

  addTrigger(enemy: ITriggerTarget): void {
    this.triggerEnemies.add(enemy);
  }
}
