/*
 * Exposes the purchase of "ShopNew" offers and restocks them by day and by week, leaving the sale
 * itself to `sellOffer`.
 */
import { ONCE_EVER, offerContracts, ShopType } from '#main/net/contracts/shop';
import { implement } from '#server/commands/command';
import { family, type Upkeep } from '#server/family';
import { isEventPageOpen } from '#server/shop/gates';
import { restock, sellOffer, shopOf } from '#server/shop/offers';

const commands = implement(offerContracts, {
  global_shopNewExchange: ({ id, count, customId }, call) => {
    sellOffer(call.tables.row('ShopNew', id), call, count, customId);
    return { shopNewExchange: call.player.character.global.shopNewExchange };
  },
});

/**
 * Each offer's own shop decides its period. An offer without a shop or a `renews` rule yields
 * undefined, matches neither period and keeps its count.
 */
const renew =
  (period: 'daily' | 'weekly'): Upkeep =>
  (player, world) =>
    restock(player, world, (offer) => shopOf(world, offer)?.renews?.(offer) === period);

export default family({
  commands,
  blank: { character: { global: { shopNewExchange: {} } } },
  newDay: renew('daily'),
  newWeek: renew('weekly'),
  shops: {
    [ShopType.Exchange]: {
      isOpen: (_, call) => isEventPageOpen(call),
      renews: ({ payLimit }) => (payLimit === ONCE_EVER ? undefined : 'weekly'),
    },
  },
});
