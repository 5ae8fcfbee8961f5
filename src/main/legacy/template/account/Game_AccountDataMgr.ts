/*
 * Holds the account, tokens, channel and chosen server for the current run in one shared object.
 * Most of it is plain fields with generated getters and setters. Choosing a server is the
 * exception: `setGroupId` looks the id up in the list that `ServerConfig` holds and copies the
 * server's name. The two modules import each other, which works because each uses the other only
 * inside methods, not while loading.
 */
import { always } from '#main/core/older/always';
import { ServerConfig, type ServerEntry } from '#main/legacy/template/account/ServerConfig';
import { PlatformUtil } from '#main/legacy/template/platform/PlatformUtil';
import { nothing, withAccessors, withAnswers } from '#main/legacy/template/stores/methods';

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
export class Game_AccountDataMgr extends withAnswers(
  withAccessors(AccountFields, (account) => account, {
    mUserAccount: 'getUserAccount setUserAccount',
    mUserPassword: 'getUserPassword setUserPassword',
    mIsGuest: 'getIsGuest setIsGuest',
    mGroupID: 'getGroupId',
    _strSelectPlatform: 'getPlatform setStrSelectPlatform',
    mChannelToken: 'getChannelToken setChannelToken',
    mGameServerToken: 'getGameServerToken setGameServerToken',
    mbUseChannelUDIDFlag: 'getUseChannelUDID setUseChannelUDID',
    mbIsChannel: 'getIsChannelFlag setIsChannelFlag',
    mbIsLogin: 'getLoginFlag setLoginFlag',
    mbIsShowPVPGuide: 'setPVPFlag',
    mbIsShowRank: 'setRankFlag',
    mfIOSVersion: 'getIOSVersion setIOSVersion',
    mOSNameStr: 'getOSNameStr setOSNameStr',
    mServerNameStr: 'getServerNameStr setServerNameStr',
    mChannelID: 'getChannelID setChannelID',
    mAppID: 'getAppID setAppID',
  }),
  [always(''), 'getPVPFlag getRankFlag'],
  [nothing, 'saveAccountData'],
) {
  private static instance: Game_AccountDataMgr | undefined;

  static readonly utilGetLoginServerID = always(0);
  static readonly utilGenerateUDID = always('');

  static getInstance(): Game_AccountDataMgr {
    // Created on first use, which is also when the operating system's name is determined.
    Game_AccountDataMgr.instance ??= new Game_AccountDataMgr();
    return Game_AccountDataMgr.instance;
  }

  /** An unknown server leaves the name unchanged. */
  setGroupId(id: number): void {
    // Has to be stored first, because `getServerInfo` below searches by it.
    this.mGroupID = id;
    // Taken from the list as a whole, not from the chosen server, so it changes even if the id is
    // unknown. Without a list or a `gift_url` it becomes empty.
    this._strSelectPlatform = ServerConfig.getInstance().serverList.gift_url ?? '';
    this.mServerNameStr = this.getServerInfo()?.name ?? this.mServerNameStr;
  }

  /** The chosen server's entry in the server list. */
  getServerInfo(): ServerEntry | undefined {
    // Searches the list as received, so the entry has `host` rather than the `ip` of the converted
    // items. Gives undefined before a list is stored or if no id matches.
    return ServerConfig.getInstance().getItemById(this.mGroupID);
  }

  /**
   * Call this once `ServerConfig.serverList` is filled. The lookup happens immediately and is not
   * repeated when a list arrives later.
   */
  initAfterServerConfig(): void {
    this.setGroupId(Game_AccountDataMgr.utilGetLoginServerID());
  }

  getSupportAudioFlag(): boolean {
    // Platforms other than native iOS pass at once. On iOS, version 5 gives false and 6 gives
    // true; the initial 0 also gives false, so `setIOSVersion` has to run first.
    return !PlatformUtil.isNativeIOS() || this.mfIOSVersion >= 6;
  }
}
