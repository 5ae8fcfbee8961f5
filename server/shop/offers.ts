/** Selling the rows of "ShopNew". Each row belongs to a shop, whose rules some family declares. */

import { ProductType } from '#main/net/contracts/orders';
import { CHOICE_BOXES, PayType } from '#main/net/contracts/shop';
import type { Call, World } from '#server/Call';
import { settleDueOrders } from '#server/orders/openOrders';
import { type Product, product } from '#server/orders/product';
import { grant, pay, times } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { demand, ReplyCode } from '#server/Refusal';
import { numberOf, type Stack, type TableRow } from '#server/StaticTables';

export type Offer = TableRow<'ShopNew'>;

export interface ShopRule {
  /** Whether the player may buy this row now. A shop without this is always open. */
  isOpen?(offer: Offer, call: Call): boolean;
  /** When the row's purchase count starts anew. Otherwise it stays until `restock`. */
  renews?(offer: Offer): 'daily' | 'weekly' | undefined;
  /** Runs after the goods are granted. */
  onSold?(offer: Offer, count: number, call: Call): void;
}

declare module '#server/family' {
  interface Family {
    /** The shops that this family runs, by `shopType`. Rows of an undeclared shop aren't sold. */
    shops?: Readonly<Record<number, ShopRule>>;
  }
}

export function shopOf({ families }: World, offer: Offer): ShopRule | undefined {
  return families.all.find(({ shops }) => shops?.[offer.shopType])?.shops?.[offer.shopType];
}

/** Refuses unless the row's shop is open and the player has this many purchases left. */
export function demandOnSale(offer: Offer, call: Call, count = 1): void {
  const shop = shopOf(call, offer);
  demand(shop && (shop.isOpen?.(offer, call) ?? true), ReplyCode.Locked, `Offer ${offer._id} is not on sale`);
  const bought = call.player.character.global.shopNewExchange[offer._id]?.count ?? 0;
  demand(bought + count <= numberOf(offer.payTimes), ReplyCode.UsedUp, `Offer ${offer._id} is sold out`);
}

/** Counts a purchase and grants its goods. It never refuses, so a paid order can be delivered with it. */
export function deliverOffer(
  offer: Offer,
  call: Call,
  count = 1,
  goods = call.tables.stacks(offer, 'payReward'),
): void {
  const { shopNewExchange } = call.player.character.global;
  const id = String(offer._id);
  shopNewExchange[id] = { id, count: (shopNewExchange[id]?.count ?? 0) + count, time: call.clock.now };
  grant(call, times(goods, count));
  shopOf(call, offer)?.onSold?.(offer, count, call);
}

/** The product type of one shop's rows that cost money. */
export const paidOffers = (shopType: number): Product =>
  product('ShopNew', {
    check(offer, call) {
      demand(offer.shopType === shopType, ReplyCode.NotPossible, `Offer ${offer._id} is from another shop`);
      demandOnSale(offer, call);
    },
    deliver: deliverOffer,
  });

/** The product types that sell rows of "ShopNew" and count them as `deliverOffer` does. */
const OFFER_PRODUCTS = [
  ProductType.RankPayShop,
  ProductType.DarkMoonShop,
  ProductType.LuckyTreasureShop,
  ProductType.SkillResearchShop,
  ProductType.SkillPack,
  ProductType.PushedPack,
];

/** Sells a row that is free, earned with an ad or paid with items. */
export function sellOffer(offer: Offer | undefined, call: Call, count = 1, chosen = ''): void {
  demand(offer, ReplyCode.NotPossible, 'There is no such offer');
  demand(offer.payType !== PayType.Money, ReplyCode.NotPossible, `Offer ${offer._id} is sold by order`);
  demand(offer.payType !== PayType.Ad || count === 1, ReplyCode.NotPossible, 'One ad earns one claim');
  demandOnSale(offer, call, count);
  if (offer.payItem) pay(call, [{ id: offer.payItem, count: numberOf(offer.payCost) * count }]);
  deliverOffer(offer, call, count, goodsWithChoice(offer, call, chosen));
}

function goodsWithChoice(offer: Offer, { tables }: World, chosen: string): Stack[] {
  const goods = tables.stacks(offer, 'payReward');
  const [box, ...rest] = goods;
  if (!CHOICE_BOXES.includes(box?.id)) return goods;
  const isInBox = tables.stacks(tables.row('itemBox', box.id), 'value').some(({ id }) => id === chosen);
  demand(isInBox, ReplyCode.NotPossible, 'The box needs a choice');
  return [{ id: chosen, count: box.count }, ...rest];
}

/**
 * Sets the player's counts of the matching rows back, for example when an event begins. The entries stay, since
 * the exchange shop's badge lights only for a row that has one.
 */
export function restock(player: PlayerState, { tables }: World, matches: (offer: Offer) => boolean): void {
  const { shopNewExchange } = player.character.global;
  for (const id of Object.keys(shopNewExchange)) {
    const offer = tables.row('ShopNew', id);
    if (offer && matches(offer)) shopNewExchange[id] = { id, count: 0 };
  }
  settleDueOrders(player, OFFER_PRODUCTS, ({ productId }) => {
    const offer = tables.row('ShopNew', productId);
    return offer && matches(offer) ? tables.stacks(offer, 'payReward') : undefined;
  });
}
