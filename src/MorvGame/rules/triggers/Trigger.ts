import type { ITriggerSkillObject, ITriggerTarget } from '#game/rules/triggers/Target';
import { TriggerBase } from '#game/rules/triggers/TriggerBase';

/** One rule that a player's build activates, with the counters that it keeps for one battle. */
export class Trigger extends TriggerBase {
  /** The quality of the gem that it came from; 0 for other sources. */
  quality = 0;
  /** Seconds. */
  accumulatedDuration = 0;
  private lossHP = 0;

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
}
