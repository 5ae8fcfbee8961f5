/*
 * Logs the player in and shows rewarded videos through the ByteDance runtime, turning its
 * callbacks into the `done`/`fail` and `success`/`fail` of the caller. Both paths fail at once if
 * the runtime object they need is missing; otherwise a `FirstAnswer` gathers the competing
 * outcomes, including no answer in time.
 */
import { LoginInfo } from '#main/net/LoginInfo';
import { byteDance, miniGameMgr } from '#main/sdk/bytedance/runtime';
import { FirstAnswer, PATIENCE } from '#main/sdk/FirstAnswer';
import type { AdRequest, LoginDone, LoginFail } from '#main/sdk/ISDK';
import { RestartingSDK } from '#main/sdk/RestartingSDK';

/** SDK of the ByteDance mini game, whose payments go through `payOnTikTok`. */
export class ByteDanceSDK extends RestartingSDK {
  constructor() {
    super();
    LoginInfo.loginInfo_TikTok = { code: '', sdk: 'TikTok', sid: 1 };
  }

  override login(done: LoginDone, fail: LoginFail): void {
    const mgr = miniGameMgr();
    if (!mgr) {
      fail('the mini game has no login');
      return;
    }
    const answer = new FirstAnswer(PATIENCE.login, () => fail('the login was not answered'));
    mgr.onLogin(
      (code) =>
        answer.take(() => {
          // Both fields are filled before `done` runs, so whatever it starts finds the code.
          LoginInfo.loginInfo_TikTok.code = code;
          LoginInfo.loginInfo.sdk = 'TikTok';
          done(false);
        }),
      (reason) => answer.take(() => fail(reason)),
    );
  }

  /** A video that can't be shown counts as one that wasn't watched to its end. */
  override openAd(request: AdRequest): void {
    const fail = () => request.fail?.();
    const ad = byteDance()?.createRewardedVideoAd?.({ adUnitId: miniGameMgr()?.getAdId() ?? '' });
    if (!ad) {
      fail();
      return;
    }
    const answer = new FirstAnswer(PATIENCE.videoStart, fail);
    // Registered before `show`, so no close is missed. A close without a result counts as
    // unfinished.
    ad.onClose((result) => answer.take(() => (result?.isEnded ? request.success?.() : fail())));
    ad.show().then(
      () => answer.extend(PATIENCE.video),
      () => answer.take(fail),
    );
  }
}
