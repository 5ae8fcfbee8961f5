export {};

declare module '#engine/EventBus' {
  interface GameEvents {
    /** The state of the workshop or the patrol changed. */
    FACTORY_SHOW: [];
    /** The result of `FactoryMgr.showRED` may have changed. */
    FACTORY_SHOW_RED: [];
  }
}
