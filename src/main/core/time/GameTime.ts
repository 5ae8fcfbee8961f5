import { DAY, HOUR, MINUTE } from '#main/core/time/seconds';
import { StringUtil } from '#main/core/util/StringUtil';
import { StringUtils } from '#main/core/util/StringUtils';
import { lang } from '#main/lang/Language';

type Seconds = number | null | undefined;

/** Unix seconds. Some records and tables store them as strings. */
type Moment = number | string;

interface TimeMap {
  /** Days, hours, minutes, seconds. */
  v0: number;
  v1: number;
  v2: number;
  v3: number;
}

/**
 * The server clock in whole seconds, plus duration and date formatting. Dates are shown in the server's time
 * zone. Durations are non-negative whole seconds.
 */
export class GameTime {
  static loginServerTime: number;
  static loginTime: number;
  static lastHbServerTime: number;
  static lastHBLocalTime: number;
  static isInited = false;
  /** Whole hours east of UTC. */
  static timeZone = 8;

  static readonly timeformat = '{v0}{v1}{v2}{v3}';
  static readonly timeformatKeyMap = ['timeTextdd', 'timeTexthh', 'timeTextmm', 'timeTextss'] as const;
  static readonly d_div = DAY;
  static readonly h_div = HOUR;
  static readonly m_div = MINUTE;

  // Clock

  static Init(serverTime: number): void {
    GameTime.loginServerTime = serverTime;
    GameTime.loginTime = localSeconds();
    GameTime.isInited = true;
  }

  static OnSyncHeartBeat(serverTime: number): void {
    GameTime.lastHbServerTime = serverTime;
    GameTime.lastHBLocalTime = localSeconds();
  }

  /** Keeps the current time zone if the response has none. */
  static InitTimeZone(hours: number | null | undefined): void {
    if (typeof hours === 'number') GameTime.timeZone = hours;
  }

  /** Server time based on the latest heartbeat, falling back to the login time, then to the device clock. */
  static get Now(): number {
    const local = localSeconds();
    if (GameTime.lastHbServerTime) return GameTime.lastHbServerTime + local - GameTime.lastHBLocalTime;
    if (GameTime.isInited) return GameTime.loginServerTime + local - GameTime.loginTime;
    return local;
  }

  /** The current hour in the server's time zone. */
  static get UTCHours(): number {
    return serverDate(GameTime.Now).getUTCHours();
  }

  /** Start of the current server day. */
  static get TodayZeroSec(): number {
    const now = GameTime.Now;
    return now - ((now + HOUR * GameTime.timeZone) % DAY);
  }

  static GetTodayDate(): string {
    return serverText(GameTime.Now).slice(5, 10);
  }

  /** On a Monday, returns the following Monday. */
  static getNextMondayTimestamp(): number {
    const weekday = serverDate(GameTime.Now).getUTCDay() || 7;
    return GameTime.TodayZeroSec + DAY * (8 - weekday);
  }

  /** The start of the next month. */
  static getNextMonthTimestamp(): number {
    const today = serverDate(GameTime.Now);
    return Date.UTC(today.getUTCFullYear(), today.getUTCMonth() + 1) / 1000 - HOUR * GameTime.timeZone;
  }

  // Remaining times

  static GetTimeMap(seconds: number): TimeMap {
    return {
      v0: Math.floor(seconds / DAY),
      v1: Math.floor((seconds % DAY) / HOUR),
      v2: Math.floor((seconds % HOUR) / MINUTE),
      v3: seconds % MINUTE,
    };
  }

  /** Days rounded up, or hh:mm:ss when under a day remains. */
  static GetResidueTime1(seconds: Seconds, remaining = false): string {
    if (isAbsent(seconds)) return '';
    if (seconds < DAY) return clock(seconds);
    return lang.format(remaining ? 'RemainingTime' : 'ResidueTimeLang', { num: Math.ceil(seconds / DAY) });
  }

  /**
   * Days, and hours rounded up to 24 at most, or hh:mm:ss when under a day remains. `bare` omits the word
   * "remaining".
   */
  static GetResidueTime2(seconds: Seconds, bare = false): string {
    return daysAndHours(seconds, bare, Math.ceil);
  }

  /** Days and hours rounded down. */
  static GetResidueTime4(seconds: Seconds, bare = false): string {
    return daysAndHours(seconds, bare, Math.floor);
  }

  /**
   * Formats as hh:mm:ss with days folded into the hours (capped at 99 if `cap`), or as mm:ss under an hour.
   */
  static GetResidueTimeOfHMS(seconds: Seconds, cap = true): string {
    if (isAbsent(seconds)) return '';
    const hours = Math.floor(seconds / HOUR);
    if (!hours) return clock(seconds).slice(3);
    return `${cap ? two(Math.min(hours, 99)) : hours}${clock(seconds).slice(2)}`;
  }

  static GetResidueTimeFillOfHMS(seconds: Seconds, cap = true): string {
    const text = GameTime.GetResidueTimeOfHMS(seconds, cap);
    return text.length === 5 ? `00:${text}` : text;
  }

  static SecToHMSNoDay(seconds: Seconds): string {
    return isAbsent(seconds) ? '------' : Math.floor(seconds / HOUR) + clock(seconds).slice(2);
  }

  // Dates

  /** "yyyy/MM/dd hh:mm:ss" */
  static getServerTime(time: Moment | null | undefined): string {
    return isAbsent(time) ? '' : serverText(time);
  }

  /** "MM/dd hh:mm:ss" */
  static getMDHHMMSS(time: Moment | null | undefined): string {
    return GameTime.getServerTime(time).slice(5);
  }

  /** "MM/dd hh:mm" */
  static GetReignLeadTime(time: Moment | null | undefined, length = 11): string {
    return GameTime.getServerTime(time).slice(5, 5 + length);
  }

  /** Returns hh:mm for today, "yesterday", or the number of days ago. */
  static GetVassalTime(time: Moment | null | undefined): string {
    if (isAbsent(time)) return '';
    const yesterday = GameTime.TodayZeroSec - DAY;
    if (Number(time) >= yesterday) return recent(time, 5);
    return lang.format('timeTextddBefore', { day: Math.floor((yesterday - Number(time)) / DAY) + 2 });
  }

  /** A date whose local fields show the server's clock. */
  static createLocalData(time: Moment | null | undefined): Date {
    const date = serverDate(time ?? GameTime.Now);
    return new Date(date.getTime() + date.getTimezoneOffset() * 60000);
  }

  /** Uses the pattern syntax of `StringUtil.format`. */
  static Format(date: Date | null | undefined, pattern: string): string {
    return date ? StringUtil.format(date, pattern) : '';
  }

  // Formats not currently used by any screen

  static SecToMinuteSec(seconds: Seconds): string {
    return isAbsent(seconds) ? '------' : `${two(Math.floor(seconds / MINUTE))}:${two(seconds % MINUTE)}`;
  }

  // Nothing calls the members below

  static get IsInited(): boolean {
    return !!GameTime.loginTime;
  }

  static get RawTimeZone(): number {
    return GameTime.timeZone;
  }

  /** The two largest units, such as "1天1小时". */
  static GetResidueTime(seconds: Seconds, short = true): string {
    if (!seconds) return '';
    const { v0: days, v1: hours, v2: minutes, v3: rest } = GameTime.GetTimeMap(seconds);
    if (days) return unit(0, days) + (hours ? lang.space + unit(1, hours) : '');
    if (!hours && short) return unit(2, minutes) + (rest ? unit(3, rest) : '');
    return unit(1, hours) + (minutes ? unit(2, minutes) : '');
  }

  static SecToYMDHHMMSS(time: Moment | null | undefined, length = 19, start = 0): string {
    return isAbsent(time) ? '------' : serverText(time).slice(start, start + length);
  }

  static get TimeZone(): string {
    return `GMT${GameTime.timeZone > 0 ? '+' : ''}${GameTime.timeZone}`;
  }

  static get NowDateTimeZone(): Date {
    return GameTime.createLocalData(GameTime.Now);
  }

  static SecToHHMMSS(seconds: unknown): string {
    return typeof seconds === 'number' ? clock(seconds) : '------';
  }

  static SecToDay(seconds: number): number {
    return Math.floor(seconds / DAY);
  }

  static GetNowTimeString(): string {
    return new Date().toLocaleTimeString('en-US', { hour: '2-digit', minute: '2-digit' });
  }

  static GetTimeDay(time: Moment): string {
    return new Date(Number(time) * 1000).toLocaleDateString('en-US', { weekday: 'long' });
  }

  static GetTimeYearsMonthDay(time: Moment): string {
    const [num0, num1, num2] = serverFields(time).map(Number);
    return lang.format('YearsMonthDaysTime', { num0, num1, num2 });
  }

  static GetTimeMonthDay(time: Moment): string {
    const [, num1, num2] = serverFields(time);
    return lang.format('MonthDayTime', { num1, num2 });
  }

  static GetTimeYearsMonth(time: Moment): string {
    const [num1, num2] = serverFields(time);
    return lang.format('YearsMonthTime', { num1, num2 });
  }

  static GetFormatTimeShort(seconds: number): string {
    return joinUnits(
      Object.values(GameTime.GetTimeMap(seconds)).map((value, i) => (value ? unit(i, value) : '')),
    );
  }

  /** Formats `count` units, starting from the largest non-zero one. */
  static GetFormatTime(seconds: number, count = 4): string {
    const values: number[] = Object.values(GameTime.GetTimeMap(seconds));
    const first = values.findIndex((value) => value > 0);
    if (first < 0) return '';
    return joinUnits(values.map((value, i) => (i >= first && i < first + count ? unit(i, value) : '')));
  }

  static GetOnlineTime(time: Moment | null | undefined): string {
    if (isAbsent(time)) return '';
    if (Number(time) === 0) return lang.format('online');
    const since = GameTime.Now - Number(time);
    if (since < HOUR) return lang.format('nMinuteOnline', { value: Math.floor(since / MINUTE) });
    if (since < DAY) return lang.format('nHoursOnline', { value: Math.floor(since / HOUR) });
    return lang.format('nDaysOnline', { value: Math.floor(since / DAY) });
  }

  static GetTimeInterval(time: Moment): number {
    return Math.abs(Math.floor(GameTime.Now / DAY) - Math.floor(Number(time) / DAY));
  }

  static GetResidueTime3(seconds: number): string {
    return lang.format('timeRemainingOfHour', { num: Math.floor(seconds / HOUR) });
  }

  static GetChatTime(time: Moment): string {
    return Number(time) >= GameTime.TodayZeroSec - DAY ? recent(time, 5) : serverText(time).slice(5, 10);
  }

  static GetArenaMsgTime(time: Moment): string {
    return Number(time) >= GameTime.TodayZeroSec - DAY ? recent(time, 8) : serverText(time).slice(0, 11);
  }

  static GetTodayLastTime(): number {
    return Math.ceil(GameTime.Now / DAY) * DAY + new Date().getTimezoneOffset() * 60;
  }

  static getMDHHMM(time: Moment): string {
    return serverText(time).slice(5, 16);
  }

  static getMMSS(time: Moment): string {
    return serverText(time).slice(14);
  }

  /** The time left, in all units. */
  static GetResidueTime6(seconds: Seconds, bare = false): string {
    if (isAbsent(seconds)) return '';
    const { v0, v1, v2, v3 } = GameTime.GetTimeMap(seconds);
    if (!v0) return lastDay(seconds, bare);
    return lang.format(bare ? 'ResidueTimeLang2_6' : 'ResidueTimeLang1_6', {
      num1: v0,
      num2: v1,
      num3: v2,
      num4: v3,
    });
  }
}

function isAbsent(value: unknown): value is null | undefined {
  return value === null || value === undefined;
}

function localSeconds(): number {
  return Math.floor(Date.now() / 1000);
}

/** A date whose UTC fields show the server's clock. */
function serverDate(time: Moment): Date {
  return new Date((Number(time) + HOUR * GameTime.timeZone) * 1000);
}

/** Returns "" for an invalid time. */
function serverText(time: Moment): string {
  const date = serverDate(time);
  if (Number.isNaN(date.getTime())) return '';
  return date.toISOString().slice(0, 19).replaceAll('-', '/').replace('T', ' ');
}

/** Year, month and day. */
function serverFields(time: Moment): string[] {
  return serverText(time).slice(0, 10).split('/');
}

function two(value: number): string {
  return String(value).padStart(2, '0');
}

/** hh:mm:ss within the day. */
function clock(seconds: number): string {
  const { v1, v2, v3 } = GameTime.GetTimeMap(seconds);
  return [v1, v2, v3].map(two).join(':');
}

function unit(index: number, value: number): string {
  return lang.format(GameTime.timeformatKeyMap[index], value);
}

function joinUnits([v0, v1, v2, v3]: string[]): string {
  return StringUtils.formatKey(GameTime.timeformat, { v0, v1, v2, v3 });
}

function daysAndHours(seconds: Seconds, bare: boolean, round: (hours: number) => number): string {
  if (isAbsent(seconds)) return '';
  if (seconds < DAY) return lastDay(seconds, bare);
  const num1 = Math.floor(seconds / DAY);
  const num2 = round((seconds % DAY) / HOUR);
  return lang.format(bare ? 'ResidueTimeLang2' : 'ResidueTimeLang1', { num1, num2 });
}

function lastDay(seconds: number, bare: boolean): string {
  return (bare ? '' : lang.format('Surplus')) + clock(seconds);
}

/** Returns the time of day if `time` is today, otherwise "yesterday". */
function recent(time: Moment, length: number): string {
  return Number(time) >= GameTime.TodayZeroSec
    ? serverText(time).slice(11, 11 + length)
    : lang.format('yesterday');
}
