/*
 * Describes the guild shop's wares as short tuples and turns them into rows, looking up each
 * good's item id in Item by its key.
 */
import { type ColumnsOf, table } from '#bundles/excel/table';
import type { Good } from '#bundles/excel/things/goods';
import { Item } from '#main/player/items/Item';

const Daily = 1;
const Weekly = 2;

/**
 * The five values after the good are all numbers, so swapping two of them still compiles.
 */
type Ware = readonly [
  good: Good,
  count: number,
  price: number,
  limit: number,
  times: number,
  guildLevel: number,
];

/**
 * The gemKeys entry, for example, sells one key for 150, up to ten times a week, from guild level
 * 3.
 */
const wares: readonly Ware[] = [
  ['shards', 10, 60, Daily, 5, 1],
  ['coins', 5000, 50, Daily, 3, 1],
  ['scrolls', 5, 80, Daily, 3, 1],
  ['drawings', 8, 80, Daily, 3, 2],
  ['wallRunes', 1, 100, Daily, 3, 2],
  ['circleShards', 20, 100, Daily, 3, 3],
  ['gemKeys', 1, 150, Weekly, 10, 3],
  ['fineGemKeys', 1, 600, Weekly, 3, 4],
  ['coreChoices', 1, 150, Weekly, 5, 2],
  ['scrollChoices', 1, 200, Weekly, 5, 5],
  ['purpleGems', 1, 1500, Weekly, 1, 6],
  ['orangeGems', 1, 6000, Weekly, 1, 8],
];

const guildShopTable = table(
  'GuildShop',
  wares.map(([good, count, price, limitType, times, guildLevel], i) => ({
    _id: i + 1,
    itemID: Item[good],
    count,
    price,
    limitType,
    times,
    guildLevel,
  })),
);

export default guildShopTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    GuildShop: ColumnsOf<typeof guildShopTable>;
  }
}
