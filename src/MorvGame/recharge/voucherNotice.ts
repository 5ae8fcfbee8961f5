/*
 * Posts an order's details as a form, marked as paid by voucher, and reports whether the server
 * answered. The player and server come from the current login, and the amount is the voucher price
 * rounded to two decimals.
 */
import type { Order } from '#game/recharge/Order';
import { MathUtils } from '#main/core/util/MathUtils';
import { voucherPrice } from '#main/net/contracts/orders';
import { FORM_TYPE } from '#main/net/http/HttpProto';
import { NO_REPLY } from '#main/net/http/noReply';
import { LoginInfo } from '#main/net/LoginInfo';
import { NetworkClient, readReply } from '#main/net/NetworkClient';
import { ServerConfig } from '#main/net/ServerConfig';
import { SPlayer } from '#main/player/SPlayer';

/** Tells the server that an order's voucher payment is complete. Repeating the notice is harmless. */
export function sendVoucherNotice({ orderId, config }: Order, done: (hasArrived: boolean) => void): void {
  const notice = {
    app_id: '',
    productId: config._id,
    server_id: LoginInfo.server?.id,
    serviceId: LoginInfo.server?.id,
    role_id: SPlayer.Inst.id,
    account_id: LoginInfo.open_id,
    cp_order_id: orderId,
    pay_money: MathUtils.fixedRound(voucherPrice(config), 2),
    cp_ext: '',
    trade_no: '',
    sign: '',
    is_voucher: 1,
  };
  // Anything but `NO_REPLY` counts as arrived, even a reply that reports an error, so `done(true)`
  // doesn't mean that the server accepted the order.
  NetworkClient.DoPostAsync(
    `${ServerConfig.serverUrl}/test_recharge`,
    { cmd: 'test_recharge' },
    notice,
    (text: string) => done(readReply(text).r !== NO_REPLY),
    { 'Content-Type': FORM_TYPE },
  );
}
