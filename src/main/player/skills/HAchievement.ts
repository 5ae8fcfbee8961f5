import type { Keyed, SkillAchievementRecord } from '#main/player/records';

interface Achievements {
  r?: number;
  SkillAchieve?: Keyed<SkillAchievementRecord>;
}

/** What the player achieved with the battle skills. */
export class HAchievement {
  private skillAchievements = new Map<string, SkillAchievementRecord>();

  constructor(part?: Achievements) {
    if (part) this.updateSkillAchievement(part);
  }

  /** An answer without achievements changes nothing. */
  updateSkillAchievement(reply: Achievements): void {
    if (reply.SkillAchieve) this.skillAchievements = new Map(Object.entries(reply.SkillAchieve));
  }

  getSkillAchievement(id: string | number): SkillAchievementRecord | undefined {
    return this.skillAchievements.get(String(id));
  }
}
