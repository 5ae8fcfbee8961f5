/*
 * Tests two publisher kits against stubbed platforms. The Peltar kit talks to a global library
 * whose calls succeed or fail at once, and the Qev kit talks to a native shell whose messages are
 * recorded. Timers are faked throughout, so timeouts and video lengths pass without waiting. After
 * each test the log is searched for the login token, so the tests also prove that the kits do not
 * write it there.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { system } from '#engine/system';
import { Core } from '#main/core/Core';
import { EventDispatcher } from '#main/core/events/EventDispatcher';
import { EventName } from '#main/core/events/EventName';
import type { HttpCallback, HttpService } from '#main/core/HttpService';
import { UIFunctions } from '#main/core/older/UIFunctions';
import { Game_AccountDataMgr } from '#main/legacy/template/account/Game_AccountDataMgr';
import { ServerConfig as ServerList } from '#main/legacy/template/account/ServerConfig';
import { QevAD } from '#main/legacy/template/publishers/QevAD';
import QevSDK from '#main/legacy/template/publishers/QevSDK';
import { PeltarSDK } from '#main/legacy/template/publishers/SorrelbySDK';
import UserInfo from '#main/legacy/template/publishers/UserInfo';
import { LoginInfo } from '#main/net/LoginInfo';
import { ServerConfig } from '#main/net/ServerConfig';
import type { AdRequest, PayOrder } from '#main/sdk/ISDK';
import { nativeBridge } from '#main/sdk/nativeBridge';
import { expectError, logged } from '#tests/log';

const SECRET = 'secret-token';

beforeEach(() => {
  vi.useFakeTimers();
});

afterEach(() => {
  // This runs after every test in the file, so a log line with the token fails whichever test
  // caused it.
  expect([...logged('log'), ...logged('error')].join()).not.toContain(SECRET);
  vi.useRealTimers();
  vi.unstubAllGlobals();
  // The Qev tests switch this on, and it is not a stubbed global, so it has to be put back by
  // hand.
  system.isNative = false;
});

describe('Peltar', () => {
  type Call = { success(result?: unknown): void; fail(fault?: unknown): void } & Record<string, unknown>;
  const account = { user_id: 'u1', token: SECRET, display_name: 'Ann', avatar: 'face' };
  // Both helpers answer inside the call itself, so most tests need no waiting between a request
  // and its result.
  const succeed = (result?: unknown) => vi.fn((call: Call) => call.success(result));
  const refuse = (code: number) => vi.fn((call: Call) => call.fail({ code }));

  /** The platform's library, which grants everything but `changes`. */
  function start(changes: Record<string, (call: Call) => void> = {}) {
    const library = { init: succeed(), login: succeed(account), pay: succeed('paid'), ...changes };
    // A function that returns an object hands over that very object when called with new, so the
    // test and the kit share the same mocks. An arrow function would throw there.
    vi.stubGlobal('SorrelbySDK', function SorrelbySDK() {
      return library;
    });
    return { sdk: new PeltarSDK(), library };
  }

  const order = { goodsPrice: 600, productId: 'p1', success: vi.fn() } as Partial<PayOrder> as PayOrder;

  it('logs in', () => {
    const done = vi.fn();
    start().sdk.login(done, vi.fn());
    expect(done).toHaveBeenCalledExactlyOnceWith(false);
    // The kit renames what the platform returns: token is stored as login_token and display_name
    // as displayName.
    expect(LoginInfo.loginInfo).toMatchObject({ sdk: 'doredazara', user_id: 'u1', login_token: SECRET });
    expect(LoginInfo.displayName).toBe('Ann');
  });

  it.each([
    ['refused', refuse(5), { code: 5 }],
    ['not answered', vi.fn(), 'the login was not answered'],
  ])('tells when the login is %s', (_how, login, reason) => {
    const fail = vi.fn();
    start({ login }).sdk.login(vi.fn(), fail);
    // For the login that is never answered, the failure comes from a timer. For the refused one,
    // running the timers shows that no second failure follows the first.
    vi.runAllTimers();
    expect(fail).toHaveBeenCalledExactlyOnceWith(reason);
  });

  it('does nothing before its library is ready', () => {
    // One error for the login and one for the payment.
    expectError('SDK not inited!', 2);
    const { sdk, library } = start({ init: vi.fn() });
    const fail = vi.fn();
    sdk.login(vi.fn(), fail);
    sdk.pay(order);
    // Lets a login timeout fire if one had been started. As fail stays untouched, the kit gives up
    // before it starts one.
    vi.runAllTimers();
    expect(library.pay).not.toHaveBeenCalled();
    expect(fail).not.toHaveBeenCalled();
  });

  it('sends prices in whole units', () => {
    const { sdk, library } = start();
    sdk.pay(order);
    // The order's price of 600 arrives as 6, a hundredth of it.
    expect(library.pay).toHaveBeenCalledWith(
      expect.objectContaining({ pay_info: expect.objectContaining({ amount: 6, product_id: 'p1' }) }),
    );
    expect(order.success).toHaveBeenCalledWith('paid');
  });

  it('renews an expired login once for a payment', () => {
    // The library refuses every payment with this code, the one after the new login included. The
    // kit therefore pays, logs in, pays again and then stops: two payments and one login. Without
    // that limit it would go round for ever.
    const pay = refuse(90010);
    const { sdk, library } = start({ pay });
    sdk.pay(order);
    expect([pay.mock.calls.length, library.login.mock.calls.length]).toEqual([2, 1]);
  });

  it('shows videos once it is logged in', async () => {
    ServerConfig.wxAdUnitId02 = 'unit';
    // Holds the listener that the kit registers with the ad, so that the test can close the video
    // itself.
    let close = (_result: object) => {};
    const ad = {
      show: async () => {},
      onError() {},
      onClose: (listener: typeof close) => (close = listener),
    };
    const createRewardedVideoAd = vi.fn(() => ad);
    vi.stubGlobal('wx', { createRewardedVideoAd });
    const { sdk } = start();
    const request = { cpAdId: '1', success: vi.fn(), error: vi.fn() } satisfies AdRequest;
    // The first request comes before the login and ends in error at once. The same request goes
    // through after it, and the count of one below shows that error is not called again.
    sdk.openAd(request);
    expect(request.error).toHaveBeenCalledExactlyOnceWith();
    sdk.login(vi.fn(), vi.fn());
    sdk.openAd(request);
    // The reward depends on how the video closes, and isEnded tells that it was watched to its
    // end.
    close({ isEnded: true });
    expect(createRewardedVideoAd).toHaveBeenCalledWith({ adUnitId: 'unit' });
    expect(request.success).toHaveBeenCalledOnce();
  });
});

describe('Qev', () => {
  let sent: [event: string, payload: Record<string, unknown>][];
  let sdk: QevSDK;

  beforeEach(() => {
    sent = [];
    // A message may come without a payload, which JSON.parse would reject, hence the empty object.
    const dispatch = (event: string, payload: string) => sent.push([event, JSON.parse(payload || '{}')]);
    vi.stubGlobal('nativeShell', { dispatch });
    system.isNative = true;
    // Made last, so that the kit finds the shell and the native flag already in place when it is
    // constructed.
    sdk = new QevSDK();
  });

  // Setting the area is followed by a reset, which makes the kit take up the configuration of that
  // area.
  const choose = (area: string) => {
    sdk.getPlatformConfig().setDistributionArea('qev', area);
    sdk.ResetPlatformConfig();
  };

  it('logs in, then asks for the role', () => {
    const get = vi.fn<(url: string, callback: HttpCallback) => void>();
    // Answers the latest request by calling the callback that was passed with it. The data is
    // text, as it would be from a server.
    const reply = (data: object) => get.mock.lastCall![1](null, { type: '', data: JSON.stringify(data) });
    Core.http = { get } as Partial<HttpService> as HttpService;
    const [done, fail, entered] = [vi.fn(), vi.fn(), vi.fn()];
    sdk.login(done, fail);
    // The test plays the native shell here: loginFail and setUserInfo are the two ways in which a
    // login that has been opened comes back.
    sdk.loginFail('closed');
    expect(fail).toHaveBeenCalledWith('closed');
    sdk.setUserInfo(JSON.stringify({ uid: 'u1', token: SECRET }));
    expect(done).toHaveBeenCalledExactlyOnceWith();

    // A list without user_url leaves nowhere to send the request, so the login fails before any
    // call is made.
    ServerList.getInstance().serverList = {};
    sdk.requestLogin(entered, fail);
    expect(get).not.toHaveBeenCalled();
    ServerList.getInstance().serverList = { user_url: 'https://account.example/login' };
    Game_AccountDataMgr.getInstance().setGroupId(4);
    sdk.requestLogin(entered, fail);
    expect(get.mock.lastCall![0]).toMatch(
      new RegExp(`^https://account.example/login\\?.*&group=4&sign=${SECRET}&account=u1`),
    );
    reply({ msg: 'no such player' });
    // One failure each for the closed login, the missing address and this reply, which names no
    // player.
    expect(fail).toHaveBeenCalledTimes(3);
    reply({ user_uin: 77, group_id: 4 });
    // The numbers of the reply are kept as text.
    expect([UserInfo.roleUid, UserInfo.serverId]).toEqual(['77', '4']);
    expect(entered).toHaveBeenCalledOnce();
  });

  it('sells the products of its region', () => {
    sdk.pay(4, 'x');
    choose('SouthKorea');
    sdk.pay(4, 'x');
    sdk.pay(2, 'x');
    choose('SoutheastAsia');
    sdk.pay(20, 'x');
    // Four payments make only two messages, one for a product of each region. The other two send
    // nothing.
    expect(sent.map(([, { productId }]) => productId)).toEqual(['sample.kr.02', 'sample.tw.13']);
    expect(sent[0][1]).toMatchObject({ extraData: 'x', roleLevel: '0' });
    expect(sdk.getPlatformConfig().platform.login_ip).toBe('https://tw.example');
  });

  it('frees a video that never ended after 30 seconds', () => {
    // The waits add up to calls at 0, 10, 31 and 31 seconds, each named after its wait. At 10
    // seconds the first video still blocks. The call at 31 seconds only frees it and sends nothing
    // itself, so the next one goes out, which is why the second id is '0' and not '21000'.
    for (const wait of [0, 10_000, 21_000, 0]) {
      vi.advanceTimersByTime(wait);
      sdk.openAd(String(wait));
    }
    expect(sent.map(([event, { cpAdId }]) => [event, cpAdId])).toEqual([
      ['T2JOpenAd', '0'],
      ['T2JOpenAd', '0'],
    ]);
  });

  it('reports a video from its load to its close', () => {
    const report = vi.spyOn(UIFunctions.getInstance(), 'openAdToServer');
    const rewarded = vi.fn();
    EventDispatcher.on(EventName.EN_SDK_AD_REWARD, rewarded);
    // A second kit beside the one from the setup. The single report below shows that the native
    // events are not handled twice.
    new QevSDK();
    sdk.openAd('9');
    for (const [event, seconds] of [
      ['J2TRewardedAdLoaded', 0],
      ['J2TRewardedAdOpened', 0],
      ['J2TUserEarnedReward', 30],
      ['J2TRewardedAdClosed', 2],
      ['J2TRewardedAdClosed', 0],
    ] as const) {
      vi.advanceTimersByTime(seconds * 1000);
      nativeBridge.receive(event, '');
    }
    // The length runs from opening to closing, 30 + 2 = 32 seconds, and the id is reported as a
    // number. The second close event adds neither a report nor a reward.
    expect(report.mock.calls).toEqual([[9, 32, true]]);
    expect(rewarded.mock.calls).toEqual([['9']]);
    expect(QevAD.Inst.m_ShowCPAdId).toBe('');
  });
});
