/*
 * Lists the arena shop's wares as short tuples and expands them into rows with named columns.
 */
import { type ColumnsOf, table } from '#bundles/excel/table';
import type { Good } from '#bundles/excel/things/goods';
import { Item } from '#main/player/items/Item';

const Unlimited = 0;
const Daily = 1;
const Forever = 2;

/**
 * `times` belongs to `limit`: the unlimited ware carries 0, the limited ones 1 to 5.
 */
type Ware = readonly [good: Good, count: number, price: number, limit: number, times: number];

const wares: readonly Ware[] = [
  ['coins', 5000, 40, Unlimited, 0],
  ['scrolls', 5, 60, Daily, 5],
  ['drawings', 8, 60, Daily, 5],
  ['washing', 5, 80, Daily, 3],
  ['gemKeys', 1, 120, Daily, 3],
  ['fineGemKeys', 1, 500, Daily, 1],
  ['scrollChoices', 10, 2000, Forever, 3],
  ['orangeGems', 1, 5000, Forever, 2],
];

/**
 * Ids follow position, so a ware added anywhere but at the end renumbers those after it.
 */
const arenashopTable = table(
  'Arenashop',
  wares.map(([good, count, price, limitType, times], i) => ({
    _id: i + 1,
    itemID: Item[good],
    count,
    price,
    limitType,
    times,
  })),
);

export default arenashopTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Arenashop: ColumnsOf<typeof arenashopTable>;
  }
}
