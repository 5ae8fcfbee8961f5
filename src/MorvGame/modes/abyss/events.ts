export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    /** Starts a run through the abyss. */
    PrepareToAbyssBattle: [];
  }
}
