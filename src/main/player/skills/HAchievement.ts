import type { Keyed, SkillAchievementRecord } from '#main/player/records';

interface Achievements {
  r?: number;
  SkillAchieve?: Keyed<SkillAchievementRecord>;
}

/** The player's battle skill achievements. */
export class HAchievement {
  private skillAchievements = new Map<string, SkillAchievementRecord>();

  constructor(part?: Achievements) {
    if (part) this.updateSkillAchievement(part);
  }

  /** Does nothing if the response has no achievements. */
  updateSkillAchievement(reply: Achievements): void {
    if (reply.SkillAchieve) this.skillAchievements = new Map(Object.entries(reply.SkillAchieve));
  }

  // Nothing calls the members below

  getSkillAchievement(id: string | number): SkillAchievementRecord | undefined {
    return this.skillAchievements.get(String(id));
  }
}
