export {};

declare module '#engine/EventBus' {
  interface GameEvents {
    /** An order was confirmed, and the recharge totals have grown. */
    rechargeSuccess: [];
    /** A daily gift or the privilege card was bought. */
    dayTeQuUnlock: [];
    /** A purchase or a claim may have changed what waits to be claimed. */
    updateRed: [];
    /** A first-recharge tier was bought, or one of its days was claimed. */
    updateGift: [];
    F_GIFT_MODIFIED: [];
    /** An in-shop gift was bought. */
    TG_GIFT_MODIFIED: [];
    /** A pushed pack began, ended or was seen. */
    tslbRedUpdate: [];
  }
}

declare module '#main/core/events/MessageManager' {
  interface Messages {
    /** The city's entry buttons check their visibility again. */
    MainUILeftUpdateBtnShow: [];
  }
}
