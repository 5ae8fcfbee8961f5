export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    HideTopPlayerNode: [hidden: boolean];
    /** The city has switched to this page. */
    update_attack_img: [page: string];
    MainUIHasBeenHidden: [];
  }
}

declare module '#engine/EventBus' {
  interface GameEvents {
    /** A month card was bought. */
    buyMetchard: [];
  }
}
