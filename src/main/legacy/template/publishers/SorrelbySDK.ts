/*
 * Connects the game's SDK interface to the Peltar library. The constructor creates the library and
 * starts its initialisation; until that succeeds, the `library` getter logs an error and gives
 * nothing, so the requests are dropped. A login copies the account into `LoginInfo` and creates
 * the video that `openAd` needs. A payment goes through `tryToPay`, which can lead back to a login
 * and a second attempt.
 */
import { Core } from '#main/core/Core';
import {
  createPeltarLibrary,
  type PeltarAccount,
  type PeltarLibrary,
} from '#main/legacy/template/publishers/peltarLibrary';
import { publisherSettings } from '#main/legacy/template/publishers/settings';
import { LoginInfo } from '#main/net/LoginInfo';
import { ServerConfig } from '#main/net/ServerConfig';
import { BaseSDK } from '#main/sdk/BaseSDK';
import { FirstAnswer, PATIENCE } from '#main/sdk/FirstAnswer';
import type { AdRequest, LoginDone, LoginFail, PayOrder, RoleInfo, RoleInfoKind } from '#main/sdk/ISDK';
import { wechat } from '#main/sdk/wechat/runtime';
import { WechatVideo } from '#main/sdk/wechat/WechatVideo';

/** The payment's code for a login that has expired. */
const LOGIN_EXPIRED = 90010;

/**
 * Returns a function, so that `log('init')` can itself be passed as a callback.
 */
const log = (call: string) => (answer?: unknown) => console.log(`[PeltarSDK>${call}]>>`, answer);

/** SDK of the Peltar platform, in the WeChat mini game. */
export class PeltarSDK extends BaseSDK {
  readonly _platform = 'WX';
  readonly _options = publisherSettings.peltar;
  _inited = false;
  private readonly _peltarSDK = createPeltarLibrary(this._platform);
  /** Exists after a login, if there is an ad unit. */
  private video: WechatVideo | undefined;

  constructor() {
    super();
    wechat().setKeepScreenOn?.({ keepScreenOn: true });
    // `takeAccount` later merges the user's id and token into this object, so it has to be set
    // before a login.
    LoginInfo.loginInfo = { sdk: 'doredazara', sid: 1, channel_id: this._options.channel_id, type: 1 };
    this._peltarSDK.init({
      option: this._options,
      success: () => {
        this._inited = true;
      },
      fail: log('init'),
    });
  }

  override login(done: LoginDone, fail: LoginFail): void {
    const { library } = this;
    if (!library) return;
    // Success and failure both go through this one object, which also reports a login that takes
    // longer than the limit.
    const answer = new FirstAnswer(PATIENCE.login, () => fail('the login was not answered'));
    library.login({
      success: (account) =>
        answer.take(() => {
          // The account is stored first, so that `done` finds the new token in `LoginInfo`. After
          // an expired login, the repeated payment depends on this order.
          this.takeAccount(account);
          done(false);
        }),
      fail: (fault) =>
        answer.take(() => {
          log('login')(fault);
          fail(fault);
        }),
    });
  }

  override logout(): void {
    // The event waits for the library's success; a failed logout is only logged.
    this.library?.logout({ success: () => Core.message.dispatchEvent('SDKLogout'), fail: log('logout') });
  }

  /** An expired login is renewed once. */
  override pay(order: PayOrder): void {
    const payAgain = () => this.tryToPay(order);
    // The second attempt gets no `onExpired`, so if it also fails with an expired login, it ends
    // there instead of going round in a loop.
    this.tryToPay(order, () => this.login(payAgain, log('pay')));
  }

  /**
   * The library gets the same fields whatever the kind of update, so `_kind` is not used.
   */
  override updateRoleInfo(_kind: RoleInfoKind, role: RoleInfo): void {
    const roleInfo = {
      game_server_id: role.serverId,
      game_user_id: role.roleId,
      game_user_name: role.roleName,
      game_role_create_at: role.createAt,
      game_server_name: role.serverName,
      game_user_level: role.roleLevel,
      game_vip_level: role.vipLevel,
    };
    this.library?.updateRoleInfo({
      roleInfo,
      success: log('updateRoleInfo'),
      fail: log('updateRoleInfo'),
    });
  }

  override openAd(request: AdRequest): void {
    if (this.video) this.video.open(request);
    else request.error?.();
  }

  private get library(): PeltarLibrary | undefined {
    if (this._inited) return this._peltarSDK;
    console.error('SDK not inited!');
    return undefined;
  }

  private tryToPay(order: PayOrder, onExpired?: () => void): void {
    // For example, a `goodsPrice` of 600 is sent as an amount of 6.
    const pay_info = {
      // Orders of this platform are priced in cents.
      amount: order.goodsPrice / 100,
      product_id: order.productId,
      product_name: order.productName,
      product_description: order.productDesc,
      game_server_id: order.serverId,
      game_user_id: order.roleId,
      game_coin_amount: order.buyQuantity,
      game_extra: order.extraInfo,
      os_name: 'android',
    };
    this.library?.pay({
      pay_info,
      success: (result) => order.success?.(result),
      fail: (fault) => {
        log('pay')(fault);
        // The library may leave out the fault or its code; neither case counts as an expired
        // login.
        if (fault?.code === LOGIN_EXPIRED) onExpired?.();
      },
    });
  }

  private takeAccount({ user_id, token, display_name, avatar }: PeltarAccount): void {
    Object.assign(LoginInfo.loginInfo, { user_id, login_token: token });
    LoginInfo.displayName = display_name;
    LoginInfo.avatarUrl = avatar;
    // A further login keeps the existing video. If none could be created, the next login tries
    // again.
    this.video ??= WechatVideo.of(ServerConfig.wxAdUnitId02);
  }
}

/**
 * The fields are optional because the id and the token are missing until `takeAccount` adds them.
 */
declare module '#main/net/LoginInfo' {
  interface LoginFields {
    channel_id?: string;
    type?: number;
    user_id?: string;
    login_token?: string;
  }
}
