export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    shop_update_postion7: [];
  }
}

declare module '#engine/EventBus' {
  interface GameEvents {
    /** The player's campaign progress changed. */
    updateFight: [];
    /** A gift was bought with money. */
    updateGiftEvent: [];
  }
}
