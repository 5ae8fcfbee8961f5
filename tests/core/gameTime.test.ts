/*
 * Pins the present moment, the remaining-time texts and the dates that GameTime reports. Before a
 * test runs, the device clock is faked, the server zone is set 8 hours ahead of UTC, the login
 * state is cleared and Chinese becomes the language. Expected moments are written in UTC, so a
 * server midnight shows up as 16:00 of the day before. GameTime and `lang` are shared objects,
 * which is why the hooks reset them.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { GameTime } from '#main/core/time/GameTime';
import { DAY, HOUR } from '#main/core/time/seconds';
import { Language, lang } from '#main/lang/Language';

/**
 * The added Z makes the text count as UTC whatever the machine's zone, and the division yields the
 * seconds that GameTime works with.
 */
const utc = (text: string) => Date.parse(`${text}Z`) / 1000;

/** The shipped texts of the keys that the clock uses. */
const texts: Record<string, [cn: string, en: string]> = {
  timeTextdd: ['{val}天', '{val}d'],
  timeTexthh: ['{val}小时', '{val}h'],
  timeTextmm: ['{val}分', '{val}m'],
  timeTextss: ['{val}秒', '{val}s'],
  RemainingTime: ['剩余{num}天', '{num}d left'],
  ResidueTimeLang: ['{num}天', '{num}d'],
  ResidueTimeLang1: ['剩余{num1}天{num2}小时', '{num1}d {num2}h left'],
  ResidueTimeLang2: ['{num1}天{num2}小时', '{num1}d {num2}h'],
  ResidueTimeLang1_6: ['剩余{num1}天{num2}小时{num3}分{num4}秒', '{num1}d {num2}h {num3}m {num4}s left'],
  Surplus: ['剩余：', 'Left: '],
  yesterday: ['昨天', 'Yesterday'],
  timeTextddBefore: ['{day}天前', '{day}d ago'],
};

function speak(code: 'cn' | 'en'): void {
  lang.translate = Object.fromEntries(Object.entries(texts).map(([key, [cn, en]]) => [key, { cn, en }]));
  Object.assign(lang, { currentLanguage: code });
}

beforeEach(() => {
  // 06:13:20 on 15 November in the server's zone.
  vi.useFakeTimers({ now: utc('2023-11-14T22:13:20') * 1000 });
  // With `isInited` false the clock falls back to the device time, so a login from one test must
  // not survive into the next.
  Object.assign(GameTime, { timeZone: 8, isInited: false, loginTime: 0, lastHbServerTime: 0 });
  speak('cn');
});

afterEach(() => {
  vi.useRealTimers();
  Object.assign(lang, { currentLanguage: new Language().currentLanguage, translate: undefined });
});

describe('the present moment', () => {
  it("is the device's until a login tells, and the latest heartbeat's from then on", () => {
    const start = utc('2023-11-14T22:13:20');
    expect(GameTime.Now).toBe(start);
    GameTime.Init(1000);
    // The 900 ms are dropped: 1000 plus 10.9 s reads 1010.
    vi.advanceTimersByTime(10_900);
    expect(GameTime.Now).toBe(1010);
    GameTime.OnSyncHeartBeat(5000);
    vi.advanceTimersByTime(10_000);
    expect(GameTime.Now).toBe(5010);
    // A login after a heartbeat changes nothing, or the clock would read 9000.
    GameTime.Init(9000);
    expect(GameTime.Now).toBe(5010);
  });

  it("has the server's day", () => {
    // 06:13:20 on the 15th belongs to a day that began at 16:00 UTC on the 14th; in zone 0 the
    // same moment is 22:13:20 on the 14th.
    expect(GameTime.TodayZeroSec).toBe(utc('2023-11-14T16:00:00'));
    expect([GameTime.UTCHours, GameTime.GetTodayDate()]).toEqual([6, '11/15']);
    GameTime.InitTimeZone(0);
    expect([GameTime.TodayZeroSec, GameTime.UTCHours]).toEqual([utc('2023-11-14T00:00:00'), 22]);
    GameTime.InitTimeZone(undefined);
    expect(GameTime.timeZone).toBe(0);
  });

  // The server's Monday starts at 16:00 UTC on Sunday. One second earlier it is still the coming
  // one, and at its very start the answer is already a week later.
  it.each([
    ['2023-11-14T22:13:20', '2023-11-19T16:00:00'],
    ['2023-11-19T15:59:59', '2023-11-19T16:00:00'],
    ['2023-11-19T16:00:00', '2023-11-26T16:00:00'],
  ])('at %s has the next Monday begin at %s', (now, monday) => {
    vi.setSystemTime(utc(now) * 1000);
    expect(GameTime.getNextMondayTimestamp()).toBe(utc(monday));
  });

  it.each([
    ['2023-12-20T05:00:00', '2023-12-31T16:00:00'],
    ['2024-01-31T15:59:59', '2024-01-31T16:00:00'],
    ['2024-01-31T16:00:00', '2024-02-29T16:00:00'],
  ])('at %s has the next month begin at %s', (now, month) => {
    vi.setSystemTime(utc(now) * 1000);
    expect(GameTime.getNextMonthTimestamp()).toBe(utc(month));
  });
});

describe('remaining times', () => {
  type Text = (seconds: number, flag?: boolean) => string;
  // Picks the keys of GameTime whose members can be called as a `Text`, so a misspelt method name
  // in the table is a type error.
  type Name = {
    [K in keyof typeof GameTime]: (typeof GameTime)[K] extends Text ? K : never;
  }[keyof typeof GameTime];
  // Rounding differs by method. For 1 day and 23.5 hours GetResidueTime2 rounds the hours up to 24
  // without carrying them into the days, while GetResidueTime4 cuts them to 23; GetResidueTime1
  // makes 3 days of 2 days and a second. GetResidueTimeOfHMS stops at 99:00:00 unless its flag is
  // false.
  const cases: [Name, number, boolean | undefined, string, string][] = [
    ['GetResidueTime', 0, undefined, '', ''],
    ['GetResidueTime', 125, undefined, '2分5秒', '2m5s'],
    ['GetResidueTime', 120, undefined, '2分', '2m'],
    ['GetResidueTime', 125, false, '0小时2分', '0h2m'],
    ['GetResidueTime', HOUR + 125, undefined, '1小时2分', '1h2m'],
    ['GetResidueTime', DAY + HOUR + 61, undefined, '1天1小时', '1d1h'],
    ['GetResidueTime1', 2 * DAY, undefined, '2天', '2d'],
    ['GetResidueTime1', 2 * DAY + 1, true, '剩余3天', '3d left'],
    ['GetResidueTime1', HOUR + 5, undefined, '01:00:05', '01:00:05'],
    ['GetResidueTime2', DAY + 23.5 * HOUR, undefined, '剩余1天24小时', '1d 24h left'],
    ['GetResidueTime2', DAY + 2 * HOUR, true, '1天2小时', '1d 2h'],
    ['GetResidueTime2', 59, undefined, '剩余：00:00:59', 'Left: 00:00:59'],
    ['GetResidueTime2', 59, true, '00:00:59', '00:00:59'],
    ['GetResidueTime4', DAY + 23.5 * HOUR, undefined, '剩余1天23小时', '1d 23h left'],
    ['GetResidueTime6', DAY + HOUR + 61, undefined, '剩余1天1小时1分1秒', '1d 1h 1m 1s left'],
    ['GetResidueTimeOfHMS', 3599, undefined, '59:59', '59:59'],
    ['GetResidueTimeOfHMS', 120 * HOUR, undefined, '99:00:00', '99:00:00'],
    ['GetResidueTimeOfHMS', 120 * HOUR, false, '120:00:00', '120:00:00'],
    ['GetResidueTimeFillOfHMS', 59, undefined, '00:00:59', '00:00:59'],
    ['SecToHMSNoDay', DAY + HOUR + 61, undefined, '25:01:01', '25:01:01'],
  ];

  it.each(cases)('%s of %i s (%s) read %s and %s', (name, seconds, flag, chinese, english) => {
    // The method is called without its class, so it cannot reach its state through `this`.
    const text: Text = GameTime[name];
    expect(text(seconds, flag)).toBe(chinese);
    speak('en');
    expect(text(seconds, flag)).toBe(english);
  });
});

describe('dates', () => {
  it("show the server's clock", () => {
    const time = utc('2024-03-04T23:08:09');
    expect([
      GameTime.getServerTime(time),
      GameTime.SecToYMDHHMMSS(time, 10),
      GameTime.getMDHHMMSS(time),
      GameTime.GetReignLeadTime(time),
      GameTime.SecToYMDHHMMSS(null),
    ]).toEqual(['2024/03/05 07:08:09', '2024/03/05', '03/05 07:08:09', '03/05 07:08', '------']);
  });

  it.each(['getServerTime', 'GetVassalTime', 'GetChatTime', 'GetTimeYearsMonthDay', 'getMDHHMM'] as const)(
    '%s takes a numeric text',
    (format) => {
      const time = utc('2023-11-14T16:00:00');
      expect(GameTime[format](String(time))).toBe(GameTime[format](time));
    },
  );

  // Calendar days count, not spans of 24 hours: 15:59:50 UTC is ten seconds before the server's
  // midnight, so it is yesterday although little more than six hours have passed.
  it.each([
    ['2023-11-14T16:00:00', '00:00'],
    ['2023-11-14T15:59:50', '昨天'],
    ['2023-11-13T15:59:59', '2天前'],
    ['2023-11-12T04:00:00', '3天前'],
  ])('of the past: %s is %s', (time, text) => {
    expect(GameTime.GetVassalTime(utc(time))).toBe(text);
  });

  it.each([
    ['yyyy/MM/dd hh:mm:ss', '2024/03/05 07:08:09'],
    ['yy-M-d h', '24-3-5 7'],
    ['q S ss', '1 5 09'],
  ])('follow the pattern %s', (pattern, text) => {
    // The month counts from 0, so 2 is March and `q` gives quarter 1; the final 5 is the
    // milliseconds, which a single `S` leaves unfilled.
    expect(GameTime.Format(new Date(2024, 2, 5, 7, 8, 9, 5), pattern)).toBe(text);
  });
});
