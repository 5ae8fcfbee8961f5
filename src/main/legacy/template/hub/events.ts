export {};

declare module '#main/core/events/EventDispatcher' {
  interface ChannelEvents {
    avata_changed: [];
    checkFirstRecharge: [];
    cross_day: [];
    updateAdRechargePanel: [];
    updateRechargeLimitGift: [];
  }
}
