/*
 * Passes events and player properties to the analytics client, after bringing names and values
 * into a form the service accepts. `init` has to run first: `_enabled` turns true only after the
 * client has started, and it guards each use of the client afterwards. Logins and role updates are
 * handed to `TDUserPropsMgr`, which calls back into `userSet`, `userSetOnce` and `userAdd` with
 * what the profile needs.
 */
import { buildFlags, system } from '#engine/system';
import { Core } from '#main/core/Core';
import { LoginInfo } from '#main/net/LoginInfo';
import type { AnalyticsClient, Properties } from '#main/sdk/analytics/AnalyticsClient';
import { TDAnalyticsLoader } from '#main/sdk/analytics/TDAnalyticsLoader';
import { TDUserPropsMgr } from '#main/sdk/analytics/TDUserPropsMgr';
import { type RoleInfo, RoleInfoKind } from '#main/sdk/ISDK';

const LONGEST_NAME = 50;

/** The only way to the analytics client. Every call is a no-op while analytics are off. */
export class TDAnalyticsMgr {
  private static _inited = false;
  private static _enabled = false;
  private static client: AnalyticsClient;

  /** Analytics stay off without an app id and a receiver. A failed start isn't repeated. */
  static init(): void {
    if (TDAnalyticsMgr._inited) return;
    // Set before the settings are read, so a disabled or failed start also counts as the one
    // attempt.
    TDAnalyticsMgr._inited = true;
    const { game } = Core.config;
    const appId = game.thinkingDataAppId.trim();
    const url = game.thinkingDataServerUrl.trim();
    if (!game.thinkingDataEnabled || !appId || !url) return;
    try {
      TDAnalyticsMgr.client = TDAnalyticsLoader.load();
      const isLogged = buildFlags.DEV || buildFlags.EDITOR || buildFlags.PREVIEW;
      const isNative = system.isNative && game.thinkingDataEnableNative;
      TDAnalyticsMgr.client.start({ appId, url, isLogged, isNative });
    } catch (error) {
      console.warn('[TDAnalyticsMgr] init fail', error);
      return;
    }
    // Must come before the reset below, which returns at once while this is false.
    TDAnalyticsMgr._enabled = true;
    TDAnalyticsMgr.resetEventSuperProperties();
    console.log('[TDAnalyticsMgr] init ok', appId, TDAnalyticsMgr.getRuntimeTag());
  }

  /** Every later event carries the channel, by default that of the login. */
  static resetEventSuperProperties(channel = ''): void {
    if (!TDAnalyticsMgr._enabled) return;
    // Clearing first means that no earlier channel lingers when the new one is empty.
    TDAnalyticsMgr.client.clearSuperProperties();
    const channel_id = channel || TDUserPropsMgr.getChannelId();
    if (channel_id) TDAnalyticsMgr.setSuperProperties({ channel_id });
  }

  static getRuntimeTag(): string {
    return 'native-android';
  }

  static get enabled(): boolean {
    return TDAnalyticsMgr._enabled;
  }

  // The player

  static onAccountLogin(): void {
    if (!TDAnalyticsMgr._enabled || !LoginInfo.open_id) return;
    // The account is set first, so that the profile properties sent next come after it.
    TDAnalyticsMgr.client.setAccount(LoginInfo.open_id);
    TDUserPropsMgr.onAccountLogin();
  }

  static logout(): void {
    if (TDAnalyticsMgr._enabled) TDAnalyticsMgr.client.setAccount('');
  }

  static onRoleInfoUpdate(kind: RoleInfoKind, info: RoleInfo | undefined): void {
    if (!TDAnalyticsMgr._enabled || !info) return;
    // Done before the branches, since a new character can send an event, which then carries the
    // current channel.
    TDAnalyticsMgr.resetEventSuperProperties();
    if (kind === RoleInfoKind.Created) TDUserPropsMgr.onCreateRole(info.roleId, info.serverId, info.createAt);
    else if (kind === RoleInfoKind.LevelUp) TDUserPropsMgr.onLevelUp(info.roleLevel);
    else if (kind === RoleInfoKind.Loaded) TDUserPropsMgr.onEnterGame();
    else if (kind === RoleInfoKind.FirstBattle) TDUserPropsMgr.setStoryChapterTask(0);
    else TDUserPropsMgr.syncStatusFromPlayer(false);
  }

  // Reports

  static trackEvent(name: string, properties?: object): void {
    if (!TDAnalyticsMgr._enabled) return;
    TDAnalyticsMgr.client.track(
      TDAnalyticsMgr.normalizeEventName(name),
      TDAnalyticsMgr.sanitizeProperties(properties),
    );
  }

  static setSuperProperties(properties: Properties): void {
    if (!TDAnalyticsMgr._enabled) return;
    TDAnalyticsMgr.client.setSuperProperties(TDAnalyticsMgr.sanitizeProperties(properties));
  }

  static userSet(properties: Properties): void {
    if (!TDAnalyticsMgr._enabled) return;
    TDAnalyticsMgr.client.setUser(TDAnalyticsMgr.sanitizeProperties(properties));
  }

  static userSetOnce(properties: Properties): void {
    if (!TDAnalyticsMgr._enabled) return;
    TDAnalyticsMgr.client.setUserOnce(TDAnalyticsMgr.sanitizeProperties(properties));
  }

  static userAdd(properties: Properties): void {
    if (!TDAnalyticsMgr._enabled) return;
    TDAnalyticsMgr.client.addToUser(TDAnalyticsMgr.sanitizeProperties(properties));
  }

  // What the service accepts

  static normalizeEventName(name: string): string {
    // The prefix is added before the cut, so it counts towards the 50 characters. `create
    // character` becomes `create_character`, and `7days` becomes `evt_7days`.
    const plain = plainName(name);
    return (startsWithLetter(plain) ? plain : `evt_${plain}`).slice(0, LONGEST_NAME);
  }

  /** Drops absent values and bad names, and turns lists and records into JSON. */
  static sanitizeProperties(properties: object = {}): Properties {
    const sane: Properties = {};
    for (const [name, value] of Object.entries(properties)) {
      // Names that differ only in replaced characters share a key, and the later value wins: `a-b`
      // and `a b` both give `a_b`.
      const key = plainName(name).slice(0, LONGEST_NAME);
      const plain = plainValue(value);
      // Unlike an event, a property with a bad first character gets no prefix but is left out. 0,
      // false and "" are kept.
      if (startsWithLetter(key) && plain !== undefined) sane[key] = plain;
    }
    return sane;
  }

  // Nothing calls the members below

  static isSupportedRuntime(): boolean {
    return true;
  }
}

/**
 * `\W` matches everything but ASCII letters, digits and the underscore, so a Chinese name turns
 * into underscores.
 */
const plainName = (name: string): string => name.replace(/\W/g, '_');

const startsWithLetter = (name: string): boolean => /^[a-z]/i.test(name);

function plainValue(value: unknown): unknown {
  if (value === null || value === undefined) return undefined;
  // A Date is an object, so it has to be let through before the JSON step would make a string of
  // it.
  if (['string', 'number', 'boolean'].includes(typeof value) || value instanceof Date) return value;
  if (typeof value !== 'object') return String(value);
  try {
    return JSON.stringify(value);
  } catch {
    // A circular value, for one, makes `JSON.stringify` throw. Only that property is lost, not the
    // whole report.
    return undefined;
  }
}
