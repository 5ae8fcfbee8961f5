/*
 * Holds the build settings with their defaults and derives from channel and area which features
 * apply. The SDK manager sets both values together through `setDistributionArea`. The derived
 * answers are computed at each call, so they follow a change of channel or area at once.
 */
import { EmArea, EmChannel } from '#main/sdk/EmChannel';

/** The platform that players come from. */
export class PlatformOnline {
  name = '本地';
  platform = 'local';
}

/** A platform with its login service. */
export class PlatformDetail {
  name = '本地';
  platform = 'local';
  login_ip = '';
  sdk_system = '0';

  get sdksystem(): string {
    return this.sdk_system;
  }
  set sdksystem(code: string) {
    this.sdk_system = code;
  }
}

/** Channel build settings, and the values derived from channel and area. */
export class PlatformConf {
  private _channel: string = EmChannel.Local;
  private _area: string = EmArea.Local;
  private _platform: PlatformDetail | undefined;
  /**
   * Stays false until `setQuestionnaire` is called, which keeps `showQuestionWeb` false even on
   * the right channel.
   */
  private _bShowQuestionnaire = false;

  isOnline = true;
  debug = false;
  enable_guide = true;
  stage_limit = true;
  debug_box = false;
  quick_pass = false;
  map_shade = false;
  audio_volume = '0.5';
  app_version = '0928';
  app_platform_config_url = 'service/groups';
  app_hot_flag_url = 'game/hotupdate';
  app_report_step_url = 'service/step';
  app_game_config_url = 'service/config';
  app_server_list_url = 'service/groups';
  online = new PlatformOnline();

  get platform(): PlatformDetail {
    // Created at the first read and then kept, so changes made to the returned object last. After
    // `undefined` is assigned, the next read creates a fresh object with the defaults.
    this._platform ??= new PlatformDetail();
    return this._platform;
  }
  set platform(platform: PlatformDetail | undefined) {
    this._platform = platform;
  }

  get area(): string {
    return this._area;
  }

  /**
   * Takes both values at once because some checks below depend on the pair. The strings are stored
   * as they come, without a check against the enums.
   */
  setDistributionArea(channel: string, area: string): void {
    this._channel = channel;
    this._area = area;
  }

  // Nothing calls the members below

  get channel(): string {
    return this._channel;
  }

  showUserCenter(): boolean {
    return this._channel === EmChannel.Qev;
  }

  showCustomerService(): boolean {
    return this._channel === EmChannel.Qev;
  }

  showQuestionWeb(): boolean {
    return this._channel === EmChannel.Qev && this._bShowQuestionnaire;
  }

  setQuestionnaire(show: boolean): void {
    this._bShowQuestionnaire = show;
  }

  showNaverGameStart(): boolean {
    return this.isKorean;
  }

  showAgeGrading(): boolean {
    return this.isKorean;
  }

  /**
   * Returns 2 for the Korean release and 1 for every other pair of channel and area.
   */
  showServiceAgreementMode(): 1 | 2 {
    return this.isKorean ? 2 : 1;
  }

  isBusiness(): boolean {
    return this._channel === EmChannel.Local && this._area === EmArea.Business;
  }

  /**
   * Both parts must match: "qev" with "SouthKorea" is true, while "local" with "SouthKorea" is
   * false.
   */
  private get isKorean(): boolean {
    return this._channel === EmChannel.Qev && this._area === EmArea.SouthKorea;
  }
}
