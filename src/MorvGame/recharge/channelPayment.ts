/*
 * Decides whether the current platform can take a payment, and builds the request that its SDK is
 * given. The amount depends on the platform and the build, and one rounded figure is used
 * throughout the request. A failure is reduced to a text and tracked under the same order and
 * product ids.
 */
import type { ProductRow } from '#game/recharge/products';
import { Core } from '#main/core/Core';
import { BuildConfig, EnumBuildType } from '#main/core/config/BuildConfig';
import { MathUtils } from '#main/core/util/MathUtils';
import { LoginInfo } from '#main/net/LoginInfo';
import { isRecord } from '#main/net/shape';
import { SPlayer } from '#main/player/SPlayer';
import { TDTrackMgr } from '#main/sdk/analytics/TDTrackMgr';
import type { PayOrder } from '#main/sdk/ISDK';
import { hasQuickLogin } from '#main/sdk/wechat/quickSdk';

const WITHOUT_PAYMENT = ['mirtano_test', 'mirtano_apk'];
const PRICED_IN_HUNDREDTHS = ['quicksdk_apk', 'quicksdk_ios', 'quicksdk_apk_hb', 'quicksdk_wx'];

export function hasChannelPayment(): boolean {
  return !WITHOUT_PAYMENT.includes(Core.config.game.operationPlatform);
}

/** The mini-game channel can pay only once it is logged in and configured. */
export function isChannelReady(): boolean {
  const { operationPlatform, offerId, miAppKey, paySignUrl } = Core.config.game;
  if (operationPlatform !== 'quicksdk_wx') return true;
  // Either `miAppKey` or `paySignUrl` is enough, but the login and `offerId` are both required.
  return hasQuickLogin() && !!offerId && !!(miAppKey || paySignUrl);
}

/**
 * Optional texts fall back to the product's id, and a missing or zero count becomes 1.
 */
export function channelRequest(orderId: string, row: ProductRow, success: () => void): PayOrder {
  const productId = row.androidId || row._id;
  // Rounding removes the stray digits that dividing by 100 can leave. The result goes out both as
  // `goodsPrice` and as `buyQuantity`.
  const price = MathUtils.fixedRound(channelPrice(row), 2);
  const serverId = String(LoginInfo.server?.id);
  return {
    productId,
    productName: row.name || row._id,
    productDesc: row.desc || row.name || row._id,
    goodsPrice: price,
    outTradeNo: orderId,
    buyQuantity: price,
    payType: 2,
    mode: 'goods',
    serverId,
    roleId: String(SPlayer.Inst.id),
    extraInfo: [serverId, LoginInfo.roleId, LoginInfo.open_id, orderId].join('-'),
    count: row.count || 1,
    success,
    fail: (error) => TDTrackMgr.trackPayFail(orderId, productId, reasonOf(error)),
  };
}

/**
 * The platform list is checked before the build type. On a listed platform 600 becomes 6;
 * elsewhere an English build turns 499 cents into 4.99, and other builds send `amountInYuan` as it
 * is. A missing amount counts as 0.
 */
function channelPrice({ amountInYuan = 0, amountInCents = 0 }: ProductRow): number {
  if (PRICED_IN_HUNDREDTHS.includes(Core.config.game.operationPlatform)) return amountInYuan / 100;
  return BuildConfig.BuildType === EnumBuildType.EN ? amountInCents / 100 : amountInYuan;
}

/**
 * An error object gives its `errMsg` first, then its `message`, and is written out whole as JSON
 * if it has neither.
 */
function reasonOf(error: unknown): string {
  if (!error) return 'pay_fail';
  if (typeof error === 'string') return error;
  const message = isRecord(error) && (error.errMsg || error.message);
  return message ? String(message) : JSON.stringify(error);
}
