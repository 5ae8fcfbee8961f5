/*
 * Holds the settings of the channel the game runs in. Creating the shared instance copies flags,
 * version and paths from the SDK's platform configuration and registers one platform row.
 * Selecting a row copies its parts into the `_strSelect` fields. The full service URLs come last:
 * they stay empty until `setPlatform` joins the selected login address with the stored paths, so
 * it has to be called before their getters are useful.
 */
import { system } from '#engine/system';
import { withAccessors } from '#main/legacy/template/stores/methods';
import { PlatformConf } from '#main/sdk/PlatformConf';
import { SDKMgr } from '#main/sdk/SDKMgr';

/**
 * `select` unpacks a row by position, so the order here and the order of its targets must change
 * together.
 */
type PlatformRow = readonly [name: string, loginAddress: string, platform: string, sdkSystem: string];

class AppFields {
  _strVersion = '';
  _strPackageVersion = '';
  // Paths at the login address
  _strGameConfigUrl = '';
  _strServerListUrl = '';
  _strHotFlagUrl = '';
  _strReportStepUrl = '';
  // URLs, set by `setPlatform`
  _strFullGameConfigUrl = '';
  _strFullServerListUrl = '';
  _strFullReportStepUrl = '';
  // The selected platform
  _strSelectLogicIP = '';
  _strSelectName = '';
  _strSelectPlatform = '';
  _strSelectSdkSystem = '';
  readonly _androidExtraVersion = '';
  readonly _iosExtraVersion = '';
  /**
   * Set to 1 by `initialize`; it is a separate number and does not follow the length of
   * `m_arrPlatform`.
   */
  m_iPlatFormCount = 0;
  readonly m_arrPlatform: PlatformRow[] = [];
  _strPackagePlatform = '';
  _strUpdateVersion = '';
  _bDebugFlag = false;
  _bGuideFlag = false;
  _bStageLimitFlag = false;
  _bDebugBox = false;
  _bQuickPass = false;
  _bMapShade = false;
  _audioVolume = 1;
}

/** The channel's configuration: version, flags, and the platform with its service addresses. */
export default class AppConfig extends withAccessors(AppFields, (config) => config, {
  _strVersion: 'getCurrentVersion',
  _strPackageVersion: 'getPackageVersion setPackageVersion',
  _strFullGameConfigUrl: 'getGameConfigUrl',
  _strFullServerListUrl: 'getServerListUrl',
  _strFullReportStepUrl: 'getReportStepUrl',
  _strSelectPlatform: 'getPlatform setStrSelectPlatform',
  _androidExtraVersion: 'getAndroidExtraVersion',
  _iosExtraVersion: 'getIosExtraVersion',
  m_iPlatFormCount: 'getPlatformCount',
  _strPackagePlatform: 'getPackagePlatform',
  _strUpdateVersion: 'getUpdateVersion setupdateVersion',
  _bDebugFlag: 'getDebugFlag setDebugFlag',
  _bGuideFlag: 'getGuideFlag',
  _bStageLimitFlag: 'getStageLimitFlag',
  _bDebugBox: 'getDebugBoxFlag',
  _bQuickPass: 'getQuickPassFlag setQuickPassFlag',
  _bMapShade: 'getMapShadeFlag',
  _audioVolume: 'getAudioVolume',
}) {
  private static instance: AppConfig | undefined;

  static getInstance(): AppConfig {
    // The first call reads the platform configuration, so the channel should be known by then.
    // Later calls return the same object without reading it again.
    AppConfig.instance ??= new AppConfig();
    return AppConfig.instance;
  }

  constructor() {
    // Puts the defaults of `AppFields` in place first; `initialize` then overwrites them and falls
    // back on some of them.
    super();
    this.initialize();
  }

  /** Without a channel, takes the defaults. */
  initialize(): void {
    const conf = SDKMgr.Inst.getPlatformConf() ?? new PlatformConf();
    this._bDebugFlag = conf.debug;
    this._bGuideFlag = conf.enable_guide;
    this._bStageLimitFlag = conf.stage_limit;
    this._bDebugBox = conf.debug_box;
    this._bMapShade = conf.map_shade;
    // Converts text such as "0.5" to 0.5. Text that is not a number would give NaN.
    this._audioVolume = Number(conf.audio_volume);

    const { name, login_ip, platform, sdksystem } = conf.platform;
    // When the constructor gets here the list is still empty, so the row lands at index 0, where
    // `select(0)` looks for it.
    this.m_arrPlatform.push([name, login_ip, platform, sdksystem]);
    this.m_iPlatFormCount = 1;
    // Selects the row at once only if it is the online platform. Otherwise the `_strSelect` fields
    // stay empty until `setPlatform` is called. The full URLs are not built here in either case.
    if (platform === conf.online.platform) this.select(0);

    // `||` treats an empty string like a missing value, so neither replaces what the field already
    // holds.
    this._strVersion = conf.app_version || this._strVersion;
    this._strGameConfigUrl = conf.app_game_config_url || this._strGameConfigUrl;
    this._strServerListUrl = conf.app_server_list_url || this._strServerListUrl;
    this._strHotFlagUrl = conf.app_hot_flag_url || this._strHotFlagUrl;
    this._strReportStepUrl = conf.app_report_step_url || this._strReportStepUrl;
  }

  /** An index without a platform keeps the selection. */
  setPlatform(index: number): void {
    // Must come before the URLs are built, as they start with the address that it selects.
    this.select(index);
    // The slash is added here, so the address "login" and the path "list" give "login/list". The
    // three URLs are rebuilt even if the index had no platform, then from the earlier selection.
    this._strFullGameConfigUrl = `${this._strSelectLogicIP}/${this._strGameConfigUrl}`;
    this._strFullServerListUrl = `${this._strSelectLogicIP}/${this._strServerListUrl}`;
    this._strFullReportStepUrl = `${this._strSelectLogicIP}/${this._strReportStepUrl}`;
  }

  getSdkSystem(): string {
    // Outside a native build the selected SDK system is ignored.
    return system.isNative ? this._strSelectSdkSystem : 'normal';
  }

  /** Without an index, returns the selected platform's name. */
  getPlatformName(index?: number): string {
    // A given index must have a row: an unknown one throws here, whereas `setPlatform` lets it
    // pass.
    return index === undefined ? this._strSelectName : this.m_arrPlatform[index][0];
  }

  private select(index: number): void {
    const row = this.m_arrPlatform[index];
    // Leaves before anything is assigned, so the selected name, address, platform and SDK system
    // stay in step with one another.
    if (!row) return;
    [this._strSelectName, this._strSelectLogicIP, this._strSelectPlatform, this._strSelectSdkSystem] = row;
    // Follows each successful selection, so a package platform set before is replaced.
    this._strPackagePlatform = this._strSelectPlatform;
  }
}
