export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    /** Opens the Morv battle. The server must have accepted its start. */
    PrepareToMorvBattle: [];
  }
}

declare module '#engine/EventBus' {
  interface GameEvents {
    /** The Morv challenge's record has changed. */
    Morv_UPDATE: [];
    /** Its level rewards were claimed. */
    Morv_UPDATE2: [];
    /** The deck that is being built has changed. */
    selectCard: [changed: 1];
  }
}
