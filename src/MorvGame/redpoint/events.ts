export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    /** The badge of the shop tab may have changed. */
    ShopBtn: [];
    /** The player has seen the upgrade badge of a skill. */
    clickBookNode: [];
  }
}

declare module '#engine/EventBus' {
  interface GameEvents {
    SHOP_MODIFIED: [];
    ACTIVITY_MODIFIED: [];
    TG_GIFT_MODIFIED: [];
    LiIMIT_ACTIVITY: [];
    SEVENT_ACTIVITY: [];
    WEAPON_GIFT: [];
    inviteRedUpdate: [];
    surveyRedUpdate: [];
  }
}
