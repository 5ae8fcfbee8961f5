/*
 * Describes the hub's nine tabs in one table: texts, toggles, opening level and the text on how
 * long each page lasts. The hub looks up the current tab here and uses `main` and `own` as names
 * of its own fields, so those must match its toggles. Each `period` is a function, because the
 * time left has to be worked out at every call.
 */
import { periods } from '#game/activity/tasks/periods';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { untilRefresh } from '#game/activity/tasks/TaskPages';
import { ShopManager } from '#game/shop/ShopManager';
import { GameTime } from '#main/core/time/GameTime';
import { lang } from '#main/lang/Language';
import type { TextKey } from '#main/lang/TextKey';

/** The numbers of the gift tabs are also their gifts' `activityType`. */
export const Tab = {
  dailyGifts: 1,
  weeklyGifts: 2,
  monthlyGifts: 3,
  signIn: 4,
  dailyTasks: 5,
  weeklyTasks: 6,
  recharge: 7,
  cards: 8,
  packs: 9,
} as const;

export type Tab = (typeof Tab)[keyof typeof Tab];

interface WelfareTab {
  title: TextKey;
  description: TextKey;
  /** Returns the banner's text on how long the page lasts. */
  period(): string;
  /** The fields of the main tab that leads here, and of the page's own tab, which may be the same. */
  main: `btn${1 | 4 | 5 | 7 | 8 | 9}`;
  own: `btn${'1_1' | 2 | 3 | 4 | '5_1' | 6 | 7 | 8 | 9}`;
  /** The setting with the level from which its own tab is shown. */
  opens?:
    | 'DailyGift_open'
    | 'WeeklyGiftUnlock'
    | 'MonthlyGiftUnlock'
    | 'SevenDaysSign_open'
    | 'RechargeGift_open'
    | 'MustBuy_unlock';
}

const untilMidnight = () => untilRefresh(periods.daily.end());
const untilMonday = () => untilRefresh(periods.weekly.end());
const untilNextMonth = () => untilRefresh(GameTime.getNextMonthTimestamp());
/**
 * Clamped to 0, so a refresh time that has already passed doesn't give a negative duration.
 */
const signInLeft = () =>
  GameTime.GetResidueTime2(Math.max(0, TaskMgr.Instance.SevenDaysSign.reFreshTime - GameTime.Now));

function cardValidity(): string {
  const { monthcard, is_zscard } = ShopManager.Instance;
  // A running month card goes before the lifetime one. Its time is counted from the start of
  // today, not from now, so the text stays the same all day.
  if (monthcard > GameTime.TodayZeroSec) return GameTime.GetResidueTime1(monthcard - GameTime.TodayZeroSec);
  return lang.format(is_zscard ? 'Permanent' : 'BuyMonthlyCard');
}

const gifts = { description: 'welfare_gifts_pitch', main: 'btn1' } as const;
const tasks = { description: 'CompleteDaily', main: 'btn5' } as const;
/**
 * For tabs that are both main tab and page: `alone(7)` gives `welfare_title7`, with `btn7` as
 * `main` and as `own`. `as const` keeps the literal types, as plain strings wouldn't fit the
 * fields of `WelfareTab`.
 */
const alone = (tab: 4 | 7 | 8 | 9) =>
  ({ title: `welfare_title${tab}`, main: `btn${tab}`, own: `btn${tab}` }) as const;

export const welfareTabs: Readonly<Record<Tab, WelfareTab>> = {
  1: { ...gifts, title: 'welfare_title1', period: untilMidnight, own: 'btn1_1', opens: 'DailyGift_open' },
  2: { ...gifts, title: 'welfare_title2', period: untilMonday, own: 'btn2', opens: 'WeeklyGiftUnlock' },
  3: { ...gifts, title: 'welfare_title3', period: untilNextMonth, own: 'btn3', opens: 'MonthlyGiftUnlock' },
  4: { ...alone(4), description: 'welfare_sign_pitch', period: signInLeft, opens: 'SevenDaysSign_open' },
  5: { ...tasks, title: 'task_daily', period: untilMidnight, own: 'btn5_1' },
  6: { ...tasks, title: 'task_weekly', period: untilMonday, own: 'btn6' },
  7: {
    ...alone(7),
    description: 'CompleteDaily2',
    period: () => lang.format('PermanentXh'),
    opens: 'RechargeGift_open',
  },
  8: { ...alone(8), description: 'giftseveryday', period: cardValidity },
  9: { ...alone(9), description: 'welfare_packs_pitch', period: untilMidnight, opens: 'MustBuy_unlock' },
};
