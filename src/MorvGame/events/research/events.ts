export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    /** The researched skill was changed. */
    SkillResearchUpdateSkill: [];
    /** What waits to be claimed in the skill research may have changed. */
    SkillResearchUpdateRed: [];
  }
}
