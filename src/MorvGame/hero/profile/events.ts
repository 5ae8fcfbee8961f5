export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    upgradeTitle: [];
    /** The older socket protocol's reply to a change of name. */
    Protocol_10285: [];
  }
}

declare module '#main/core/features' {
  interface Features {
    /** The time-limited rankings, which know the player's highest combat power. */
    rankActivities?: { readonly maxHistoryAtk: number; getRankServerType(rankKey: string): number };
  }
}
