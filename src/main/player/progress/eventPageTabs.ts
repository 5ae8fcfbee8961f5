import type { SettingName } from '#main/tables/store/Tables';

/** The settings that hold the levels from which the event page has each of its tabs. */
export const EVENT_PAGE_TABS = [
  'SevenDaysSign_open',
  'MustBuy_unlock',
  'DailyGift_open',
  'RechargeGift_open',
  'WeeklyGiftUnlock',
  'MonthlyGiftUnlock',
] as const satisfies readonly SettingName[];
