/*
 * Holds the older template's settings as static fields and derives version numbers, addresses and
 * opening times from them. The getters read `systemconfig` and `hot_config` on each access, so a
 * newly assigned config takes effect at once. Until these are set, each getter and time method
 * falls back to a default instead of throwing.
 */
import { system } from '#engine/system';

interface Release {
  version: string;
  CDN_URL?: string;
}

/** What an older server announces about the next update. Times are in Unix seconds. */
interface HotRelease extends Release {
  baseVersion?: number;
  preloadTime?: number;
  openServerTime?: number;
}

const UNRELEASED = '10188.135.10187';

/** The older template's build and release settings. */
export class GlobalConfig {
  static IsInEditor = false;
  static readonly plat: Readonly<Record<string, string>> = { debug: 'debug', huawei: 'huawei' };
  static plaform = 'Debug';
  static platform = 'debug';

  static openOpenComic = true;
  static openHotUpdate = false;
  static useDollars = false;
  static useSDK = true;
  static useServerConfig?: boolean;
  static IsGachaEventOpen?: boolean;
  static IsHybird = false;
  static _IsNativeApp = false;

  static SERVER_URL = '';
  static systemconfig?: Release;
  static hot_config?: HotRelease;
  static version?: string;
  static hotUrl?: string;
  static ddreportUid = '';

  static HttpResCache: Record<string, unknown> = {};
  static NeedLoadRes: string[] = [];
  static NeedLoadSize = 0;

  /**
   * Stays false even on a native system until `_IsNativeApp` is set.
   */
  static get IsNativeApp(): boolean {
    return system.isNative && GlobalConfig._IsNativeApp;
  }

  static get BaseVersion(): string | 0 {
    return GlobalConfig.systemconfig?.version ?? 0;
  }

  /**
   * With system version "1.2.0" and a hot config of version "7" without `baseVersion`, this gives
   * "1.2.0.0.7". Without a hot config it gives "1.2.0".
   */
  static get Version(): string {
    const { systemconfig, hot_config } = GlobalConfig;
    if (!systemconfig) return UNRELEASED;
    if (!hot_config) return systemconfig.version;
    return [systemconfig.version, hot_config.baseVersion ?? 0, hot_config.version].join('.');
  }

  /**
   * The hot config's address wins. Only a missing one falls through, so an empty string there is
   * kept.
   */
  static get CDN_URL(): string {
    return GlobalConfig.hot_config?.CDN_URL ?? GlobalConfig.systemconfig?.CDN_URL ?? '';
  }

  static GetCompressConfigUrl(version: string): string {
    return `${GlobalConfig.SERVER_URL}/config/${version}.zip`;
  }

  static GetUpdateConfigUrl(): string {
    return `${GlobalConfig.SERVER_URL}/config/update`;
  }

  /** Whether the client can already be downloaded, while its server is still closed. */
  static IsInPreRegister(): boolean {
    const now = Date.now() / 1000;
    return now >= GlobalConfig.GetOpenPreloadTime() && now < GlobalConfig.GetOpenServerTime();
  }

  static GetOpenPreloadTime(): number {
    return GlobalConfig.hot_config?.preloadTime ?? 0;
  }

  /**
   * Without a hot config both times are 0, so `IsInPreRegister` is false: no time is before 0.
   */
  static GetOpenServerTime(): number {
    return GlobalConfig.hot_config?.openServerTime ?? 0;
  }
}
