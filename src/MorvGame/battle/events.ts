import type { CombatModel } from '#game/battle/CombatModel';
import type { CSkillCtrl } from '#game/skills/CSkillCtrl';

/** The in-battle level and its experience bar. */
export interface BattleProgress {
  level: number;
  maxLevel: number;
  exp: number;
  totalExp: number;
}

declare module '#main/core/events/MessageManager' {
  interface Messages {
    GameFailed: [];
    GameSuccess: [];
    Retreat: [];
    GamePause: [withoutMask?: boolean];
    GameResume: [];
    /** The player is done with a finished battle and returns to the city. */
    LeavingTheBattle: [];

    CPlayerLevelUp: [progress: BattleProgress];
    CPlayerLevelUpTeamraid: [progress: BattleProgress];
    CPlayerExpChanged: [progress: BattleProgress];
    /** The time until the next wave; `shown` is 0 once it has run out. */
    SendingTroopsCountdown: [countdown: [shown: 0 | 1, seconds: number]];
    LevelRewardChanged: [model: CombatModel];

    DefensiveWallRestoreHP: [remaining: number];
    DefensiveWallMaxHP: [max: number];
    initShield: [];

    abyssCreateNewSkill: [skill: CSkillCtrl];
    abyssRemoveNewSkill: [skillId: number];

    /** The legacy socket's level-up push. */
    Protocol_10022: [];
  }
}
