import type { OpenOrder } from '#main/net/contracts/orders';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';
import type { Stack } from '#server/StaticTables';

export const openOrders = ({ character }: PlayerState): OpenOrder[] =>
  Object.values(character.global.openOrders);

const isDue = ({ state }: OpenOrder): boolean => state !== 'created';

/**
 * A delivery can come after the event or the day that was paid for. Whoever ends one of these decides here what the
 * orders that are still due will give: what they would have given in time, without a claim to what begins now.
 */
export function settleDueOrders(
  player: PlayerState,
  types: readonly number[],
  goodsOf: (order: OpenOrder) => Stack[] | undefined,
): void {
  for (const order of openOrders(player)) {
    if (isDue(order) && types.includes(order.type)) order.lateGoods ??= goodsOf(order);
  }
}

/** Limits count deliveries, and products of one type may share a limit, so a sale waits for those that are due. */
export function demandNoDeliveryDue(player: PlayerState, type: number): void {
  const isWaiting = openOrders(player).some((order) => order.type === type && isDue(order));
  demand(!isWaiting, ReplyCode.TooSoon, 'An earlier purchase is still being delivered');
}
