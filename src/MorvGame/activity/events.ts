export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    /** A stage of the hundred event was claimed. */
    update_hundred_item: [];
  }
}

declare module '#engine/EventBus' {
  interface GameEvents {
    /** `ActivityMgr` holds a fresh list of the running events. */
    customActivitiesFiled: [];
    gameCircleRedUpdate: [];
    firstSetTime: [];
    /** The Darkmoon Faire's record has changed. */
    YRJ_ACTIVITY: [];
    /** A new-player offer was bought. */
    NewPlayerDiscounts_UPDATE: [];
  }
}
