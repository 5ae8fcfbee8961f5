/*
 * Supplies the patterns for dates, countdowns and "last seen" times, and publishes the keys as
 * `time`. The patterns only place numbers, so the caller splits a duration into its units and
 * picks the key that fits. `index.ts` includes this table in the early texts.
 */
import type { TextPairs } from '#main/lang/TextPairs';

/** Dates, times and durations. */
export const texts = {
  timeTextdd: ['{val}天', '{val}d'],
  timeTexthh: ['{val}小时', '{val}h'],
  timeTextmm: ['{val}分', '{val}m'],
  timeTextss: ['{val}秒', '{val}s'],
  RemainingTime: ['剩余{num}天', '{num}d left'],
  ResidueTimeLang: ['{num}天', '{num}d'],
  ResidueTimeLang1: ['剩余{num1}天{num2}小时', '{num1}d {num2}h left'],
  ResidueTimeLang2: ['{num1}天{num2}小时', '{num1}d {num2}h'],
  ResidueTimeLang1_6: ['剩余{num1}天{num2}小时{num3}分{num4}秒', '{num1}d {num2}h {num3}m {num4}s left'],
  ResidueTimeLang2_6: ['{num1}天{num2}小时{num3}分{num4}秒', '{num1}d {num2}h {num3}m {num4}s'],
  YearsMonthDaysTime: ['{num0}年{num1}月{num2}日', '{num0}/{num1}/{num2}'],
  YearsMonthTime: ['{num1}年{num2}月', '{num1}/{num2}'],
  MonthDayTime: ['{num1}月{num2}日', '{num1}/{num2}'],
  timeRemainingOfHour: ['剩余{num}小时', '{num}h left'],
  online: ['在线', 'Online'],
  nMinuteOnline: ['{value}分钟前在线', 'Online {value}m ago'],
  nHoursOnline: ['{value}小时前在线', 'Online {value}h ago'],
  nDaysOnline: ['{value}天前在线', 'Online {value}d ago'],
  Surplus: ['剩余：', 'Remaining: '],
  DJS: ['倒计时：', 'Countdown: '],
  left: ['活动时间：', 'Event time:'],
  minute: ['分钟', 'mins'],
  gang: ['刚刚', 'Just now'],
  yesterday: ['昨天', 'Yesterday'],
  timeTextddBefore: ['{day}天前', '{day}d ago'],
  timeTextddBefore2: ['{day}小时前', '{day}h ago'],
  timeTextddBefore3: ['{day}分钟前', '{day}m ago'],
  timeTextddBefore4: ['在线', 'Online'],
  withoutTimeLimit: ['不限时', 'No Time Limit'],
  days1: ['第一天', 'Day 1'],
  days2: ['第二天', 'Day 2'],
  days3: ['第三天', 'Day 3'],
  days4: ['第四天', 'Day 4'],
  days5: ['第五天', 'Day 5'],
  days6: ['第六天', 'Day 6'],
  days7: ['第七天', 'Day 7'],
} satisfies TextPairs;

declare module '#main/lang/TextKey' {
  interface TextKeys {
    /**
     * Placeholder names differ between similar keys. `YearsMonthDaysTime` counts from `{num0}`, so
     * 2024, 5 and 6 give "2024/5/6", but in `YearsMonthTime` the year is `{num1}`.
     * `timeTextddBefore2` and `timeTextddBefore3` take hours and minutes through `{day}`: 3 gives
     * "3h ago" and "3m ago".
     */
    time: keyof typeof texts;
  }
}
