/*
 * Passes the game's channel calls to one current adapter and reports logouts, role changes and
 * payments to the analytics on the way. `setSDKPlatformId` must have run with a known channel
 * before a call can get through; until then, calls to the adapter are dropped. The manager also
 * remembers the last order, because the shell's payment results don't name the product. Sharing
 * alone has a fallback, the mini-game runtime.
 */
import { TDAnalyticsMgr } from '#main/sdk/analytics/TDAnalyticsMgr';
import { TDTrackMgr } from '#main/sdk/analytics/TDTrackMgr';
import type { BaseSDK } from '#main/sdk/BaseSDK';
import { EmChannel } from '#main/sdk/EmChannel';
import type { AdRequest, LoginDone, LoginFail, PayOrder, RoleInfo, RoleInfoKind } from '#main/sdk/ISDK';
import { LocalSDK } from '#main/sdk/LocalSDK';
import type { PlatformConf } from '#main/sdk/PlatformConf';
import { wechat } from '#main/sdk/wechat/runtime';

const CHANNELS = ['local', 'wechat', 'bytedance'];

/** Facade for the login, payment, ads and sharing of the current distribution channel. */
export class SDKMgr {
  private static inst: SDKMgr | undefined;

  static get Inst(): SDKMgr {
    SDKMgr.inst ??= new SDKMgr();
    return SDKMgr.inst;
  }

  /** Adapter factories of the mini-game channels. Only that of the running mini game is loaded. */
  static readonly adapters: Partial<Record<string, () => BaseSDK>> = {};

  /**
   * Undefined until the first known channel is set. Callers read it through `sdk` if a missing
   * adapter should be logged, and directly if it may be missing silently.
   */
  sdkInst: BaseSDK | undefined;
  /**
   * Set by `pay` and read by `paySuccess` and `payFail`. A new order overwrites both ids, so they
   * describe only the latest one.
   */
  private _lastPayOrderId = '';
  private _lastPayProductId = '';

  initialize(): void {}

  /** Creates a new adapter for a known channel. Unknown channels are ignored. */
  setSDKPlatformId(channel: string, area: string): void {
    if (!CHANNELS.includes(channel)) return;
    // Undefined if no factory is registered under this name, in which case LocalSDK takes over,
    // for "bytedance" and "wechat" as well as for "local".
    const own = SDKMgr.adapters[channel]?.();
    // A repeated call replaces the adapter even for the same channel. The old configuration goes
    // with it, and a new LocalSDK also resets the login info to the debug account.
    this.sdkInst = own ?? new LocalSDK();
    // This runtime's own adapter keeps its configuration unchanged.
    if (own && channel === EmChannel.WeChat) return;
    this.sdkInst.getPlatformConfig().setDistributionArea(channel, area);
  }

  getPlatformConf(): PlatformConf | undefined {
    return this.sdkInst?.getPlatformConfig();
  }

  sdkError(code: unknown, message: string): void {
    this.sdk?.sdkError(code, message);
  }
  login(done: LoginDone, fail: LoginFail): void {
    this.sdk?.login(done, fail);
  }
  setUserInfo(info: string): void {
    this.sdk?.setUserInfo(info);
  }
  loginFail(reason: string): void {
    this.sdk?.loginFail(reason);
  }
  setUserBindInfo(info: string): void {
    this.sdk?.setUserBindInfo(info);
  }
  openAd(request: AdRequest): void {
    this.sdk?.openAd(request);
  }
  requestLogin(first?: unknown, second?: unknown): void {
    this.sdk?.requestLogin(first, second);
  }

  /**
   * The analytics come first and get the update even when there is no adapter.
   */
  updateRoleInfo(kind: RoleInfoKind, info: RoleInfo): void {
    TDAnalyticsMgr.onRoleInfoUpdate(kind, info);
    this.sdkInst?.updateRoleInfo(kind, info);
  }

  /**
   * The adapter must come last: a RestartingSDK restarts the game in its logout, so reports made
   * after that might not run.
   */
  sdkLogout(): void {
    TDTrackMgr.onGameLogout();
    TDAnalyticsMgr.logout();
    this.sdkInst?.sdkLogout();
  }

  logout(): void {
    TDTrackMgr.onGameLogout();
    TDAnalyticsMgr.logout();
    this.sdkInst?.logout();
  }

  pay(order: PayOrder): void {
    // Stored before the adapter is called, so the ids are in place even if it answers during the
    // call. A null or undefined id becomes empty text rather than "null" or "undefined".
    this._lastPayOrderId = String(order.outTradeNo ?? '');
    this._lastPayProductId = String(order.productId ?? '');
    this.sdk?.pay(order);
  }

  paySuccess(result: string): void {
    // The shell's result serves as the order id; if it is empty, the id remembered by `pay` is
    // reported instead. The adapter still receives the result as it came.
    const order_id = result || this._lastPayOrderId;
    TDTrackMgr.trackPaySuccess({ order_id, product_id: this._lastPayProductId, pay_amount: 0 });
    this.sdkInst?.paySuccess(result);
  }

  payFail(reason: string): void {
    TDTrackMgr.trackPayFail(this._lastPayOrderId, this._lastPayProductId, reason);
    this.sdk?.payFail(reason);
  }

  shareToFriend(title: string, imageUrl: string, query: string): void {
    // `shareToFriend` is the one optional method of the adapters, so its presence shows whether
    // the channel has native sharing.
    if (this.sdkInst?.shareToFriend) {
      this.sdkInst.shareToFriend(title, imageUrl, query);
      return;
    }
    const runtime = wechat();
    if (!runtime.shareAppMessage) {
      console.warn('[SDKMgr] shareToFriend unavailable', title, query);
      return;
    }
    // An empty `imageUrl` spreads to nothing, which leaves the key out of the request instead of
    // passing an empty address.
    runtime.shareAppMessage({
      title: title || '快来和我一起玩！',
      query: query || '',
      ...(imageUrl && { imageUrl }),
    });
  }

  /**
   * Logs a missing adapter but doesn't throw. Callers use `?.` on the result, so their call then
   * does nothing, and callbacks passed to it never run.
   */
  private get sdk(): BaseSDK | undefined {
    if (!this.sdkInst) console.error('SDKMgr login fail, no sdk init!');
    return this.sdkInst;
  }

  // Nothing calls the members below

  getUserInfo(done: (info: unknown) => void, fail: (reason: unknown) => void): void {
    this.sdk?.getUserInfo(done, fail);
  }
  changeAccount(): void {
    this.sdk?.changeAccount();
  }
  openUserCenter(): void {
    this.sdk?.openUserCenter();
  }
  openCustomerService(): void {
    this.sdk?.openCustomerService();
  }
  openQuestionWeb(): void {
    this.sdk?.openQuestionWeb();
  }
  getUserBindInfo(): void {
    this.sdk?.getCurrentUserAccountBindInfo();
  }
  NGStartHome(): void {
    this.sdk?.NGStartHome();
  }
  NGStartSorry(): void {
    this.sdk?.NGStartSorry();
  }
  NGNGStartBoard(board: unknown): void {
    this.sdk?.NGNGStartBoard(board);
  }
  NGNGStartFeed(feed: unknown): void {
    this.sdk?.NGNGStartFeed(feed);
  }

  /**
   * Reports to the analytics regardless of the adapter, which gets the same event if there is one.
   */
  trackEvent(name: string, properties?: object): void {
    TDAnalyticsMgr.trackEvent(name, properties);
    this.sdkInst?.trackEvent(name, properties);
  }
}
