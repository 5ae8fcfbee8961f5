export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    /** A daily or weekly reward tier was claimed. */
    update_sevendays_item: [];
  }
}

declare module '#engine/EventBus' {
  interface GameEvents {
    updateMainTask: [];
    /** Closes the activity and task screens. */
    closeActivityUI: [];
    refleshSevenDaysList: [];
  }
}
