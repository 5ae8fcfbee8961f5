/*
 * Runs an order from its creation to its delivery. Creating one stores it as `created`, a payment
 * command moves it to `charged` or `paid`, and `global_check_order` delivers a `paid` one and
 * deletes it from `openOrders`. What is sold comes from the product registry of the families,
 * through an offer with a price, a check and a delivery. Requests may be repeated at each step
 * without a second order, payment or delivery.
 */
import {
  type OpenOrder,
  OrderAnswer,
  orderContracts,
  testPaymentContracts,
} from '#main/net/contracts/orders';
import { Item } from '#main/player/items/Item';
import type { Call } from '#server/Call';
import { developerOnly, implement } from '#server/commands/command';
import { family } from '#server/family';
import { demandNoDeliveryDue, openOrders } from '#server/orders/openOrders';
import type { Offer } from '#server/orders/product';
import { capTime } from '#server/player/capTime';
import { countOf, grant, pay } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';

/** A product has one open order at most, so a repeated request can't lead to a second payment. */
const openOrderOf = (player: PlayerState, type: number, productId: string): OpenOrder | undefined =>
  openOrders(player).find((order) => order.type === type && order.productId === productId);

const orderIdOf = ({ character }: PlayerState, serial: number): string => `${character.id}_${serial}`;

/** Orders are numbered, and only their delivery closes them. */
function wasIssued(player: PlayerState, orderId: string): boolean {
  // The serial is read from the text, and the whole id is then rebuilt and compared. For character
  // 7 with three orders, `7_3` passes, `7_4` is out of range, and `7_03` fails because it is
  // rebuilt as `7_3`. The split relies on a character id without an underscore.
  const serial = Number(orderId.split('_')[1]);
  const isInRange = Number.isInteger(serial) && serial >= 1 && serial <= player.orderCount;
  return isInRange && orderId === orderIdOf(player, serial);
}

function offerOf({ families, tables }: Call, type: number, productId: string): Offer {
  // An unknown type and an unknown product end in the same refusal.
  const offer = families.products.get(String(type))?.(tables, productId);
  demand(offer, ReplyCode.NotPossible, `There is no product ${productId} of type ${type}`);
  return offer;
}

/**
 * Runs again at payment what was checked at creation, since the player's state may have changed in
 * between.
 */
function demandPayable(call: Call, { type, productId }: OpenOrder): Offer {
  demandNoDeliveryDue(call.player, type);
  const offer = offerOf(call, type, productId);
  offer.check(call);
  return offer;
}

function deliver(call: Call, { orderId, type, productId, lateGoods }: OpenOrder): void {
  const { character } = call.player;
  const { global } = character;
  // The offer is looked up before anything changes, so a product that no longer exists leaves the
  // order open and the totals untouched.
  const offer = offerOf(call, type, productId);
  const amount = offer.price;
  delete global.openOrders[orderId];
  character.recharge += amount;
  global.recharge_gift_total += amount;
  global.recharge_gift_total2 = (global.recharge_gift_total2 ?? 0) + amount;
  // An order with `lateGoods` receives exactly those stacks. `offer.deliver` is then not run, so
  // the purchase isn't booked here, but the totals above count it like any other.
  if (lateGoods) grant(call, lateGoods);
  else offer.deliver(call);
  call.did('recharged', amount);
}

const orderCommands = implement(orderContracts, {
  global_create_order: ({ type: typeText, id }, call) => {
    const { player } = call;
    const type = Number(typeText);
    const open = openOrderOf(player, type, id);
    // The check applies to a new order and to one that is still unpaid. An order past that state
    // is returned without it, because a limit reached meanwhile must not hide an order that has
    // been paid.
    if (!open || open.state === 'created') offerOf(call, type, id).check(call);
    if (open) return { orderid: open.orderId, state: open.state };
    // The counter rises before use, so the first serial is 1, the lower bound in `wasIssued`.
    const orderId = orderIdOf(player, ++player.orderCount);
    player.character.global.openOrders[orderId] = { orderId, type, productId: id, state: 'created' };
    return { orderid: orderId, state: 'created' };
  },

  global_use_recharge_item: ({ type, id }, call) => {
    const order = openOrderOf(call.player, type, id);
    demand(order, ReplyCode.NotPossible, `The product ${id} was not ordered`);
    if (order.state === 'created') {
      // The argument is evaluated first, so a refusal in `demandPayable` comes before any voucher
      // is taken. Any state other than `created` skips this block, so a repeated request costs
      // nothing.
      pay(call, [{ id: Item.vouchers, count: demandPayable(call, order).price }]);
      order.state = 'charged';
      order.paidAt = call.clock.now;
    }
    // The reply to a repeated request may be the only one that arrives.
    return { items: { [Item.vouchers]: { id: Item.vouchers, count: countOf(call.player, Item.vouchers) } } };
  },

  /** Delivers in the transaction that confirms, so the reply carries exactly what the order granted. */
  global_check_order: ({ orderId }, call) => {
    // Closed orders are deleted, so the serial is what tells them from invented ones: an issued id
    // without an open order was delivered already and is answered as a repeat.
    demand(wasIssued(call.player, orderId), OrderAnswer.unknown, `There is no order ${orderId}`);
    const order = call.player.character.global.openOrders[orderId];
    if (!order) return { isRepeat: true, isLate: undefined };
    demand(order.state === 'paid', OrderAnswer.pending, 'The payment has not arrived');
    const isLate = !!order.lateGoods;
    deliver(call, order);
    return { isRepeat: false, isLate };
  },
});

const testPaymentCommands = implement(testPaymentContracts, {
  global_test_payment: ({ orderId }, call) => {
    const order = openOrders(call.player).find((each) => each.orderId === orderId);
    demand(order, ReplyCode.NotPossible, `There is no open order ${orderId}`);
    demandPayable(call, order);
    // Goes straight to `paid`, so the next `global_check_order` delivers, and no vouchers are
    // spent.
    order.state = 'paid';
    order.paidAt = call.clock.now;
  },
});

declare module '#server/player/PlayerState' {
  interface PlayerState {
    orderCount: number;
  }
}

declare module '#server/deeds/Deed' {
  interface Deeds {
    /** A paid order was delivered. The amount is its price in vouchers. */
    recharged: undefined;
  }
}

export default family({
  commands: { ...orderCommands, ...developerOnly(testPaymentCommands) },
  blank: {
    orderCount: 0,
    character: { recharge: 0, global: { openOrders: {}, recharge_gift_total: 0, recharge_gift_total2: 0 } },
  },
  capTimes(player, { clock }) {
    for (const order of openOrders(player)) capTime(order, 'paidAt', clock.now);
  },
});
