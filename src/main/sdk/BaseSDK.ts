/*
 * Gives the channel operations a default that does nothing, so that the SDK manager can call them
 * on whichever SDK is current. A subclass overrides the operations its channel has and inherits
 * the rest. The only state is a platform configuration, one for each SDK instance, which the
 * manager fills in after creating the SDK.
 */
import type { AdRequest, LoginDone, LoginFail, PayOrder, RoleInfo, RoleInfoKind } from '#main/sdk/ISDK';
import { PlatformConf } from '#main/sdk/PlatformConf';

/**
 * Base class of the distribution channel SDKs. Subclasses override what they support; the rest are no-ops.
 */
export class BaseSDK {
  /**
   * Replacing the SDK therefore also replaces the configuration, and values set on the old one
   * don't carry over.
   */
  private readonly _platformConf = new PlatformConf();

  getPlatformConfig(): PlatformConf {
    return this._platformConf;
  }
  sdkError(_code: unknown, _message: string): void {}
  /**
   * Neither callback runs here, so a caller gets an answer only from a subclass that overrides
   * this.
   */
  login(_done: LoginDone, _fail: LoginFail): void {}
  setUserInfo(_info: string): void {}
  loginFail(_reason: string): void {}
  sdkLogout(): void {}
  logout(): void {}
  pay(_order: PayOrder): void {}
  paySuccess(_result: string): void {}
  payFail(_reason: string): void {}
  updateRoleInfo(_kind: RoleInfoKind, _info: RoleInfo): void {}
  giftPack(): void {}
  share(_title?: unknown, _image?: unknown, _query?: unknown): void {}
  setUserBindInfo(_info: string): void {}
  /**
   * As with `login`, none of the request's callbacks run unless a subclass calls them.
   */
  openAd(_request: AdRequest): void {}
  requestLogin(_first?: unknown, _second?: unknown): void {}
  /** Only some channels support native sharing. */
  shareToFriend?(title: string, imageUrl: string, query: string): void;

  // Nothing calls the members below

  getUserInfo(_done: (info: unknown) => void, _fail: (reason: unknown) => void): void {}
  changeAccount(): void {}
  openUserCenter(): void {}
  getProductList(_done: (products: unknown) => void): void {}
  openCustomerService(): void {}
  trackEvent(name: string, properties?: object): void {
    console.log('[BaseSDK>trackEvent]>>', name, properties);
  }
  openQuestionWeb(): void {}
  inAppReview(): void {}
  setLoginMode(_mode: unknown): void {}
  getProductPriceByProductId(_productId: string): void {}
  getCurrentUserAccountBindInfo(): void {}
  NGStartHome(): void {}
  NGStartSorry(): void {}
  NGNGStartBoard(_board: unknown): void {}
  NGNGStartFeed(_feed: unknown): void {}
  ResetPlatformConfig(): void {}
}
