/*
 * Turns the ring of twelve weighted cells into lottery rows whose ids follow the cell order.
 */
import { type ColumnsOf, table } from '#bundles/excel/table';
import type { Good } from '#bundles/excel/things/goods';
import { Item } from '#main/player/items/Item';

/** The cells around the treasure, in the order the highlight passes over them. */
const cells: readonly (readonly [good: Good, count: number, weight: number])[] = [
  ['crystals', 1, 100],
  ['coins', 2000, 1400],
  ['scrolls', 5, 1200],
  ['gems', 1, 1000],
  ['drawings', 10, 1200],
  ['washing', 5, 900],
  ['diamonds', 30, 800],
  ['coins', 5000, 1000],
  ['fineGemKeys', 1, 300],
  ['scrolls', 10, 800],
  ['wallStones', 20, 900],
  ['purpleGems', 1, 400],
];

/**
 * Ids run from 1001 to 1012, so moving a cell also changes its id. The weights add up to 10000,
 * which makes the 100 of the crystals cell 1 percent of the total.
 */
const luckyTreasureLotteryTable = table(
  'LuckyTreasureLottery',
  cells.map(([good, count, weight], i) => ({ _id: 1001 + i, reward: Item[good], count, weight })),
);

export default luckyTreasureLotteryTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    LuckyTreasureLottery: ColumnsOf<typeof luckyTreasureLotteryTable>;
  }
}
