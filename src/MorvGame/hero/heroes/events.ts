export {};

declare module '#engine/EventBus' {
  interface GameEvents {
    HERO_MODIFIED: [];
    /** Reward popups hide while a hero's shop information is open. */
    heroCJHide: [];
    heroCJshow: [];
  }
}
