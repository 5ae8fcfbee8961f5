/*
 * Keeps one `HSkill` per numeric id and changes its level in place, so a `SkillModel` built on it
 * goes on reading the current level. Skills that a later record omits stay.
 */
import type { SkillsPart } from '#main/player/records';
import { HSkill } from '#main/player/skills/HSkill';

/** The player's unlocked battle skills. */
export class HSkills {
  readonly skills = new Map<number, HSkill>();

  constructor(part: SkillsPart) {
    this.updateData(part);
  }

  /** Applies a new record. Existing skills are updated in place. */
  updateData(part: SkillsPart): void {
    for (const [id, { level }] of Object.entries(part?.list ?? {})) {
      const held = this.skills.get(Number(id));
      if (held) held.level.setNewData(level);
      else this.createHSkill(Number(id), level);
    }
  }

  /**
   * Overwrites an entry that has the same id, so `updateData` calls it only for ids not yet held.
   */
  createHSkill(id: number, level: number): HSkill {
    const skill = new HSkill(id, level);
    this.skills.set(id, skill);
    return skill;
  }

  getAllUnlockedSkill(): Map<number, number> {
    return new Map(Array.from(this.skills, ([id, { level }]) => [id, level.value]));
  }
}
