/*
 * Connects the game to the WeChat mini-game runtime for login, payment, rewarded videos and
 * sharing. The constructor prepares the runtime and a first loginInfo; a successful login
 * completes that object and, where an ad unit is named, creates the video that openAd depends on.
 * One stored message serves both the runtime's own menu and shareToFriend.
 */
import { deviceDescription } from '#main/lang/device';
import { LoginInfo } from '#main/net/LoginInfo';
import { ServerConfig } from '#main/net/ServerConfig';
import { BaseSDK } from '#main/sdk/BaseSDK';
import { FirstAnswer, PATIENCE } from '#main/sdk/FirstAnswer';
import type { AdRequest, LoginDone, LoginFail, PayOrder } from '#main/sdk/ISDK';
import { askLogin, loginKind } from '#main/sdk/wechat/askLogin';
import { payInWechat } from '#main/sdk/wechat/payInWechat';
import { wechat } from '#main/sdk/wechat/runtime';
import { WechatVideo } from '#main/sdk/wechat/WechatVideo';

/** SDK of the WeChat mini game. */
export class WechatSDK extends BaseSDK {
  private userInfo: unknown;
  /** Exists after the login, if the server has named an ad unit. */
  private video: WechatVideo | undefined;
  /** Also what the player shares from the runtime's own menu. */
  private message = { title: '快来和我一起玩！', query: '' };

  constructor() {
    super();
    LoginInfo.loginInfo = { sdk: loginKind(), sid: 1 };
    const runtime = wechat();
    runtime.setKeepScreenOn?.({ keepScreenOn: true });
    // The callback reads the message when the runtime asks for it, so it hands over what
    // shareToFriend stored last.
    runtime.onShareAppMessage?.(() => this.message);
    runtime.showShareMenu?.({ withShareTicket: true, menus: ['shareAppMessage', 'shareTimeline'] });
    console.log('[WechatSDK]', runtime.getAppBaseInfo?.().SDKVersion, deviceDescription());
  }

  override login(done: LoginDone, fail: LoginFail): void {
    const answer = new FirstAnswer(PATIENCE.login, () => fail('the login was not answered'));
    askLogin(
      (fields) =>
        answer.take(() => {
          // Merging leaves the constructor's sid in place, since askLogin passes none.
          Object.assign(LoginInfo.loginInfo, fields);
          // A repeated login keeps the first video. Another one would register a second set of
          // listeners on the same runtime video.
          this.video ??= WechatVideo.of(ServerConfig.wxAdUnitId01);
          done(false);
        }),
      (reason) => answer.take(() => fail(reason)),
    );
  }

  override pay(order: PayOrder): void {
    payInWechat(order);
  }

  override openAd(request: AdRequest): void {
    if (this.video) this.video.open(request);
    else request.error?.();
  }

  /** Without a title, the last one stays. */
  override shareToFriend(title: string, imageUrl: string, query: string): void {
    this.message = { title: title || this.message.title, query: query || '' };
    // The image goes with this call only. It is not stored in the message, so a later share from
    // the menu has no imageUrl.
    wechat().shareAppMessage?.({ ...this.message, ...(imageUrl && { imageUrl }) });
  }

  // Nothing calls the members below

  override getUserInfo(done?: (info: unknown) => void, fail?: (reason?: unknown) => void): void {
    if (this.userInfo) {
      done?.(this.userInfo);
      return;
    }
    wechat().getUserProfile?.({
      desc: '获取头像',
      success: ({ userInfo }) => {
        this.userInfo = userInfo;
        done?.(userInfo);
      },
      fail: (reason) => {
        console.error('[WechatSDK>getUserInfo]>>', reason);
        fail?.();
      },
    });
  }
}
