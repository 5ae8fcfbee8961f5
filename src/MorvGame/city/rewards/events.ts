export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    /** Emitted when a reward dialog closes and no level has a box left to claim. */
    AllLevelBoxGot: [];
  }
}
