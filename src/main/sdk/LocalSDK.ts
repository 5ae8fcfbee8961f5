import { system } from '#engine/system';
import { EventDispatcher } from '#main/core/events/EventDispatcher';
import { EventName } from '#main/core/events/EventName';
import { features } from '#main/core/features';
import { LoginInfo } from '#main/net/LoginInfo';
import { ServerConfig } from '#main/net/ServerConfig';
import { EMItemID } from '#main/player/items/EMItemID';
import { ItemManager } from '#main/player/items/ItemManager';
import { SPlayer } from '#main/player/SPlayer';
import { BaseSDK } from '#main/sdk/BaseSDK';
import type { AdRequest, LoginDone, LoginFail, PayOrder, RoleInfo, RoleInfoKind } from '#main/sdk/ISDK';
import { NativeMgr } from '#main/sdk/NativeMgr';

interface NativeLogin {
  platform: string;
  token: string;
  account: string;
  channelcode?: string;
  cpschannel?: string;
}

const REWARDED = '激励';
const SKIPPED = 2;

/**
 * SDK for the native app or for no channel. Without a channel, the player types an account and ads reward
 * immediately.
 */
export class LocalSDK extends BaseSDK {
  constructor() {
    super();
    LoginInfo.loginInfo = { sdk: 'debug', sid: 1 };
  }

  override login(done: LoginDone, fail: LoginFail): void {
    if (!NativeMgr.Inst.isNative()) {
      done(true);
      return;
    }
    const onLogin = (data: NativeLogin | undefined) => {
      if (!data) {
        fail('login');
        return;
      }
      const { platform, token, account, channelcode, cpschannel } = data;
      Object.assign(LoginInfo.loginInfo, {
        sdk: platform,
        params: token,
        token,
        uid: account,
        channelcode,
        cpschannel,
      });
      done(false);
    };
    NativeMgr.Inst.sendEvent('login', '', onLogin, fail);
  }

  override sdkLogout(): void {
    this.changeAccount();
    system.restart();
  }

  override logout(): void {
    this.sdkLogout();
  }

  override changeAccount(): void {
    EventDispatcher.emit(EventName.EN_LOGOUT);
  }

  override pay(order: PayOrder): void {
    console.log('[LocalSDK>pay]>>', order.outTradeNo, order.productId);
    const player = SPlayer.Inst;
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
    const id = request.cpAdId || features.analytics?.adId() || '';
    const rewardType = request.rewardType || request.type || '道具';
    const count = Number(request.rewardNum || request.num || 1) || 1;
    features.analytics?.adClick(id, REWARDED);
    features.analytics?.adShow(id, features.analytics?.adName() ?? '', REWARDED);
    const earn = () => {
      features.analytics?.adComplete(id, REWARDED, rewardType, count);
      request.success?.();
    };
    if (!NativeMgr.Inst.isSDK()) {
      setTimeout(earn);
      return;
    }
    NativeMgr.Inst.sendEvent('showAd', '', earn, (state: unknown) => {
      if (Number(state) === SKIPPED) {
        features.analytics?.adFail(id, REWARDED, 'ad_skip', 'user_skip');
        request.fail?.();
        return;
      }
      features.analytics?.adFail(id, REWARDED, state ? String(state) : 'ad_error', 'show_error');
      request.error?.();
    });
  }
}

function diamonds(): string {
  return String(ItemManager.Instance.GetItemCount(EMItemID.MDiamond) || 0);
}

function power(): string {
  return String(SPlayer.roleCE || SPlayer.Inst.hGlobal.maxAtk || 1);
}
