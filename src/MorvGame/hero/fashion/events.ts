export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    upgrade_skin_star: [];
    /** Asks the fashion screen to describe a skill at every star. */
    ShowSkinSkillDesc: [skillId: string];
    /** Asks it to list the skills, so that the player can fill a slot. */
    ListSkinSkills: [];
  }
}
