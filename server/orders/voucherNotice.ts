import { textOf } from '#main/net/shape';
import type { Reply } from '#main/player/records';
import type { Realm } from '#server/Realm';
import { ReplyCode } from '#server/Refusal';

/**
 * Handles the completion notice of a voucher payment. The notice is unsigned, so none of its figures count: it
 * only completes an order whose vouchers this server has taken itself.
 */
export function acceptVoucherNotice(realm: Realm | undefined, notice: Record<string, unknown>): Reply {
  const isAccepted = realm?.transact(({ call }) => {
    const character = call.other(textOf(notice.account_id))?.character;
    if (!character || String(character.id) !== textOf(notice.role_id)) return false;
    const order = Object.values(character.global.openOrders).find(
      ({ orderId, productId }) =>
        orderId === textOf(notice.cp_order_id) && productId === textOf(notice.productId),
    );
    if (!order || order.state === 'created') return false;
    order.state = 'paid';
    return true;
  });
  return isAccepted
    ? { r: ReplyCode.Good }
    : { r: ReplyCode.NotPossible, msg: 'No such order awaits a notice' };
}
