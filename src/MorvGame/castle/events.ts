import type { MSkillUnlockExcelData } from '#main/tables/skills/MSkillUnlockExcelData';

declare module '#main/core/events/MessageManager' {
  interface Messages {
    event_skill_level_up: [skillId: number];
    /** The wall's tab may have been unlocked, or its badge may have changed. */
    updateWallBtnActive: [];
    OnTapMagicBook: [book: [info: MSkillUnlockExcelData, isUnlocked: boolean]];
    /** Asks the line of this upgrade effect to open its card. */
    onShowSkillCell: [effectId: number];
    PickSkillAchievement: [];
    /** The legacy server's ad data. */
    Protocol_10610: [];
  }
}

declare module '#main/core/events/EventDispatcher' {
  interface ChannelEvents {
    event_skill_level_up: [skillId: number];
  }
}

declare module '#engine/EventBus' {
  interface GameEvents {
    UpdateBookList: [];
    UpdateSingleSkill: [skillId: number];
  }
}
