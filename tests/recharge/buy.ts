import { Item } from '#main/player/items/Item';
import type { TestPlayer } from '#tests/server/play';

const DEAREST = 648;

/** Pays for a product on the server with vouchers that it adds first. Returns the open order, or a refusal. */
export async function payForProduct(player: TestPlayer, type: number, id: string | number) {
  const order = await player.post('global_create_order', { type: String(type), id, customId: '' });
  if (order.r !== 0) return order;
  await player.give({ [Item.vouchers]: DEAREST });
  await player.do('global_use_recharge_item', { type, id });
  await player.sendVoucherNotice(String(order.orderid), String(id));
  return order;
}

/** Buys a product. Returns the confirmation, or a refusal. */
export async function buyProduct(player: TestPlayer, type: number, id: string | number) {
  const order = await payForProduct(player, type, id);
  return order.r === 0 ? player.do('global_check_order', { orderId: order.orderid }) : order;
}
