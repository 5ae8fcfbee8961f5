import { always } from '#main/core/util/always';
import { withAccessors } from '#main/legacy/template/account/accessors';
import { ServerConfig, type ServerEntry } from '#main/legacy/template/account/ServerConfig';
import { PlatformUtil } from '#main/legacy/template/platform/PlatformUtil';

class AccountFields {
  mbIsChannel = false;
  mbIsLogin = false;
  mbUseChannelUDIDFlag = false;
  mbIsShowPVPGuide = false;
  mbIsShowRank = false;
  mChannelToken = '';
  mGameServerToken = '';
  mUserAccount = '';
  /** After a channel login, its token. */
  mUserPassword = '';
  /** "android", "ios", "win32" or "h5". */
  mOSNameStr = PlatformUtil.isNativeWindows() ? 'win32' : PlatformUtil.getPlatform();
  mServerNameStr = '';
  mChannelID = '9999';
  mAppID = '0';
  _strSelectPlatform = '';
  mIsGuest = 0;
  /** -1 until a server is chosen. */
  mGroupID = -1;
  m_iYarlServerID = -1;
  mfIOSVersion = 0;
}

/** Who logs in, and to which server. Nothing is stored: every run starts anew. */
export class Game_AccountDataMgr extends withAccessors(
  AccountFields,
  { GroupId: 'mGroupID', Platform: '_strSelectPlatform' },
  {
    UserAccount: 'mUserAccount',
    UserPassword: 'mUserPassword',
    IsGuest: 'mIsGuest',
    ChannelToken: 'mChannelToken',
    GameServerToken: 'mGameServerToken',
    UseChannelUDID: 'mbUseChannelUDIDFlag',
    IsChannelFlag: 'mbIsChannel',
    LoginFlag: 'mbIsLogin',
    IOSVersion: 'mfIOSVersion',
    OSNameStr: 'mOSNameStr',
    ServerNameStr: 'mServerNameStr',
    ChannelID: 'mChannelID',
    AppID: 'mAppID',
  },
) {
  private static instance: Game_AccountDataMgr | undefined;

  static readonly utilGetLoginServerID = always(0);
  static readonly utilGenerateUDID = always('');
  readonly getPVPFlag = always('');
  readonly getRankFlag = always('');
  readonly saveAccountData = always<void>(undefined);

  static getInstance(): Game_AccountDataMgr {
    Game_AccountDataMgr.instance ??= new Game_AccountDataMgr();
    return Game_AccountDataMgr.instance;
  }

  setPVPFlag(flag: boolean): void {
    this.mbIsShowPVPGuide = flag;
  }

  setRankFlag(flag: boolean): void {
    this.mbIsShowRank = flag;
  }

  setStrSelectPlatform(platform: string): void {
    this._strSelectPlatform = platform;
  }

  /** An unknown server leaves the name unchanged. */
  setGroupId(id: number): void {
    this.mGroupID = id;
    this._strSelectPlatform = ServerConfig.getInstance().serverList.gift_url ?? '';
    this.mServerNameStr = this.getServerInfo()?.name ?? this.mServerNameStr;
  }

  /** The chosen server's entry in the server list. */
  getServerInfo(): ServerEntry | undefined {
    return ServerConfig.getInstance().getItemById(this.mGroupID);
  }

  initAfterServerConfig(): void {
    this.setGroupId(Game_AccountDataMgr.utilGetLoginServerID());
  }

  getSupportAudioFlag(): boolean {
    return !PlatformUtil.isNativeIOS() || this.mfIOSVersion >= 6;
  }
}
