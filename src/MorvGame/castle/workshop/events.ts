export {};

declare module '#engine/EventBus' {
  interface GameEvents {
    /** The state of the workshop or the patrol changed. */
    FACTORY_SHOW: [];
    /** The result of `FactoryMgr.showRED` may have changed. */
    FACTORY_SHOW_RED: [];
    /** A building was unlocked. */
    FACTORY_UNLOCK_NEW: [];
    /** A finished unit in a building's store was tapped. */
    FactoryPropsOnReward: [buildingId: string];
    /** Shows the pointing hand of the workshop page and the patrol screen. */
    factoryShowShoushi: [];
    MainTaskHideShouShi: [];
    /** Scrolls the workshop page: 1 to the top, 2 to the bottom. */
    MainTaskUpdatePostion: [end: number];
  }
}
