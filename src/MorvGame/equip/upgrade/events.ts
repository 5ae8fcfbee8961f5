export {};

declare module '#main/core/features' {
  interface Features {
    /** Offers coins for a video, and reports whether the offer was shown. */
    coinAd?: { checkCoinAd(type: number, done?: (shown: boolean) => void): void };
  }
}

declare module '#engine/EventBus' {
  interface GameEvents {
    EQUIP_MODIFIED: [];
    EQUIP_CLEAN: [];
  }
}
