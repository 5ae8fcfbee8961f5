/*
 * Turns an ordered list of cards into reward rows, where the position of a card decides both its
 * id and its weight.
 */
import { type ColumnsOf, table } from '#bundles/excel/table';
import type { Good } from '#bundles/excel/things/goods';
import { Item } from '#main/player/items/Item';

/** The cards of the pool, the grand prizes first. */
const cards: readonly (readonly [good: Good, count: number])[] = [
  ['orangeGems', 1],
  ['purpleGems', 2],
  ['diamonds', 500],
  ['scrollChoices', 3],
  ['fineGemKeys', 2],
  ['drawingChoices', 3],
  ['wands', 30],
  ['wands', 20],
  ['wands', 20],
  ['wallRunes', 5],
  ['washing', 20],
  ['drawings', 30],
  ['scrolls', 20],
  ['gems', 1],
  ['coins', 10000],
  ['coins', 5000],
  ['drawings', 15],
  ['scrolls', 10],
  ['wallStones', 30],
  ['coins', 3000],
];

/**
 * The first four cards weigh 20 and the other sixteen 100, 1680 in total. Inserting a card shifts
 * the ids after it and may push a prize out of the light group.
 */
const darkmoonRewardTable = table(
  'DarkmoonReward',
  cards.map(([good, count], i) => ({ _id: 1001 + i, reward: Item[good], count, weight: i < 4 ? 20 : 100 })),
);

export default darkmoonRewardTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    DarkmoonReward: ColumnsOf<typeof darkmoonRewardTable>;
  }
}
