/**
 * Adds event names with their argument types to the dispatcher's `ChannelEvents`; the empty export
 * makes this a module, so the declaration extends the existing one.
 */
export {};

declare module '#main/core/events/EventDispatcher' {
  interface ChannelEvents {
    avata_changed: [];
    checkFirstRecharge: [];
    cross_day: [];
    updateAdRechargePanel: [];
    updateRechargeLimitGift: [];
    fight_times_changed: [stage: number];
    pvp_cd_changed: [];
    pvp_times_changed: [];
    /** `MSG_LOGIC_COUNTDOWN_HERO_ADDUP_DAY_AWARD` */
    '10627': [];
  }
}
