export interface BossLevel {
  currLevel: number;
  totalLevel: number;
}

declare module '#main/core/events/MessageManager' {
  interface Messages {
    /** The level of the boss now fought. */
    PhantomBattleLevel: [level: BossLevel];
    MorvBattleLevel: [level: BossLevel];
  }
}
