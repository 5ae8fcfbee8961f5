import { ONCE_EVER, offerContracts, PayType, ShopType } from '#main/net/contracts/shop';
import { implement } from '#server/commands/command';
import { family, type Upkeep } from '#server/family';
import { pay } from '#server/player/items';
import { demand, ReplyCode } from '#server/Refusal';
import { numberOf } from '#server/StaticTables';
import { deliverOffer, demandOnSale, restock, shopOf } from '#server/shop/offers';

const commands = implement(offerContracts, {
  global_shopNewExchange: ({ id, count }, call) => {
    const offer = call.tables.row('ShopNew', id);
    demand(offer, ReplyCode.NotPossible, `There is no offer ${id}`);
    demand(offer.payType !== PayType.Money, ReplyCode.NotPossible, `Offer ${id} is sold by order`);
    demand(offer.payType !== PayType.Ad || count === 1, ReplyCode.NotPossible, 'One ad earns one claim');
    demandOnSale(offer, call, count);
    if (offer.payItem) pay(call, [{ id: offer.payItem, count: numberOf(offer.payCost) * count }]);
    deliverOffer(offer, call, count);
    return { shopNewExchange: call.player.character.global.shopNewExchange };
  },
});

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
    [ShopType.Exchange]: { renews: ({ payLimit }) => (payLimit === ONCE_EVER ? undefined : 'weekly') },
  },
});
