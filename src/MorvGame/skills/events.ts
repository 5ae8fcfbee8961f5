import type { CSkillCtrl } from '#game/skills/CSkillCtrl';

declare module '#main/core/events/MessageManager' {
  interface Messages {
    /** The player's own side has gained an active skill. */
    CreateNewSkill: [skill: CSkillCtrl];
  }
}
