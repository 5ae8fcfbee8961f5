export {};

declare module '#engine/EventBus' {
  interface GameEvents {
    /** A single reward of the battle pass was claimed. Its row may show another level by now. */
    passRewardClaimed: [];
  }
}
