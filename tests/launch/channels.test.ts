/*
 * Checks how SDKMgr passes logins, advertisements and payments to the current channel, and how the
 * answers come back. In the native app a request goes out through the shell's dispatch and its
 * answer is fed in with nativeBridge.receive; in a browser the local channel answers by itself.
 * The tracking methods are replaced by ones that write into a shared list, so the tests can
 * compare the reports with the callbacks. The list, the native flag and the channel are reset
 * before each test.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { system } from '#engine/system';
import { Core } from '#main/core/Core';
import { Utils } from '#main/core/util/Utils';
import { lang } from '#main/lang/Language';
import { LoginInfo } from '#main/net/LoginInfo';
import { ServerConfig } from '#main/net/ServerConfig';
import { TDTrackMgr } from '#main/sdk/analytics/TDTrackMgr';
import type { AdRequest } from '#main/sdk/ISDK';
import { NativeMgr } from '#main/sdk/NativeMgr';
import { nativeBridge } from '#main/sdk/nativeBridge';
import { SDKMgr } from '#main/sdk/SDKMgr';
import { logged } from '#tests/log';

const shell = { dispatch: vi.fn() };
// Stubbed for the whole file, so that the browser tests can also prove that the shell was left
// alone.
vi.stubGlobal('nativeShell', shell);

const reports: unknown[] = [];
ServerConfig.wxAdUnitId01 = 'unit';
for (const name of [
  'trackAdClick',
  'trackAdShow',
  'trackAdComplete',
  'trackAdFail',
  'trackPaySuccess',
  'trackPayFail',
] as const) {
  vi.spyOn(TDTrackMgr, name).mockImplementation(
    (...values: unknown[]) => void reports.push([name, ...values]),
  );
}

beforeEach(() => {
  // Clears only the recorded calls. The tracking spies are installed once above and keep their
  // implementations.
  vi.clearAllMocks();
  reports.length = 0;
  system.isNative = false;
  SDKMgr.Inst.setSDKPlatformId('local', 'local');
});

describe('in the native app', () => {
  beforeEach(() => {
    system.isNative = true;
  });
  // Runs once while the tests are being collected, before any answer of the shell is received.
  // Inside beforeEach it would register the handlers again for each test.
  NativeMgr.Inst.registerAllScriptEvent();

  it('a channel logs the player in, and no secret reaches the log', () => {
    const done = vi.fn();
    const fail = vi.fn();
    SDKMgr.Inst.login(done, fail);
    expect(shell.dispatch).toHaveBeenCalledWith('login', '');

    // A failed login hands the shell's answer on unparsed, and leaves the game without a channel
    // login.
    nativeBridge.receive('login', '{"state":false,"why":"closed"}');
    expect(fail).toHaveBeenCalledWith('{"state":false,"why":"closed"}');
    expect(NativeMgr.Inst.isSDK()).toBe(false);

    const data = { platform: 'shop', token: 'secret', account: 'ann', channelcode: 'c1' };
    nativeBridge.receive('login', JSON.stringify({ state: true, data }));
    // False means that the channel has identified the player, so no account has to be typed.
    expect(done).toHaveBeenCalledExactlyOnceWith(false);
    const login = { sdk: 'shop', token: 'secret', params: 'secret', uid: 'ann', channelcode: 'c1' };
    expect(LoginInfo.loginInfo).toMatchObject(login);
    expect(logged('log').join()).not.toContain('secret');
  });

  it('codes of a channel stay when a later answer leaves them out', () => {
    LoginInfo.setChannelCodes({ channelcode: 'c1', cpschannel: 'p1' });
    SDKMgr.Inst.login(vi.fn(), vi.fn());
    // The answer names only cpschannel, so that becomes p2 while channelcode remains c1. The call
    // without codes must not erase either of them.
    nativeBridge.receive('login', '{"state":true,"data":{"platform":"shop","cpschannel":"p2"}}');
    LoginInfo.setChannelCodes();
    expect(LoginInfo.loginInfo).toMatchObject({ channelcode: 'c1', cpschannel: 'p2' });
  });

  // State 1 pays, 2 means the player skipped, and 0 is an error. An unknown state such as 7 also
  // counts as an error, with the number itself reported as the reason.
  it.each([
    ['{"state":1}', 'success', ['trackAdComplete', 'unit', '激励', '道具', 1]],
    ['{"state":2}', 'fail', ['trackAdFail', 'unit', '激励', 'ad_skip', 'user_skip']],
    ['{"state":0}', 'error', ['trackAdFail', 'unit', '激励', 'ad_error', 'show_error']],
    ['{"state":7}', 'error', ['trackAdFail', 'unit', '激励', '7', 'show_error']],
  ] as const)('a video that ends with %s counts as %s', (answer, outcome, report) => {
    LoginInfo.loginInfo.sdk = 'shop';
    const request = { cpAdId: '', success: vi.fn(), fail: vi.fn(), error: vi.fn() } satisfies AdRequest;
    SDKMgr.Inst.openAd(request);
    nativeBridge.receive('ShowVideoAds', answer);
    // Exactly one of the three callbacks may run, since a caller would otherwise both pay and
    // refuse the reward.
    for (const name of ['success', 'fail', 'error'] as const) {
      expect(request[name]).toHaveBeenCalledTimes(name === outcome ? 1 : 0);
    }
    expect(reports.at(-1)).toEqual(report);
  });

  it('the shell may change the channel; one that nobody knows changes nothing', () => {
    const before = SDKMgr.Inst.sdkInst;
    nativeBridge.receive('J2TSetPlatformId', '{"channel":"qev","area":"SouthKorea"}');
    // Comparing the instance itself shows that the channel was not even rebuilt.
    expect(SDKMgr.Inst.sdkInst).toBe(before);
    nativeBridge.receive('J2TSetPlatformId', '{"channel":"local","area":"business"}');
    expect(SDKMgr.Inst.getPlatformConf()!.isBusiness()).toBe(true);
  });
});

it('without a channel the player types an account, and an advertisement pays after the call', async () => {
  const done = vi.fn();
  SDKMgr.Inst.login(done, vi.fn());
  expect(done).toHaveBeenCalledExactlyOnceWith(true);

  const success = vi.fn();
  // The amount 'many' is not a number, and the report below counts it as 1.
  SDKMgr.Inst.openAd({ cpAdId: '', rewardNum: 'many', success });
  // The reward comes only after openAd has returned, so a caller can finish its own work first.
  expect(success).not.toHaveBeenCalled();
  await vi.waitFor(() => expect(success).toHaveBeenCalledOnce());
  expect(reports.map((report) => (report as string[])[0])).toEqual([
    'trackAdClick',
    'trackAdShow',
    'trackAdComplete',
  ]);
  expect(reports.at(-1)).toEqual(['trackAdComplete', 'unit', '激励', '道具', 1]);
  expect(shell.dispatch).not.toHaveBeenCalled();
});

it.each([
  [true, 'fzcg'],
  [false, 'copyFailed'],
] as const)(
  'in a browser that keeps its clipboard from the page, a copy still answers',
  async (works, answer) => {
    const toast = vi.fn();
    Core.gui = { toast } as never;
    // The first way of copying reports failure, which makes NativeMgr fall back to Utils.copy. The
    // result of that decides which message the player sees.
    vi.spyOn(system, 'copyText').mockResolvedValue(false);
    const copied = vi.spyOn(Utils, 'copy').mockReturnValue(works);
    await NativeMgr.Inst.copy('a code');
    expect(copied).toHaveBeenCalledExactlyOnceWith('a code');
    expect(toast).toHaveBeenCalledExactlyOnceWith(lang.format(answer));
  },
);

it('payments that the shell reports are those of the last order', () => {
  // The channel does nothing here. The order must therefore be remembered by SDKMgr, because the
  // shell's later answers carry no order number.
  vi.spyOn(SDKMgr.Inst.sdkInst!, 'pay').mockImplementation(() => {});
  SDKMgr.Inst.pay({ outTradeNo: 'o1', productId: 'p1' } as never);
  SDKMgr.Inst.paySuccess('');
  SDKMgr.Inst.payFail('');
  expect(reports).toEqual([
    ['trackPaySuccess', { order_id: 'o1', product_id: 'p1', pay_amount: 0 }],
    ['trackPayFail', 'o1', 'p1', ''],
  ]);
});
