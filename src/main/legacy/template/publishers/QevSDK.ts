/*
 * Passes the game's requests to the native app as named events, and keeps the state that the
 * answers need. A login begins in `login`, which stores two callbacks and asks the app;
 * `setUserInfo` or `loginFail` later runs one of them. `setUserInfo` also fills the account
 * manager, from which `requestLogin` builds its query, so it has to come first. The ids that
 * `requestLogin` receives go into `UserInfo`, and from there `role` puts them into later payloads.
 * The edition of the current area decides the platform, the login address and the product ids.
 */
import { EventDispatcher } from '#main/core/events/EventDispatcher';
import { EventName } from '#main/core/events/EventName';
import { Game_Protocol } from '#main/legacy/protocol/Game_Protocol';
import { Game_AccountDataMgr } from '#main/legacy/template/account/Game_AccountDataMgr';
import { ServerConfig } from '#main/legacy/template/account/ServerConfig';
import { getJson } from '#main/legacy/template/platform/getJson';
import { NaverGameSDK } from '#main/legacy/template/publishers/NaverGameSDK';
import { QevAD } from '#main/legacy/template/publishers/QevAD';
import { publisherSettings, SHOP_KEYS } from '#main/legacy/template/publishers/settings';
import UserInfo from '#main/legacy/template/publishers/UserInfo';
import { nothing, withAnswers } from '#main/legacy/template/stores/methods';
import type { BaseSDK } from '#main/sdk/BaseSDK';
import { EmArea } from '#main/sdk/EmChannel';
import { nativeBridge } from '#main/sdk/nativeBridge';
import { PlatformConf } from '#main/sdk/PlatformConf';

/** After this many milliseconds, a video that never ended no longer blocks the next. */
const AD_PATIENCE = 30_000;

/** The reply of the account service. */
interface RoleReply {
  /**
   * Without this field, `requestLogin` treats the reply as a failure.
   */
  user_uin: number | string;
  group_id: number | string;
}

/** Every operation that `SDKMgr` may call. */
type Operations = { [Name in keyof BaseSDK]: unknown };

/**
 * Holds the fields apart from the SDK, because `withAnswers` takes a class and `QevSDK` extends
 * what it returns.
 */
class QevFields {
  readonly _platformConf = new PlatformConf();
  m_LoginSuccessCallback?: () => void;
  m_LoginFailCallback?: (reason: unknown) => void;
}

/**
 * SDK of the publisher Qev, in its native editions for South Korea and Southeast Asia. The app's answers arrive
 * through `SDKMgr`.
 */
export default class QevSDK
  extends withAnswers(QevFields, [
    nothing,
    'sdkError getUserInfo logout paySuccess payFail updateRoleInfo setUserBindInfo getProductList',
    'getProductPriceByProductId giftPack inAppReview setLoginMode share',
  ])
  implements Operations
{
  /**
   * `super` creates the configuration that `useEdition` writes to. South Korea is the starting
   * edition; `ResetPlatformConfig` has to be called for another area to take effect.
   */
  constructor() {
    super();
    this.useEdition(EmArea.SouthKorea);
    QevAD.Inst.initialize();
    NaverGameSDK.Inst.initialize();
  }

  getPlatformConfig(): PlatformConf {
    return this._platformConf;
  }

  /** Selects the edition of the configuration's area. */
  ResetPlatformConfig(): void {
    this.useEdition(this._platformConf.area);
  }

  // Login

  login(done: () => void, fail: (reason: unknown) => void): void {
    // The callbacks are stored before the request goes out, so even an immediate answer finds
    // them. A second login replaces the pair of the first.
    this.m_LoginSuccessCallback = done;
    this.m_LoginFailCallback = fail;
    nativeBridge.dispatch('T2JRequestLogin', '');
  }

  setUserInfo(json: string): void {
    // Text that is not JSON throws here, before the account or `UserInfo` has changed.
    const { uid, token } = JSON.parse(json);
    UserInfo.sdkUid = uid;
    UserInfo.sdkToken = token;
    const account = Game_AccountDataMgr.getInstance();
    account.setChannelID(publisherSettings.qev.channelId);
    account.setUserAccount(uid);
    account.setUserPassword(token);
    // Comes last, so that the callback finds the account filled in and can go on to
    // `requestLogin`.
    this.m_LoginSuccessCallback?.();
  }

  loginFail(reason: unknown): void {
    this.m_LoginFailCallback?.(reason);
  }

  sdkLogout(): void {
    EventDispatcher.emit(EventName.EN_LOGOUT);
  }

  /** Asks the account service for the role. The URL contains the login token, so it must not be logged. */
  requestLogin(done?: (reply: RoleReply) => void, fail?: (error: Error) => void): void {
    const { user_url } = ServerConfig.getInstance().serverList;
    // An empty address ends the request here too, just like a missing one.
    if (!user_url) {
      fail?.(new Error('The server list names no account service'));
      return;
    }
    const account = Game_AccountDataMgr.getInstance();
    const query = Game_Protocol.CGI_LoginGetBody(
      account.getUserAccount(),
      account.getUserPassword(),
      account.getGroupId(),
    );
    const onReply = (reply: RoleReply) => {
      if (reply.user_uin === undefined) {
        fail?.(new Error('The account service named no role'));
        return;
      }
      // The ids may come as numbers and are kept as text: 1001 becomes "1001". They are set before
      // `done`, so what it sends already names the role.
      UserInfo.roleUid = String(reply.user_uin);
      UserInfo.serverId = String(reply.group_id);
      done?.(reply);
    };
    // The two parts are joined as they are, with nothing put between them. The arrow function lets
    // the request fail quietly when the caller gave no `fail`.
    getJson(user_url + query, onReply, (error) => fail?.(error));
  }

  // Requests to the native app

  pay(shopKey: number, extraData: unknown): void {
    const { editions } = publisherSettings.qev;
    // A key's position in `SHOP_KEYS` is also its product's position: key 7 is at 2, which is
    // "sample.kr.03" with the South Korean sample values. An unlisted key gives -1, where the
    // array has no element, so nothing is sent.
    const productId = editions[this._platformConf.area]?.products[SHOP_KEYS.indexOf(shopKey)];
    if (productId) send('T2JRequestPay', { productId, extraData, ...role() });
    else console.log('productId2Sdk is not exist!');
  }

  /** While a video is open, no other opens. If it is stuck, this call only clears it, and the next opens one. */
  openAd(adId: string): void {
    const ad = QevAD.Inst;
    if (!ad.m_ShowCPAdId) {
      ad.SetShowAdId(adId);
      send('T2JOpenAd', { ...role(), cpAdId: adId });
    } else if (Date.now() - ad.startOpenTime > AD_PATIENCE) {
      // Exactly 30,000 ms after the start the video still blocks; one millisecond later the id is
      // emptied, which the first check takes as free.
      ad.m_ShowCPAdId = '';
    }
  }

  /**
   * The event's own values stay nested under `eventValues`, so they can't overwrite the role's
   * fields.
   */
  trackEvent(eventName: string, eventValues: object = {}): void {
    send('T2JRequestTrackEvent', { ...role(), eventName, eventValues });
  }

  getCurrentUserAccountBindInfo(): void {
    nativeBridge.dispatch('T2JRequestGetCurrentUserAccountBindInfo', '');
  }

  openCustomerService(): void {
    send('T2JRequestOpenCustomerService', role());
  }

  openQuestionWeb(): void {
    send('T2JRequestOpenQuestionWeb', role());
  }

  openUserCenter(): void {
    send('T2JRequestOpenUserCenter', role());
  }

  changeAccount(): void {
    this.openUserCenter();
  }

  NGStartHome(): void {
    NaverGameSDK.Inst.NGStartHome();
  }

  NGStartSorry(): void {
    NaverGameSDK.Inst.NGStartSorry();
  }

  NGNGStartBoard(boardId: unknown): void {
    NaverGameSDK.Inst.NGNGStartBoard(boardId);
  }

  NGNGStartFeed(feedId: unknown): void {
    NaverGameSDK.Inst.NGNGStartFeed(feedId);
  }

  /**
   * An area without an edition leaves the configuration as it was. The platform's name is written
   * to both `online` and `platform`, which have to agree.
   */
  private useEdition(area: string): void {
    const edition = publisherSettings.qev.editions[area];
    if (!edition) return;
    const { online, platform } = this._platformConf;
    online.platform = edition.platform;
    platform.platform = edition.platform;
    platform.login_ip = edition.loginAddress;
    platform.sdk_system = 'qev';
  }
}

/**
 * Reads `UserInfo` anew for each payload, so that a changed role or level is sent with the next
 * request. The level goes out as text, the VIP level as it is stored.
 */
function role() {
  const { roleUid, roleName, serverId, serverName, roleLevel, vipLevel } = UserInfo;
  return { roleId: roleUid, roleName, serverId, serverName, roleLevel: String(roleLevel), vipLevel };
}

function send(event: string, payload: object): void {
  nativeBridge.dispatch(event, JSON.stringify(payload));
}
