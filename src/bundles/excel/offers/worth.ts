/** What goods cost in the game's own shops. Every badge that praises an offer is worked out from it. */

import shop from '#bundles/excel/tables/shop/Shop';
import type { Stack } from '#bundles/excel/things/items';
import { Item } from '#main/player/items/Item';

const DIAMONDS_PER_YUAN = 10;

export const inDiamonds = (yuan: number): number => DIAMONDS_PER_YUAN * yuan;

/** The diamonds that a single choice gem of quality 4 costs. */
export const GEM_PRICE = 480;

/** Diamonds for one of each item. What no shop sells for diamonds counts for nothing. */
const prices = new Map<string, number>([
  [Item.diamonds, 1],
  [Item.purpleGems, GEM_PRICE],
  // A draw costs one of these, or so many diamonds.
  [Item.treasureKeys, 56],
  [Item.researchTickets, 60],
  [Item.masks, 48],
]);
for (const { itemID, count, price } of shop.rows) {
  const each = price / count;
  if (each > 0) prices.set(itemID, Math.min(each, prices.get(itemID) ?? each));
}

const worthOf = (goods: readonly Stack[]): number =>
  goods.reduce((sum, { id, count }) => sum + count * (prices.get(id) ?? 0), 0);

/** What goods are worth, in percent of their price in diamonds. */
export const valueOf = (goods: readonly Stack[], diamonds: number): number =>
  10 * Math.floor((10 * worthOf(goods)) / diamonds);

/** The tenths of their worth that goods cost. Nothing unless they are cheaper than in the shops. */
export function tenthsOf(goods: readonly Stack[], diamonds: number): number | undefined {
  const tenths = Math.ceil((10 * diamonds) / worthOf(goods));
  return tenths < 10 ? tenths : undefined;
}
