export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    /** Starts a battle against today's phantom boss. */
    PrepareToPhantomBattle: [];
    PhantomRewardsClaimed: [];
  }
}
