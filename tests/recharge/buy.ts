import { VOUCHER } from '#main/net/contracts/orders';
import { PostQueue } from '#main/net/http/PostQueue';
import { shown, tap } from '#tests/engine/headless';
import { playUntil } from '#tests/launch/game';
import type { TestPlayer } from '#tests/server/play';

const DEAREST = 648;

/** Buys a product on the server with vouchers that it adds first. Returns the confirmation, or a refusal. */
export async function buyProduct(player: TestPlayer, type: number, id: string | number) {
  const order = await player.post('global_create_order', { type: String(type), id, customId: '' });
  if (order.r !== 0) return order;
  await player.give({ [VOUCHER]: DEAREST });
  await player.do('global_use_recharge_item', { type, id });
  await player.sendVoucherNotice(String(order.orderid), String(id));
  return player.do('global_check_order', { orderId: order.orderid });
}

/**
 * For a game opened with `openCity`: confirms the voucher pop-up that a buy button opens, and waits for the order
 * to be fulfilled. On the fake clock, tap "useCard/bg/footer/confirm" instead.
 */
export async function confirmVouchers(): Promise<void> {
  await playUntil(() => shown('useCard/bg')?.scaleX === 1);
  tap('useCard/bg/footer/confirm');
  await playUntil(() => !PostQueue.holds(/recharge_item|test_recharge|check_order/));
}
