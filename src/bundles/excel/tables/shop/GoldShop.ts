/*
 * Builds the diamond packs sold for real money from pairs of a price in yuan and an amount of
 * diamonds.
 */
import { price } from '#bundles/excel/offers/prices';
import { type ColumnsOf, table, text } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

/**
 * Every pack gives 10 diamonds per yuan. The position makes the id, so the 30 yuan pack is '1_2';
 * its `firstCharge` of 300 brings the first purchase to 600.
 */
const packs = [
  [6, 60],
  [30, 300],
  [68, 680],
  [128, 1280],
  [328, 3280],
  [648, 6480],
] as const;

/** Diamonds for real money; the first purchase of each pack doubles them. */
const goldShopTable = table(
  'GoldShop',
  packs.map(([yuan, gold], i) => ({
    _id: `1_${i + 1}`,
    type: 1,
    activity: 0,
    channel: 0,
    gold,
    firstCharge: gold,
    name: text(`${gold}钻石`, `${gold} Diamonds`),
    items: gives({ diamonds: gold }),
    ...price(yuan),
    androidCost: price(yuan).cost,
  })),
);

export default goldShopTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    GoldShop: ColumnsOf<typeof goldShopTable>;
  }
}
