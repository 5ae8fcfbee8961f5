import type { OpenOrder } from '#main/net/contracts/orders';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';

export const openOrders = ({ character }: PlayerState): OpenOrder[] =>
  Object.values(character.global.openOrders);

/** Limits count deliveries, and products of one type may share a limit, so a sale waits for those that are due. */
export function demandNoDeliveryDue(player: PlayerState, type: number): void {
  const isDue = openOrders(player).some((order) => order.type === type && order.state !== 'created');
  demand(!isDue, ReplyCode.TooSoon, 'An earlier purchase is still being delivered');
}
