/*
 * Defines two products sold for money: the rank packs, which are "ShopNew" offers, and the event
 * packs of "CustomActivityShop". Each has a check before the sale and a delivery that counts the
 * purchase and grants the content. The daily reset settles due event pack orders and then clears
 * both counts.
 */
import { ProductType } from '#main/net/contracts/orders';
import { RaceType } from '#main/net/contracts/races';
import type { Keyed } from '#main/player/records';
import { family } from '#server/family';
import { settleDueOrders } from '#server/orders/openOrders';
import { product } from '#server/orders/product';
import { grant } from '#server/player/items';
import { demand, ReplyCode } from '#server/Refusal';
import { deliverOffer, demandOnSale } from '#server/shop/offers';

/** A rank rush's shop has the number of its event kind. */
const RUSH_SHOPS: readonly number[] = Object.values(RaceType);

declare module '#server/player/PlayerState' {
  interface PlayerState {
    /** Today's purchases by row of "CustomActivityShop". */
    eventPacksBought: Keyed<number>;
  }
}

/** The packs that the rank rushes and the diamond store sell for money. */
export default family({
  blank: { eventPacksBought: {}, character: { global: { TimeLimitedRankPayShop: {} } } },
  newDay(player, { tables }) {
    // The callback tells what a due order contains, looked up by its product id.
    settleDueOrders(player, [ProductType.CustomActivityShop], ({ productId }) =>
      tables.stacks(tables.row('CustomActivityShop', productId), 'items'),
    );
    player.eventPacksBought = {};
    player.character.global.TimeLimitedRankPayShop = {};
  },
  products: {
    [ProductType.RankPayShop]: product('ShopNew', {
      check(offer, call) {
        // A pack qualifies through its shop number or through a row of its own in
        // "TimeLimitedRankPayShop". Without this check, any other "ShopNew" offer could be ordered
        // as a rank pack.
        const isRankPack =
          RUSH_SHOPS.includes(offer.shopType) || call.tables.row('TimeLimitedRankPayShop', offer._id);
        demand(isRankPack, ReplyCode.NotPossible, `Offer ${offer._id} is not a rank pack`);
        demandOnSale(offer, call);
      },
      deliver(offer, call) {
        const id = String(offer._id);
        const bought = call.player.character.global.TimeLimitedRankPayShop;
        // Counts the purchase under a string id, in addition to what `deliverOffer` does.
        bought[id] = { id, count: (bought[id]?.count ?? 0) + 1 };
        deliverOffer(offer, call);
      },
    }),

    [ProductType.CustomActivityShop]: product('CustomActivityShop', {
      check({ _id, times }, { player }) {
        demand(
          (player.eventPacksBought[_id] ?? 0) < times,
          ReplyCode.UsedUp,
          `Pack ${_id} is sold out today`,
        );
      },
      deliver(pack, call) {
        const { eventPacksBought } = call.player;
        eventPacksBought[pack._id] = (eventPacksBought[pack._id] ?? 0) + 1;
        grant(call, call.tables.stacks(pack, 'items'));
      },
    }),
  },
});
