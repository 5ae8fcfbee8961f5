/** What goods cost in diamonds. Every badge that praises an offer is worked out from it. */

import { giftPacks } from '#bundles/excel/offers/giftPacks';
import shop from '#bundles/excel/tables/shop/Shop';
import { gives } from '#bundles/excel/things/goods';
import type { Stack } from '#bundles/excel/things/items';
import { Item } from '#main/player/items/Item';

const DIAMONDS_PER_YUAN = 10;

export const inDiamonds = (yuan: number): number => DIAMONDS_PER_YUAN * yuan;

/** What one draw of an event costs in diamonds at the cheapest. A ticket or a key pays for one, too. */
export const drawPrices = { treasureKeys: 56, researchTickets: 60, masks: 48 };

type Price = readonly [id: string, diamonds: number];
/** Diamonds for one of each item. What isn't sold for diamonds counts for nothing. */
type Prices = ReadonlyMap<string, number>;

function lowest(prices: readonly Price[]): Prices {
  const result = new Map<string, number>();
  for (const [id, diamonds] of prices) {
    if (diamonds > 0) result.set(id, Math.min(diamonds, result.get(id) ?? diamonds));
  }
  return result;
}

/** The usual prices: those of the shop's shelves. */
export const shelfPrices = lowest([
  [Item.diamonds, 1],
  [Item.treasureKeys, drawPrices.treasureKeys],
  [Item.researchTickets, drawPrices.researchTickets],
  [Item.masks, drawPrices.masks],
  ...shop.rows.map(({ itemID, count, price }): Price => [itemID, price / count]),
]);

/** Some gift packs hold a single kind of goods, for less than on the shelves. */
const packPrices = giftPacks.flatMap(({ diamonds, goods }): Price[] => {
  const [{ id, count }, ...others] = gives(goods);
  return others.length ? [] : [[id, diamonds / count]];
});

const lowestPrices = lowest([...shelfPrices, ...packPrices]);
const priceOf = (id: string): number => lowestPrices.get(id)!;

/**
 * Goods that are sold only for other coins are priced in radiant gem keys, at the cheapest rate of any shop. A choice
 * of scrolls counts as ten random ones.
 */
const prices: Prices = new Map([
  ...lowestPrices,
  [Item.purpleGems, 2 * priceOf(Item.fineGemKeys)],
  [Item.orangeGems, 6 * priceOf(Item.fineGemKeys)],
  [Item.shards, 0.01 * priceOf(Item.fineGemKeys)],
  [Item.scrollChoices, 10 * priceOf(Item.scrolls)],
]);

const worthOf = (goods: readonly Stack[], by: Prices): number =>
  goods.reduce((sum, { id, count }) => sum + count * (by.get(id) ?? 0), 0);

/** What goods are worth, in percent of their price in diamonds. */
export const valueOf = (goods: readonly Stack[], diamonds: number): number =>
  10 * Math.floor((10 * worthOf(goods, prices)) / diamonds);

/** The tenths of their worth that goods cost. Nothing unless they are cheaper than elsewhere. */
export function tenthsOf(goods: readonly Stack[], diamonds: number, by = prices): number | undefined {
  const tenths = Math.ceil((10 * diamonds) / worthOf(goods, by));
  return tenths < 10 ? tenths : undefined;
}
