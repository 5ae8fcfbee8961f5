export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    upgrade_skin_star: [];
    /** Asks the fashion screen to describe a skill at every star. */
    ShowSkinSkillDesc: [skillId: string];
  }
}
