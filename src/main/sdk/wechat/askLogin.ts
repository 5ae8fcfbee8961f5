import { buildFlags } from '#engine/system';
import { Core } from '#main/core/Core';
import type { LoginFields } from '#main/net/LoginInfo';
import { makeAccount } from '#main/net/makeAccount';
import type { LoginFail } from '#main/sdk/ISDK';
import { hasQuickLogin, quickSdk } from '#main/sdk/wechat/quickSdk';
import { wechat } from '#main/sdk/wechat/runtime';

const usesQuickSdk = () => Core.config.game.operationPlatform === 'quicksdk_wx';

/** The kind of login that `askLogin` will try. Only a build for the mini game has players with an open id. */
export function loginKind(): 'quicksdk_wx' | 'wx_minigame' | 'debug' {
  if (usesQuickSdk() && hasQuickLogin()) return 'quicksdk_wx';
  return usesQuickSdk() && buildFlags.WECHAT ? 'wx_minigame' : 'debug';
}

/** Passes on the fields that the game's own login needs. */
export function askLogin(done: (fields: Partial<LoginFields>) => void, fail: LoginFail): void {
  const sdk = loginKind();
  if (sdk === 'quicksdk_wx') {
    quickSdk()!.login!((answer) => {
      const { uid, token } = answer?.data ?? answer ?? {};
      if (uid && token) done({ sdk, uid, token });
      else fail(answer?.message || 'quicksdk login failed');
    });
    return;
  }
  if (usesQuickSdk()) console.warn(`[WechatSDK] QGSDK not found, fallback to the login "${sdk}"`);
  const { login } = wechat();
  if (!login) {
    fail('wx.login failed');
    return;
  }
  login({
    success: ({ code, errMsg }) => {
      if (!code) fail(errMsg || 'wx.login no code');
      else if (sdk === 'debug') done({ sdk, code: debugAccount(), uid: debugAccount() });
      else done({ sdk, code });
    },
    fail: ({ errMsg }) => fail(errMsg || 'wx.login failed'),
  });
}

/** The device keeps its account, which is also the one that the login screen remembers. */
function debugAccount(): string {
  const known = Core.storage.get('MorvAccount');
  if (known) return known;
  const account = `wx_${makeAccount()}`;
  Core.storage.set('MorvAccount', account);
  return account;
}
