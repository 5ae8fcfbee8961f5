import { system } from '#engine/system';
import { GlobalConfig as live } from '#main/core/config/GlobalConfig';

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

const older = {
  openOpenComic: true,
  SERVER_URL: '',
  systemconfig: undefined as Release | undefined,
  hot_config: undefined as HotRelease | undefined,
  openHotUpdate: false,
  useDollars: false,
  useSDK: true,
  version: undefined as string | undefined,
  hotUrl: undefined as string | undefined,
  useServerConfig: undefined as boolean | undefined,
  ddreportUid: '',
  platform: 'debug',
  HttpResCache: {} as Record<string, unknown>,
  NeedLoadRes: [] as string[],
  NeedLoadSize: 0,
  IsGachaEventOpen: undefined as boolean | undefined,
  IsHybird: false,
  _IsNativeApp: false,

  get IsNativeApp(): boolean {
    return system.isNative && this._IsNativeApp;
  },

  get BaseVersion(): string | 0 {
    return this.systemconfig?.version ?? 0;
  },

  get Version(): string {
    const { systemconfig, hot_config } = this;
    if (!systemconfig) return UNRELEASED;
    if (!hot_config) return systemconfig.version;
    return [systemconfig.version, hot_config.baseVersion ?? 0, hot_config.version].join('.');
  },

  get CDN_URL(): string {
    return (this.hot_config ?? this.systemconfig)?.CDN_URL ?? '';
  },

  GetCompressConfigUrl(version: string): string {
    return `${this.SERVER_URL}/config/${version}.zip`;
  },

  GetUpdateConfigUrl(): string {
    return `${this.SERVER_URL}/config/update`;
  },

  /** Whether the client can already be downloaded, while its server is still closed. */
  IsInPreRegister(): boolean {
    const now = Date.now() / 1000;
    return now >= this.GetOpenPreloadTime() && now < this.GetOpenServerTime();
  },

  GetOpenPreloadTime(): number {
    return this.hot_config?.preloadTime ?? 0;
  },

  GetOpenServerTime(): number {
    return this.hot_config?.openServerTime ?? 0;
  },
};

/** The game's build constants, with those that only the older template uses. */
export const GlobalConfig = Object.defineProperties(
  live,
  Object.getOwnPropertyDescriptors(older),
) as typeof live & typeof older;
