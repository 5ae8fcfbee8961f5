/*
 * Starts a payment in the WeChat runtime. The order's payType chooses between game currency, which
 * goes to the runtime directly, and an item, whose data must first be signed with a local key or
 * by the operator's server. Whatever stops the payment beforehand goes through refuse, so the
 * order hears of it by the same fail callback that the runtime's own failures use.
 */
import { Core } from '#main/core/Core';
import { EncryptUtil } from '#main/core/storage/EncryptUtil';
import { FORM_TYPE } from '#main/net/http/HttpProto';
import { LoginInfo } from '#main/net/LoginInfo';
import { readReply } from '#main/net/NetworkClient';
import { textOf } from '#main/net/shape';
import type { PayOrder } from '#main/sdk/ISDK';
import { wechat } from '#main/sdk/wechat/runtime';

const SIGNED_CALL = 'requestMidasPaymentGameItem';
const MARKET = { currencyType: 'CNY', platform: 'android', zoneId: '1' };

/** Pays for game currency (type 1) or, by default, for an item of the game (type 2). */
export function payInWechat(order: PayOrder): void {
  const { offerId } = Core.config.game;
  // A payType that is missing or 0 becomes 2, so only values such as 3 reach the last branch.
  const payType = order.payType || 2;
  if (!offerId) refuse(order, 'offerId not configured');
  else if (payType === 1) payCurrency(order);
  else if (payType === 2) payItem(order);
  else refuse(order, `unsupported payType ${payType}`);
}

function payCurrency(order: PayOrder): void {
  const { offerId, env } = Core.config.game;
  const { requestMidasPayment } = wechat();
  const { buyQuantity, outTradeNo } = order;
  const payment = { ...MARKET, mode: modeOf(order), env, offerId, buyQuantity, outTradeNo };
  if (requestMidasPayment) requestMidasPayment({ ...payment, ...outcomeOf(order) });
  else refuse(order, 'the runtime has no payment');
}

function payItem(order: PayOrder): void {
  const { offerId, env } = Core.config.game;
  const { requestMidasPaymentGameItem } = wechat();
  if (!requestMidasPaymentGameItem) {
    refuse(order, 'the runtime has no payment');
    return;
  }
  // The text is built once because the signature covers exactly this string; the same string must
  // go to the runtime. Fields that are undefined are left out of it by JSON.stringify.
  const signData = JSON.stringify({
    mode: modeOf(order),
    offerId,
    buyQuantity: order.buyQuantity,
    env,
    ...MARKET,
    productId: order.productId,
    goodsPrice: order.goodsPrice,
    outTradeNo: order.outTradeNo,
    attach: order.extraInfo,
  });
  sign(signData, (paySig) => {
    if (paySig) requestMidasPaymentGameItem({ signData, paySig, signature: '', ...outcomeOf(order) });
    else refuse(order, 'the payment was not signed');
  });
}

/** Players can read a key that ships with the client, so a build without one lets the operator sign. */
function sign(signData: string, done: (paySig: string) => void): void {
  const { miAppKey, paySignUrl } = Core.config.game;
  // With a local key, done runs before sign returns; through the server it runs later. If both are
  // configured, the key wins. An empty paySig makes payItem refuse the order.
  if (miAppKey) done(EncryptUtil.calcPaySign(signData, miAppKey, SIGNED_CALL));
  else if (paySignUrl) askToSign(paySignUrl, signData, done);
  else done('');
}

function askToSign(url: string, signData: string, done: (paySig: string) => void): void {
  const { open_id, token, server } = LoginInfo;
  Core.http.post(
    url,
    (_error, reply) => done(textOf(readReply(reply?.data ?? '').paySig)),
    { signData, open_id, token, sid: server?.id },
    null,
    { 'Content-Type': FORM_TYPE },
  );
}

const modeOf = (order: PayOrder) => order.mode || 'goods';

/** There is no time limit: the player may take long to pay. */
const outcomeOf = ({ success, fail }: PayOrder) => ({
  success: (result: unknown) => success?.(result),
  fail: (reason: unknown) => fail?.(reason),
});

function refuse(order: PayOrder, errMsg: string): void {
  console.error('[WechatSDK>pay]>>', errMsg);
  order.fail?.({ errMsg });
}
