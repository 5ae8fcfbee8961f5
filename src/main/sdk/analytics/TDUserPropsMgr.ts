/*
 * Turns logins, level-ups, payments, videos and guide steps into updates of the player's analytics
 * profile. `TDAnalyticsMgr` and `TDTrackMgr` call in here, and the updates go back out through
 * `TDAnalyticsMgr`, which drops undefined values; optional properties can therefore be passed as
 * undefined. Most handlers send their own change and then refresh related values from the player's
 * record. Counters and "already done" marks live in `Core.storage` and are written even while
 * analytics are off, so they have to be updated before the code that reads them back.
 */
import { system } from '#engine/system';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { DAY } from '#main/core/time/seconds';
import { LoginInfo } from '#main/net/LoginInfo';
import { player } from '#main/player/player';
import type { Properties } from '#main/sdk/analytics/AnalyticsClient';
import { TDAnalyticsMgr } from '#main/sdk/analytics/TDAnalyticsMgr';
import { TDTrackMgr } from '#main/sdk/analytics/TDTrackMgr';
import { type SystemInfo, wechat } from '#main/sdk/wechat/runtime';

/** The special month card and the month card. */
export type Card = 'copper1' | 'copper2';

/** The least amount of each tier, the highest first. */
const payTiers = [
  [1000, '大氪'],
  [100, '中氪'],
  [Number.MIN_VALUE, '小额'],
] as const;
/**
 * `calcAdTier` takes the first row that fits, so the order matters: 12 videos skip the row of 50
 * and match that of 10.
 */
const adTiers = [
  [50, '高活跃'],
  [10, '中活跃'],
] as const;

const INSTALL_TIME = 'td_install_time';
/**
 * What this device has seen paid, in yuan. It stands in for the record's total while that is 0.
 */
const TOTAL_PAY = 'td_total_pay_cache';

/** Keeps the analytics service's profile of the player up to date. Its counters are in storage. */
export class TDUserPropsMgr {
  // The player's progress

  static onAccountLogin(): void {
    const channel = TDUserPropsMgr.getChannelId();
    const now = TDUserPropsMgr.toTimeString();
    TDAnalyticsMgr.userSetOnce({
      first_channel: channel,
      install_time: TDUserPropsMgr.ensureInstallTime(),
      device_model: TDUserPropsMgr.getDeviceModel(),
      os_type: TDUserPropsMgr.getOsType(),
      os_version: TDUserPropsMgr.getOsVersion(),
      first_campaign: TDUserPropsMgr.getQueryValue('campaign_id') || undefined,
      first_creative: TDUserPropsMgr.getQueryValue('creative_id') || undefined,
      register_time: LoginInfo.isFirst ? now : undefined,
    });
    TDAnalyticsMgr.userSet({ online: 1, last_login: now, current_channel: channel });
    // Reached at each login, but it adds a day only for the first one of a calendar day.
    TDUserPropsMgr.tryAddLoginDay();
    TDAnalyticsMgr.resetEventSuperProperties(channel);
  }

  /** @param createdAt in milliseconds */
  static onCreateRole(roleId: number | string, serverId: number | string, createdAt: number): void {
    TDTrackMgr.onCreateCharacter(roleId);
    // Sent ahead of the sync below, which sets the same three properties once more from the login
    // and the record.
    TDAnalyticsMgr.userSetOnce({
      uid: Number(roleId) || 0,
      server: String(serverId),
      newid_time: TDUserPropsMgr.toTimeString(createdAt),
    });
    TDUserPropsMgr.syncStatusFromPlayer(true);
  }

  static onEnterGame(): void {
    TDUserPropsMgr.syncStatusFromPlayer(true);
    TDAnalyticsMgr.userSet({ online: 1 });
  }

  static onLevelUp(level: number, before = level - 1): void {
    TDAnalyticsMgr.userSet({ current_level: level });
    // Without `before`, a level-up counts as one level. From 5 to 8 it adds 3, and a level that
    // didn't rise adds nothing.
    if (level > before) TDAnalyticsMgr.userAdd({ total_level_up: level - before });
    TDUserPropsMgr.syncStatusFromPlayer(false);
  }

  static onOffline(seconds: number): void {
    // `TDTrackMgr` passes 0 when the stay was already ended, for example at a logout after the
    // game was hidden, so no time is added twice.
    if (seconds > 0) TDAnalyticsMgr.userAdd({ total_online_time: Math.floor(seconds) });
    TDAnalyticsMgr.userSet({ online: 0 });
  }

  static onAdShow(): void {
    TDAnalyticsMgr.userAdd({ total_ad_times: 1 });
    TDUserPropsMgr.syncAdTier();
  }

  static onAdComplete(): void {
    TDAnalyticsMgr.userAdd({ total_ad_complete: 1 });
    TDUserPropsMgr.syncAdTier();
  }

  static onCurrencyCost(currency: 'diamond' | 'gold', amount: number): void {
    if (amount) TDAnalyticsMgr.userAdd({ [`total_${currency}_cost`]: Math.abs(amount) });
  }

  /** @param amount in yuan; 0 if unknown */
  static onPaySuccess(amount: number, card?: Card, countsTotals = true): void {
    // With an unknown amount `total_pay` is dropped, and only the number of payments goes up.
    if (countsTotals)
      TDAnalyticsMgr.userAdd({ total_pay: amount > 0 ? amount : undefined, total_pay_times: 1 });
    // Stored before the tier is worked out, so the tier includes this payment when the record has
    // no total: 80 stored and 30 paid give 110, which is in the tier from 100.
    if (amount > 0) addToStored(TOTAL_PAY, amount);
    const now = TDUserPropsMgr.toTimeString();
    const paid: Properties = {
      last_pay_date: now,
      is_pay: true,
      pay_tier: TDUserPropsMgr.calcPayTier(totalRecharge() || Core.storage.getNumber(TOTAL_PAY) || amount),
    };
    // The mark is stored, so the date and level of the first payment are set once and later
    // payments leave them alone.
    if (!Core.storage.get('td_first_pay_done')) {
      Object.assign(paid, { first_pay_date: now, first_pay_lv: player().level.value || 1 });
      Core.storage.set('td_first_pay_done', '1');
    }
    // The count has to be stored before `syncMonthCardState` runs below, since that reads it again
    // and sends it under the same name.
    if (card) paid[`${card}_card_times`] = addToStored(`td_${card}_card_times`, 1);
    TDAnalyticsMgr.userSet(paid);
    TDUserPropsMgr.syncMonthCardState();
  }

  // The guide that is showing

  /** @param taskId the guide's id, or 0 for none */
  static setStoryChapterTask(taskId: number | string): void {
    const story_chapter_task = Number(taskId) || 0;
    // Showing the same guide again sends nothing.
    if (story_chapter_task === TDUserPropsMgr.getStoryChapterTask()) return;
    Core.storage.set(TDUserPropsMgr.storyTaskStorageKey(), story_chapter_task);
    TDAnalyticsMgr.userSet({ story_chapter_task });
  }

  static getStoryChapterTask(): number {
    return Core.storage.getNumber(TDUserPropsMgr.storyTaskStorageKey());
  }

  static storyTaskStorageKey(): string {
    // The key holds the character's id, so characters on one device keep separate guides.
    return `td_story_chapter_task_${LoginInfo.roleId || player().id || 0}`;
  }

  // The player's record

  /** @param withOnce also sets what never changes about the character */
  static syncStatusFromPlayer(withOnce: boolean): void {
    const { hGlobal, name, level, create } = player();
    // Before the player's record is there, nothing is sent, not even the set-once values.
    if (!hGlobal) return;
    const current_channel = TDUserPropsMgr.getChannelId();
    const recharged = totalRecharge();
    const status: Properties = {
      username: name.value,
      current_level: level.value || 1,
      story_chapter_stay: hGlobal.max_level || hGlobal.fightLevel || 0,
      story_chapter_task: TDUserPropsMgr.getStoryChapterTask(),
      current_channel,
      last_login: TDUserPropsMgr.toTimeString(),
      is_pay: recharged > 0,
      pay_tier: TDUserPropsMgr.calcPayTier(recharged || Core.storage.getNumber(TOTAL_PAY)),
      ad_tier: TDUserPropsMgr.calcAdTier(hGlobal.watchAdCount),
    };
    // Adds the card properties to `status` itself, so they go out in the same update.
    TDUserPropsMgr.fillMonthCardProps(status);
    if (withOnce) {
      // `create` is in seconds, while `toTimeString` takes milliseconds.
      TDAnalyticsMgr.userSetOnce({
        uid: Number(LoginInfo.roleId) || 0,
        server: String(LoginInfo.server?.id ?? ''),
        newid_time: TDUserPropsMgr.toTimeString(create * 1000),
      });
      TDAnalyticsMgr.resetEventSuperProperties(current_channel);
    }
    TDAnalyticsMgr.userSet(status);
  }

  static syncMonthCardState(): void {
    const cards: Properties = {};
    TDUserPropsMgr.fillMonthCardProps(cards);
    TDAnalyticsMgr.userSet(cards);
  }

  /** The record doesn't count the current video yet. */
  static syncAdTier(): void {
    // With 9 videos in the record, the current one makes 10 and lifts the player into the middle
    // tier. A missing record counts as 0.
    const watched = player().hGlobal?.watchAdCount ?? 0;
    TDAnalyticsMgr.userSet({ ad_tier: TDUserPropsMgr.calcAdTier(watched + 1) });
  }

  static fillMonthCardProps(properties: Properties): void {
    const { monthcard_special = 0, monthcard = 0 } = player().hGlobal ?? {};
    const ends = { copper1: monthcard_special, copper2: monthcard };
    for (const [card, end] of Object.entries(ends)) {
      properties[`${card}_card_state`] = TDUserPropsMgr.calcCardState(end);
      // If this device has counted no purchase but the record has an end time, the player had the
      // card at least once, so 1 is reported.
      properties[`${card}_card_times`] = Core.storage.getNumber(`td_${card}_card_times`) || (end ? 1 : 0);
    }
  }

  /** Returns the days left, or minus the days since the card ended; 0 if there was none. */
  static calcCardState(end: number): number {
    if (!end) return 0;
    const left = end - GameTime.Now;
    // Part days are rounded up, and the minimum of 1 keeps 0 free for "never had one". With 2.5
    // days left the result is 3; a card that ended six hours ago, or just now, gives -1.
    const days = Math.max(1, Math.ceil(Math.abs(left) / DAY));
    return left > 0 ? days : -days;
  }

  static calcPayTier(yuan: number): string {
    // `Number.MIN_VALUE` is the smallest positive number, so any payment reaches the lowest tier,
    // while 0 matches no row and gets the fallback. 99 is still in the lowest tier, 100 in the
    // middle one.
    return payTiers.find(([least]) => yuan >= least)?.[1] ?? '0元';
  }

  static calcAdTier(count: number): string {
    return adTiers.find(([least]) => count >= least)?.[1] ?? '低活跃';
  }

  // The device and its channel

  static tryAddLoginDay(): void {
    const today = TDUserPropsMgr.toDayKey(Date.now());
    if (Core.storage.get('td_last_login_day') === today) return;
    Core.storage.set('td_last_login_day', today);
    TDAnalyticsMgr.userAdd({ total_login_days: 1 });
  }

  /** The time of the first login on this device. */
  static ensureInstallTime(): string {
    if (!Core.storage.get(INSTALL_TIME)) Core.storage.set(INSTALL_TIME, TDUserPropsMgr.toTimeString());
    return Core.storage.get(INSTALL_TIME);
  }

  static getChannelId(): string {
    const { cpschannel, channelcode } = LoginInfo.loginInfo;
    return String(cpschannel || channelcode || '');
  }

  /** Returns a parameter of the link or ad that opened the mini game, or "". */
  static getQueryValue(name: string): string {
    try {
      // The enter options are asked only if the launch options are missing altogether, not if they
      // merely lack this parameter.
      const options = wechat().getLaunchOptionsSync?.() ?? wechat().getEnterOptionsSync?.();
      return options?.query?.[name] ?? '';
    } catch {
      return '';
    }
  }

  static getOsType(): string {
    return system.os === 'ios' ? 'iOS' : 'Android';
  }

  static getOsVersion(): string {
    const info = wechatSystem();
    return info ? info.system || info.version || '' : system.osVersion;
  }

  static getDeviceModel(): string {
    const info = wechatSystem();
    return info ? info.model || info.brand || '' : system.platform;
  }

  /** @param time in milliseconds, by default now; a string is already formatted */
  static toTimeString(time?: number | string): string {
    // An empty string, 0 and anything that isn't a number fall through to the current time. The
    // result is in UTC.
    if (typeof time === 'string' && time) return time;
    return new Date(Number(time) || Date.now()).toISOString();
  }

  static toDayKey(ms: number): string {
    const date = new Date(ms);
    // The day follows the device's time zone. Nothing is padded with zeros, as the keys are only
    // compared for equality.
    return [date.getFullYear(), date.getMonth() + 1, date.getDate()].join('-');
  }
}

/** Returns undefined outside the mini game. */
function wechatSystem(): SystemInfo | undefined {
  const runtime = wechat();
  if (!runtime.getSystemInfoSync) return undefined;
  try {
    return runtime.getSystemInfoSync();
  } catch {
    // Not undefined, which would make the callers use the engine's values: inside the mini game a
    // failed query gives an empty version and model.
    return {};
  }
}

/** The total of the player's payments that the record knows, in yuan. */
function totalRecharge(): number {
  const { recharge, hGlobal } = player();
  return recharge.value || hGlobal?.recharge_gift_total || 0;
}

function addToStored(key: string, amount: number): number {
  const total = Core.storage.getNumber(key) + amount;
  Core.storage.set(key, total);
  return total;
}
