/*
 * Paying takes two steps: the server creates the order, and then the runtime charges for it. The
 * runtime gets the trade order's id, while `onPaid` gets the game's own order id from the same
 * reply.
 */
import { Core } from '#main/core/Core';
import { FORM_TYPE } from '#main/net/http/HttpProto';
import { LoginInfo } from '#main/net/LoginInfo';
import { NetworkClient, readReply } from '#main/net/NetworkClient';
import { textOf } from '#main/net/shape';
import { TDTrackMgr } from '#main/sdk/analytics/TDTrackMgr';
import { byteDance } from '#main/sdk/bytedance/runtime';

/** Creates a trade order and pays it in the TikTok runtime. */
export function payOnTikTok(
  product: { type: string; id: string; customId: string },
  onPaid: (orderId: string) => void,
  onFail?: () => void,
): void {
  const { open_id, token, loginInfo_TikTok } = LoginInfo;
  const pay = (text: string) => {
    const reply = readReply(text);
    const orderId = textOf(reply.orderid);
    const trade_order_id = textOf(reply.trade_order_id);
    // Covers failures after the order exists, so that the tracked event can name it.
    const fail = (error: unknown) => {
      TDTrackMgr.trackPayFail(orderId, product.id, error ? JSON.stringify(error) : 'pay_fail');
      onFail?.();
    };
    const runtime = byteDance();
    // Without both ids there is no order to pay, so the caller is told but no payment failure is
    // tracked.
    if (!orderId || !trade_order_id) onFail?.();
    else if (runtime?.pay) runtime.pay({ trade_order_id, success: () => onPaid(orderId), fail });
    else fail({ errMsg: 'the runtime has no payment' });
  };
  NetworkClient.DoPostAsync(
    `https://${Core.config.game.httpServer05}/createTikTokOrder`,
    { cmd: 'createTikTokOrder' },
    { ...product, sid: loginInfo_TikTok.sid, open_id, token },
    pay,
    { 'Content-Type': FORM_TYPE },
  );
}
