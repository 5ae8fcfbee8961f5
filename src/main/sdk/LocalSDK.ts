/*
 * Carries login, payment, role reports and ads to the native app's shell, or answers by itself
 * where there is no channel. Requests go out as named events through the native bridge, which
 * keeps the callbacks until the shell responds. The shared login info decides the route of later
 * calls: it starts as a debug account, and a successful channel login overwrites that, after which
 * ads are requested from the shell.
 */
import { LoginInfo } from '#main/net/LoginInfo';
import { ServerConfig } from '#main/net/ServerConfig';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { SPlayer } from '#main/player/SPlayer';
import { AdReport } from '#main/sdk/AdReport';
import type { AdRequest, LoginDone, LoginFail, PayOrder, RoleInfo, RoleInfoKind } from '#main/sdk/ISDK';
import { NativeMgr } from '#main/sdk/NativeMgr';
import { RestartingSDK } from '#main/sdk/RestartingSDK';

interface NativeLogin {
  platform: string;
  token: string;
  account: string;
  channelcode?: string;
  cpschannel?: string;
}

/**
 * The ad state that means the player left the video early. State 1 never gets to the code that
 * compares with this, because the bridge treats it as success.
 */
const SKIPPED = 2;

/**
 * SDK for the native app or for no channel. Without a channel, the player types an account and ads reward
 * immediately.
 */
export class LocalSDK extends RestartingSDK {
  constructor() {
    super();
    // Replaces the shared login info, so creating another LocalSDK puts the game back on the debug
    // account until the next login.
    LoginInfo.loginInfo = { sdk: 'debug', sid: 1 };
  }

  override login(done: LoginDone, fail: LoginFail): void {
    if (!NativeMgr.Inst.isNative()) {
      done(true);
      return;
    }
    // Runs when the shell reports success. Success without data still counts as a failed login; if
    // the shell reports failure, `fail` gets the raw response instead.
    const onLogin = (data: NativeLogin | undefined) => {
      if (!data) {
        fail('login');
        return;
      }
      const { platform, token, account } = data;
      // Merges into the existing object, so `sid` keeps its value. Overwriting `sdk` is what makes
      // `isSDK()` true from here on. `done` comes last because the code it starts may read the
      // login info.
      Object.assign(LoginInfo.loginInfo, { sdk: platform, params: token, token, uid: account });
      LoginInfo.setChannelCodes(data);
      done(false);
    };
    NativeMgr.Inst.sendEvent('login', '', onLogin, fail);
  }

  override pay(order: PayOrder): void {
    console.log('[LocalSDK>pay]>>', order.outTradeNo, order.productId);
    const player = SPlayer.Inst;
    // Combines the order with the player's current state. The last path segment before `topup` in
    // `notifyurl` is the `sdk` that login stored, so the record depends on login having run.
    const record = {
      orderId: order.outTradeNo,
      goodsId: order.productId,
      goodsName: order.productName,
      goodsdesc: order.productDesc,
      amount: order.goodsPrice,
      extrasParams: order.extraInfo,
      createTime: String(player.create || 0),
      count: order.count,
      vip: '0',
      balance: diamonds(),
      partyName: player.playerInfo?.guild?.name || 'default',
      roleId: order.roleId,
      roleName: player.name.value,
      roleLevel: player.level.value,
      service: order.serverId,
      serverName: LoginInfo.server?.name,
      rolePower: power(),
      notifyurl: `${ServerConfig.serverUrl}/${LoginInfo.loginInfo.sdk}/topup`,
    };
    NativeMgr.Inst.sendEvent('pay', JSON.stringify(record), order.success, order.fail);
  }

  /**
   * Only `kind` goes from the arguments into the record. The role's data is read from the player
   * and the login info, which must be up to date before the call.
   */
  override updateRoleInfo(kind: RoleInfoKind, info: RoleInfo): void {
    console.log('[LocalSDK>updateRoleInfo]>>', kind, info.roleId);
    const player = SPlayer.Inst;
    const guild = player.playerInfo?.guild;
    const record = {
      roleId: String(LoginInfo.roleId),
      roleName: player.name.value,
      roleLevel: String(player.level.value || 1),
      service: String(LoginInfo.server?.id),
      serverName: LoginInfo.server?.name,
      vip: '0',
      balance: diamonds(),
      partyName: guild?.name || 'default',
      partyId: guild?.id || '1',
      userid: player.account,
      createTime: String(player.create || 0),
      dataType: kind,
      roleGender: '男',
      rolePower: power(),
      partyRoleId: guild?.partyRoleId || '1',
      partyRoleName: guild?.partyRoleName || 'default',
      professionId: '1',
      profession: 'default',
    };
    NativeMgr.Inst.sendEvent('SubRoleInfo', JSON.stringify(record));
  }

  override openAd(request: AdRequest): void {
    const report = new AdReport(request);
    // Both reports precede the request to the shell, so a video that then fails has them too.
    report.clicked();
    report.shown();
    const earn = () => {
      report.completed();
      request.success?.();
    };
    if (!NativeMgr.Inst.isSDK()) {
      // The timeout lets `openAd` return before the success callback runs.
      setTimeout(earn);
      return;
    }
    // The second callback gets every state other than 1. State 2 is a skip and calls `fail`; the
    // others call `error`, with 3 reported as "3" and 0 or a missing state as "ad_error".
    NativeMgr.Inst.sendEvent('showAd', '', earn, (state: unknown) => {
      if (Number(state) === SKIPPED) {
        report.failed('ad_skip', 'user_skip');
        request.fail?.();
        return;
      }
      report.failed(state ? String(state) : 'ad_error', 'show_error');
      request.error?.();
    });
  }
}

function diamonds(): string {
  return String(ItemManager.Instance.GetItemCount(Item.diamonds) || 0);
}

/**
 * Takes the first value that isn't 0 or missing: with `roleCE` 0 and `maxAtk` 350 the result is
 * "350", and with neither it is "1".
 */
function power(): string {
  return String(SPlayer.roleCE || SPlayer.Inst.hGlobal.maxAtk || 1);
}
