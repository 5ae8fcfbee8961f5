import { screen } from '#engine/screen';
import { Core } from '#main/core/Core';
import { LoginInfo } from '#main/net/LoginInfo';
import { ServerConfig } from '#main/net/ServerConfig';
import { Item } from '#main/player/items/Item';
import { cardProducts } from '#main/player/progress/monthCards';
import { TDAnalyticsMgr } from '#main/sdk/analytics/TDAnalyticsMgr';
import { TDTrackEvent } from '#main/sdk/analytics/TDTrackEvent';
import { type Card, TDUserPropsMgr } from '#main/sdk/analytics/TDUserPropsMgr';
import { wechat } from '#main/sdk/wechat/runtime';

export interface Payment {
  order_id?: string;
  product_id?: string;
  /** In yuan. */
  pay_amount?: number;
  price?: number;
}

const REPEAT_MS = 5000;
const COMPARED_LETTERS = 80;

const currencies: Partial<Record<string, 'diamond' | 'gold'>> = {
  [Item.diamonds]: 'diamond',
  [Item.coins]: 'gold',
};

/**
 * Reports what happens in the game. What is reported once is marked in storage even while analytics are off,
 * so switching them on doesn't make old players look new.
 */
export class TDTrackMgr {
  private static _inited = false;
  /** When the game last came to the foreground, in milliseconds; 0 while it isn't there or after a logout. */
  private static _sessionStartMs = 0;
  /** Seconds in the foreground since the launch. */
  private static _totalOnlineSec = 0;
  private static _lastPayFailKey = '';
  private static _lastPayFailAt = 0;

  static init(): void {
    if (TDTrackMgr._inited) return;
    TDTrackMgr._inited = true;
    TDTrackMgr._sessionStartMs = Date.now();
    TDTrackMgr.bindLifecycle();
    TDTrackMgr.trackGameShow();
    TDTrackMgr.tryChannelAttach();
  }

  // The foreground

  static bindLifecycle(): void {
    const onShow = () => {
      TDTrackMgr._sessionStartMs = Date.now();
      TDTrackMgr.trackGameShow();
      TDAnalyticsMgr.userSet({ online: 1 });
    };
    const onHide = () => TDTrackMgr.trackGameHide();
    const runtime = wechat();
    if (runtime.onShow && runtime.onHide) {
      runtime.onShow(onShow);
      runtime.onHide(onHide);
    } else {
      screen.events.on('show', onShow);
      screen.events.on('hide', onHide);
    }
  }

  static trackGameShow(): void {
    TDAnalyticsMgr.trackEvent(TDTrackEvent.game_show, TDTrackMgr.getChannelProps());
  }

  static trackGameHide(): void {
    const duration = TDTrackMgr.endStay();
    TDAnalyticsMgr.trackEvent(TDTrackEvent.game_hide, { duration });
    TDUserPropsMgr.onOffline(duration);
  }

  /** Returns the seconds since the game came to the foreground. */
  private static endStay(): number {
    const start = TDTrackMgr._sessionStartMs;
    const seconds = start ? Math.max(0, Math.floor((Date.now() - start) / 1000)) : 0;
    TDTrackMgr._totalOnlineSec += seconds;
    TDTrackMgr._sessionStartMs = 0;
    return seconds;
  }

  // The marketing channel

  /** The channel of the login, and the campaign of the advertisement that opened the game, if any. */
  static getChannelProps() {
    const parameter = (name: string) => TDUserPropsMgr.getQueryValue(name) || undefined;
    return {
      channel_id: TDUserPropsMgr.getChannelId(),
      campaign_id: parameter('campaign_id'),
      creative_id: parameter('creative_id'),
      click_id: parameter('gdt_vid') ?? parameter('click_id'),
    };
  }

  /** Reports the channel that brought the player here, and later a click that brought them back through another. */
  static tryChannelAttach(): void {
    const channel = TDTrackMgr.getChannelProps();
    const { channel_id, campaign_id, creative_id, click_id } = channel;
    if (!channel_id) return;
    if (!Core.storage.get('td_channel_attach_done')) {
      const install_time = TDUserPropsMgr.ensureInstallTime();
      TDAnalyticsMgr.trackEvent(TDTrackEvent.channel_attach, { ...channel, install_time });
      TDAnalyticsMgr.userSetOnce({
        first_channel: channel_id,
        first_campaign: campaign_id,
        first_creative: creative_id,
        install_time,
      });
      Core.storage.set('td_channel_attach_done', '1');
      Core.storage.set('td_old_channel_id', channel_id);
      return;
    }
    const old_channel_id = Core.storage.get('td_old_channel_id');
    if (!old_channel_id || old_channel_id === channel_id || !click_id) return;
    TDAnalyticsMgr.trackEvent(TDTrackEvent.channel_reattach, {
      new_channel_id: channel_id,
      old_channel_id,
      click_id,
    });
    Core.storage.set('td_old_channel_id', channel_id);
    TDAnalyticsMgr.userSet({ current_channel: channel_id });
  }

  static onChannelReady(): void {
    TDTrackMgr.tryChannelAttach();
    TDAnalyticsMgr.resetEventSuperProperties();
  }

  // Accounts and characters

  static onGameLogin(): void {
    const { isFirst, registerId } = LoginInfo;
    TDAnalyticsMgr.trackEvent(TDTrackEvent.game_login, {
      account_id: accountId(),
      register_time: isFirst ? TDUserPropsMgr.toTimeString() : undefined,
    });
    if (isFirst) TDTrackMgr.onRegister(registerId);
  }

  static onRegister(id: number | string): void {
    const register_id = Number(id);
    if (isNewId('td_register_done_', register_id))
      TDAnalyticsMgr.trackEvent(TDTrackEvent.register, { register_id });
  }

  static onCreateCharacter(id: number | string): void {
    const character_id = Number(id);
    if (isNewId('td_create_character_done_', character_id))
      TDAnalyticsMgr.trackEvent(TDTrackEvent.create_character, { character_id });
  }

  static onGameLogout(): void {
    const seconds = TDTrackMgr.endStay();
    TDAnalyticsMgr.trackEvent(TDTrackEvent.game_logout, {
      account_id: accountId(),
      total_online_time: TDTrackMgr._totalOnlineSec,
    });
    TDUserPropsMgr.onOffline(seconds);
  }

  // Payments

  /** @param price in yuan */
  static trackPayOrder(
    order_id: string,
    product_id: string,
    product_name: string,
    price: number,
    discount?: number,
  ): void {
    const order = { order_id, product_id, product_name, price, discount };
    TDAnalyticsMgr.trackEvent(TDTrackEvent.pay_order, order);
  }

  /** A channel may report the same failure twice. */
  static trackPayFail(order_id = '', product_id = '', reason = ''): void {
    const fail_reason = reason || 'pay_fail';
    const compared = fail_reason.slice(0, COMPARED_LETTERS);
    const key = `td_pay_fail_${order_id || 'na'}_${product_id || 'na'}_${compared}`;
    const now = Date.now();
    if (key === TDTrackMgr._lastPayFailKey && now - TDTrackMgr._lastPayFailAt < REPEAT_MS) return;
    TDTrackMgr._lastPayFailKey = key;
    TDTrackMgr._lastPayFailAt = now;
    TDAnalyticsMgr.trackEvent(TDTrackEvent.pay_fail, { order_id, product_id, fail_reason });
  }

  /**
   * Updates the player's profile, except for its pay totals. The native app reports a payment without an amount
   * before the server confirms it with one; only the confirmation counts a card.
   */
  static trackPaySuccess({ product_id = '', pay_amount, price }: Payment): void {
    const amount = pay_amount || price || 0;
    TDUserPropsMgr.onPaySuccess(amount, amount ? cardOf(product_id) : undefined, false);
  }

  // Rewarded videos

  static trackAdShow(ad_id: string, ad_name: string, ad_type: string, ecpm?: number): void {
    TDAnalyticsMgr.trackEvent(TDTrackEvent.ad_show, { ad_id, ad_name, ad_type, ecpm });
    TDUserPropsMgr.onAdShow();
  }

  static trackAdClick(ad_id: string, ad_type: string): void {
    TDAnalyticsMgr.trackEvent(TDTrackEvent.ad_click, { ad_id, ad_type });
  }

  static trackAdComplete(
    ad_id: string,
    ad_type: string,
    reward_type: string,
    reward_num: number,
    ecpm?: number,
  ): void {
    TDAnalyticsMgr.trackEvent(TDTrackEvent.ad_complete, { ad_id, ad_type, reward_type, reward_num, ecpm });
    TDUserPropsMgr.onAdComplete();
  }

  static trackAdFail(ad_id: string, ad_type: string, fail_code: string | number, fail_reason: string): void {
    TDAnalyticsMgr.trackEvent(TDTrackEvent.ad_fail, { ad_id, ad_type, fail_code, fail_reason });
  }

  static getRewardVideoAdId(): string {
    return ServerConfig.wxAdUnitId01 || 'reward_video';
  }

  static getRewardVideoAdName(): string {
    return '激励视频';
  }

  // Currencies

  /** Reports gained and spent diamonds and gold. Other items aren't counted. */
  static trackItemDelta(itemId: string, change: number, scene: string, product_id?: string): void {
    const currency = currencies[itemId];
    if (!currency || !change) return;
    if (change > 0) {
      TDAnalyticsMgr.trackEvent(TDTrackEvent[`${currency}_add`], { add_num: change, add_scene: scene });
      return;
    }
    const cost = { cost_num: -change, cost_scene: scene };
    const details = currency === 'diamond' ? { ...cost, product_id } : cost;
    TDAnalyticsMgr.trackEvent(TDTrackEvent[`${currency}_cost`], details);
    TDUserPropsMgr.onCurrencyCost(currency, -change);
  }
}

function accountId(): string {
  return LoginInfo.open_id || LoginInfo.accountId;
}

/** Returns true once for each id on this device. */
function isNewId(prefix: string, id: number): boolean {
  if (!id || Core.storage.get(prefix + id)) return false;
  Core.storage.set(prefix + id, '1');
  return true;
}

/** Channels may have product ids of their own, which name the card. */
function cardOf(productId: string): Card | undefined {
  const name = cardProducts[productId]?.end ?? productId;
  if (/monthcard_special|privilege/.test(name)) return 'copper1';
  return name.includes('monthcard') ? 'copper2' : undefined;
}
