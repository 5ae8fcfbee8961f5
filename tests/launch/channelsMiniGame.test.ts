/*
 * Checks the channels that run inside a mini game: login, rewarded video, payment, copying and
 * sharing. Each test puts a fake runtime into the globals, enters the mini game found there, and
 * then works through SDKMgr as the game does. The fake video and the fake wx object are new for
 * each test, and their callbacks let a test decide when and how the runtime answers. Time is
 * faked, so unanswered calls run into their time limits at once. After each test the log is
 * searched for the login code, which must never appear there.
 */
import { createHmac } from 'node:crypto';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { buildFlags } from '#engine/system';
import { Core } from '#main/core/Core';
import type { ClientSettings } from '#main/core/config/GameConfig';
import { lang } from '#main/lang/Language';
import { LoginInfo } from '#main/net/LoginInfo';
import { ServerConfig } from '#main/net/ServerConfig';
import { TDTrackMgr } from '#main/sdk/analytics/TDTrackMgr';
import { enterMiniGame, findMiniGame } from '#main/sdk/miniGames';
import { NativeMgr } from '#main/sdk/NativeMgr';
import { SDKMgr } from '#main/sdk/SDKMgr';
import { expectError, logged } from '#tests/log';

const SECRET = 'secret-code';

/** How the runtime answers `show`; further calls are answered like the last. */
type Answer = 'shown' | 'refused' | 'silent';

/** The rewarded video of either runtime. */
class FakeVideo {
  answers: Answer[] = [];
  /**
   * Set once the channel registers its listener, so a test can call it only after the video has
   * been created and, for the outcome to count, requested.
   */
  close: (result?: { isEnded: boolean }) => void;
  breakDown: (fault: object) => void;

  readonly load = async () => {};

  readonly show = (): Promise<void> => {
    // The last answer stays in the list. ['refused', 'shown'] refuses one call and shows the video
    // for all later ones.
    const answer = this.answers.length > 1 ? this.answers.shift() : this.answers[0];
    // A promise that never settles: only a time limit of the channel can end this request.
    if (answer === 'silent') return new Promise(() => {});
    return answer === 'shown' ? Promise.resolve() : Promise.reject({ errCode: 1004, errMsg: 'no ad' });
  };

  onClose(listener: typeof this.close): void {
    this.close = listener;
  }

  onError(listener: typeof this.breakDown): void {
    this.breakDown = listener;
  }
}

let video: FakeVideo;
let wx: Record<string, ReturnType<typeof vi.fn>>;

async function enter(operationPlatform: string, settings: Partial<ClientSettings> = {}): Promise<void> {
  // Replaces the whole configuration, so nothing from an earlier test remains in it. It has to be
  // set before enterMiniGame, which builds the channel from it.
  Core.config.game = { operationPlatform, ...settings } as never;
  await enterMiniGame(findMiniGame()!);
}

/**
 * Resolves for both outcomes: with { debug } after a success and with the bare reason after a
 * failure, so a test compares one value. It stays pending if neither callback is called.
 */
const logIn = () =>
  new Promise<unknown>((resolve) => SDKMgr.Inst.login((debug) => resolve({ debug }), resolve));

beforeEach(() => {
  vi.useFakeTimers();
  // The account of a test build is kept in storage and would otherwise carry over from one test to
  // the next.
  Core.storage.remove('MorvAccount');
  ServerConfig.wxAdUnitId01 = 'unit';
  video = new FakeVideo();
  wx = {
    login: vi.fn(({ success }) => success({ code: SECRET })),
    createRewardedVideoAd: vi.fn(() => video),
    requestMidasPaymentGameItem: vi.fn(({ success }) => success({})),
    shareAppMessage: vi.fn(),
    onShareAppMessage: vi.fn(),
  };
});

afterEach(() => {
  expect(logged('log').join()).not.toContain(SECRET);
  vi.useRealTimers();
  vi.unstubAllGlobals();
  // buildFlags is a shared object that unstubAllGlobals doesn't restore, so a flag set by one test
  // has to be taken back here.
  Object.assign(buildFlags, { WECHAT: false });
});

function stubWechat(): void {
  vi.stubGlobal('wx', wx);
}

/**
 * The login is passed in, so a test can accept, refuse or delay it. The video is the same fake
 * that WeChat uses, which lets both platforms share the video tests.
 */
function stubByteDance(
  onLogin: (done: (code: string) => void, fail: (reason: string) => void) => void,
): void {
  vi.stubGlobal('TTMinis', { game: { createRewardedVideoAd: () => video } });
  vi.stubGlobal('TikTokMiniGameMgr', { Inst: { onLogin, getAdId: () => 'unit' } });
}

it('a browser enters no mini game', () => {
  Core.config.game = { operationPlatform: 'dev' } as never;
  expect(findMiniGame()).toBeUndefined();
});

describe('the login', () => {
  const quick = (answer: object) =>
    vi.stubGlobal('QGSDK', { QGManager: { login: (done: (answer: object) => void) => done(answer) } });

  it('of the operator fills in the account, or says why not', async () => {
    stubWechat();
    quick({ data: { uid: 'u1', token: SECRET } });
    await enter('quicksdk_wx');
    expect(await logIn()).toEqual({ debug: false });
    expect(LoginInfo.loginInfo).toEqual({ sdk: 'quicksdk_wx', sid: 1, uid: 'u1', token: SECRET });

    // A uid without a token is no login. The operator's message becomes the reason, and the next
    // case shows the fixed text used when there is no message either.
    quick({ data: { uid: 'u1' }, message: 'closed' });
    expect(await logIn()).toBe('closed');
    quick({});
    expect(await logIn()).toBe('quicksdk login failed');
  });

  it('without the operator uses the code of the mini game', async () => {
    stubWechat();
    // With this flag set and no QGSDK in the globals, the same platform logs in with the runtime's
    // own code, and the sdk name changes to wx_minigame.
    Object.assign(buildFlags, { WECHAT: true });
    await enter('quicksdk_wx');
    await logIn();
    expect(LoginInfo.loginInfo).toEqual({ sdk: 'wx_minigame', sid: 1, code: SECRET });
  });

  it('of a test build keeps one account for the device', async () => {
    stubWechat();
    await enter('wechat');
    await logIn();
    const { uid } = LoginInfo.loginInfo;
    expect(uid).toMatch(/^wx_[a-z]\d{4}$/);
    // Time moves on and the channel is built anew, so the same uid can only come from storage. It
    // is also sent as the code.
    await vi.advanceTimersByTimeAsync(1000);
    await enter('wechat');
    await logIn();
    expect(LoginInfo.loginInfo).toEqual({ sdk: 'debug', sid: 1, uid, code: uid });
  });

  it('on ByteDance fills in the code', async () => {
    stubByteDance((done) => done(SECRET));
    await enter('tiktok');
    expect(await logIn()).toEqual({ debug: false });
    expect([LoginInfo.loginInfo_TikTok.code, LoginInfo.loginInfo.sdk]).toEqual([SECRET, 'TikTok']);
  });

  // Each platform gets three answers in turn: a refusal, one that is held back in a list, and a
  // normal login. Both sets are prepared, but only that of the tested platform is used.
  it.each(['wechat', 'tiktok'])('that %s refuses or leaves unanswered can be repeated', async (platform) => {
    const late: (() => void)[] = [];
    wx.login.mockImplementationOnce(({ fail }) => fail({ errMsg: 'refused' }));
    wx.login.mockImplementationOnce(({ success }) => late.push(() => success({ code: 'late' })));
    const onLogin = vi.fn((done: (code: string) => void, _fail: (reason: string) => void) => done(SECRET));
    onLogin.mockImplementationOnce((_done, fail) => fail('refused'));
    onLogin.mockImplementationOnce((done) => late.push(() => done('late')));
    if (platform === 'wechat') stubWechat();
    else stubByteDance(onLogin);
    await enter(platform);

    expect(await logIn()).toBe('refused');
    const done = vi.fn();
    const fail = vi.fn();
    SDKMgr.Inst.login(done, fail);
    // Long enough for the unanswered login to run into its time limit, which has to call fail
    // exactly once.
    await vi.advanceTimersByTimeAsync(100_000);
    expect(fail).toHaveBeenCalledOnce();
    expect(await logIn()).toEqual({ debug: false });
    // The held-back answer arrives after its request was given up and a newer login has succeeded.
    // It must neither call done nor overwrite the newer code.
    for (const answer of late) answer();
    expect(done).not.toHaveBeenCalled();
    expect(LoginInfo.loginInfo_TikTok.code).not.toBe('late');
  });
});

describe.each(['wechat', 'tiktok'])('a video on %s', (platform) => {
  const ended = { isEnded: true };

  beforeEach(async () => {
    if (platform === 'wechat') stubWechat();
    else stubByteDance((done) => done(SECRET));
    await enter(platform);
    await logIn();
  });

  // Requests one video and returns every outcome reported for it. One millisecond lets the show
  // promise settle, then the player closes the video if the case says so. The long wait lets all
  // time limits pass, and the last close arrives too late. A second entry in the list would mean
  // that a request was answered twice.
  async function watch(answers: Answer[], close?: () => void): Promise<string[]> {
    const outcomes: string[] = [];
    const note = (outcome: string) => () => void outcomes.push(outcome);
    video.answers = answers;
    SDKMgr.Inst.openAd({ cpAdId: '', success: note('success'), fail: note('fail'), error: note('error') });
    await vi.advanceTimersByTimeAsync(1);
    close?.();
    await vi.advanceTimersByTimeAsync(1_000_000);
    video.close(ended);
    return outcomes;
  }

  // The last two columns are the outcomes on WeChat and on ByteDance. They differ where the video
  // fails without the player's doing: WeChat reports an error, ByteDance a fail.
  it.each<[string, Answer[], (() => void) | undefined, wechat: string, byteDance: string]>([
    ['is watched to its end', ['shown'], () => video.close(ended), 'success', 'success'],
    ['is closed early', ['shown'], () => video.close({ isEnded: false }), 'fail', 'fail'],
    ['is refused', ['refused'], undefined, 'error', 'fail'],
    ['is never shown', ['silent'], undefined, 'error', 'fail'],
    ['is never closed', ['shown'], undefined, 'error', 'fail'],
  ])('that %s is answered once and frees the way for the next', async (_, answers, close, ...outcomes) => {
    expect(await watch(answers, close)).toEqual([outcomes[platform === 'wechat' ? 0 : 1]]);
    // A second video has to succeed after each ending, which proves that the channel no longer
    // considers itself busy.
    expect(await watch(['shown'], () => video.close(ended))).toEqual(['success']);
  });
});

describe('on WeChat', () => {
  it('a video is tried twice, and a second request has to wait', async () => {
    stubWechat();
    const shown = vi.spyOn(TDTrackMgr, 'trackAdShow');
    const failed = vi.spyOn(TDTrackMgr, 'trackAdFail');
    await enter('wechat');
    await logIn();
    // A second login must not create a second video. Its listeners would be doubled and an ending
    // counted twice.
    await logIn();
    expect(wx.createRewardedVideoAd).toHaveBeenCalledExactlyOnceWith({ adUnitId: 'unit' });

    video.answers = ['refused', 'shown'];
    const [success, error, refused] = [vi.fn(), vi.fn(), vi.fn()];
    SDKMgr.Inst.openAd({ cpAdId: '', success, error });
    await vi.advanceTimersByTimeAsync(1);
    // Asked for while the first video is still open, this one is turned down at once through its
    // own error callback, and the first request goes on.
    SDKMgr.Inst.openAd({ cpAdId: '', error: refused });
    // A close without a result counts as watched to the end, so the first request succeeds.
    video.close();
    expect([success, error, refused].map(({ mock }) => mock.calls.length)).toEqual([1, 0, 1]);
    // The failed first try is reported although the second one succeeds, with its code 1004 as
    // text. The request that had to wait is not reported as a failure.
    expect(failed.mock.calls).toEqual([['unit', '激励', '1004', 'no ad']]);
    expect(shown).toHaveBeenCalledOnce();

    SDKMgr.Inst.openAd({ cpAdId: '', error });
    await vi.advanceTimersByTimeAsync(1);
    // A fault during the video ends the request, and the caller gets the runtime's object
    // unchanged.
    video.breakDown({ errMsg: 'broken' });
    expect(error).toHaveBeenCalledExactlyOnceWith({ errMsg: 'broken' });
  });

  const order = { productId: 'p1', goodsPrice: 6, buyQuantity: 6, outTradeNo: 'o1', extraInfo: '1-2-3-o1' };
  // Compared as text, so the order of the keys matters: the signature covers exactly this string,
  // and the runtime must receive the same one.
  const signData = JSON.stringify({
    mode: 'goods',
    offerId: 'offer',
    buyQuantity: 6,
    env: 0,
    currencyType: 'CNY',
    platform: 'android',
    zoneId: '1',
    productId: 'p1',
    goodsPrice: 6,
    outTradeNo: 'o1',
    attach: '1-2-3-o1',
  });
  // The signed text is the name of the runtime's method, an ampersand and the order data.
  // HMAC-SHA256 with the key 'key' gives the hex value that both ways of signing must deliver.
  const signature = createHmac('sha256', 'key')
    .update(`requestMidasPaymentGameItem&${signData}`)
    .digest('hex');

  it.each([
    ['the key of the build', { miAppKey: 'key' }],
    ["the operator's service", { paySignUrl: 'https://pay.test/sign' }],
  ])('a payment is signed with %s', async (_, settings: Partial<ClientSettings>) => {
    stubWechat();
    // The service answers with JSON inside the data string. In the case with a build key it must
    // not be asked at all, as the last check shows.
    const post = vi.fn((_url, done) => done(null, { type: '', data: JSON.stringify({ paySig: signature }) }));
    Core.http = { post } as never;
    await enter('wechat', { offerId: 'offer', env: 0, ...settings });
    const success = vi.fn();
    SDKMgr.Inst.pay({ ...order, success } as never);
    expect(wx.requestMidasPaymentGameItem.mock.calls[0][0]).toMatchObject({
      signData,
      paySig: signature,
      signature: '',
    });
    expect(success).toHaveBeenCalledOnce();
    expect(post.mock.calls.map(([url]) => url)).toEqual(settings.paySignUrl ? [settings.paySignUrl] : []);
  });

  it('game currency is paid without a signature', async () => {
    stubWechat();
    // The runtime refuses with a plain string, which has to reach the caller as it is.
    wx.requestMidasPayment = vi.fn(({ fail }) => fail('closed'));
    await enter('wechat', { offerId: 'offer', env: 1 });
    const fail = vi.fn();
    SDKMgr.Inst.pay({ ...order, payType: 1, mode: 'game', fail } as never);
    expect(wx.requestMidasPayment.mock.calls[0][0]).toMatchObject({
      mode: 'game',
      env: 1,
      offerId: 'offer',
      currencyType: 'CNY',
      platform: 'android',
      buyQuantity: 6,
      zoneId: '1',
      outTradeNo: 'o1',
    });
    expect(fail).toHaveBeenCalledExactlyOnceWith('closed');
  });

  // The third value of each case is merged into the order. The cases fail at different points: no
  // offer id, a payType that isn't supported, a signing service that is down, and neither a key
  // nor an address to sign with.
  it.each([
    ['without an offer id', {}, {}],
    ['of an unknown type', { offerId: 'offer', miAppKey: 'key' }, { payType: 3 }],
    ['that nobody signs', { offerId: 'offer', paySignUrl: 'https://pay.test/sign' }, {}],
    ['that nobody is asked to sign', { offerId: 'offer', paySignUrl: '' }, {}],
  ])('a payment %s fails and never reaches the runtime', async (_, settings, more) => {
    // Announces the error that the payment will log.
    expectError('[WechatSDK>pay]>>');
    stubWechat();
    // Without an address, a request never ends.
    const post = (url: string, done: (error: Error) => void) => url && done(new Error('down'));
    Core.http = { post } as never;
    await enter('wechat', settings);
    const fail = vi.fn();
    SDKMgr.Inst.pay({ ...order, ...more, fail } as never);
    // The caller always gets an object with errMsg, even though the reasons differ. A callback
    // that never came would leave the payment pending.
    expect(fail).toHaveBeenCalledExactlyOnceWith({ errMsg: expect.any(String) });
    expect(wx.requestMidasPaymentGameItem).not.toHaveBeenCalled();
  });

  it.each([
    ['success', 'fzcg'],
    ['fail', 'copyFailed'],
  ] as const)('the player hears whether a text was copied: %s', (answer, message) => {
    // The runtime calls the chosen callback at once, so the toast can be checked without waiting
    // for the copy.
    vi.stubGlobal('wx', { setClipboardData: vi.fn((copy) => copy[answer]()) });
    const toast = vi.fn();
    Core.gui = { toast } as never;
    void NativeMgr.Inst.copy('a code');
    expect(toast).toHaveBeenCalledExactlyOnceWith(lang.format(message));
  });

  it("the runtime's own menu shares what was shared last", async () => {
    stubWechat();
    await enter('wechat');
    SDKMgr.Inst.shareToFriend('Join me', 'https://a.test/1.png', 'inviteCode=7');
    SDKMgr.Inst.shareToFriend('', '', 'inviteCode=8');
    const last = { title: 'Join me', query: 'inviteCode=8' };
    // The second share keeps the title of the first, but has its own query and no picture.
    expect(wx.shareAppMessage.mock.calls[1]).toEqual([last]);
    // The runtime is given a function and asks it when its menu is used. That is why the function
    // returns the latest share and not the one known at registration.
    expect(wx.onShareAppMessage.mock.calls[0][0]()).toEqual(last);
  });
});
