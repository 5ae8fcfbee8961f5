export {};

declare module '#engine/EventBus' {
  interface GameEvents {
    /** A race's screen has closed, so the hub's badges may have changed. */
    updateRedLimitActivity: [];
    CloseLimitActivity: [];
  }
}
