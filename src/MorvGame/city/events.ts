export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    HideTopPlayerNode: [hidden: boolean];
    /** Emitted after the city switches to this page. */
    update_attack_img: [page: string];
    MainUIHasBeenHidden: [];
  }
}

declare module '#engine/EventBus' {
  interface GameEvents {
    /** Emitted when a monthly card is purchased. */
    buyMetchard: [];
  }
}
