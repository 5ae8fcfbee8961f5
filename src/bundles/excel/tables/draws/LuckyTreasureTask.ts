/*
 * Repeats one list of nine tasks for each treasure template, so all editions share targets and
 * rewards and differ in id and templateId.
 */
import { treasureTemplates } from '#bundles/excel/offers/events';
import { type ColumnsOf, table } from '#bundles/excel/table';
import type { Good } from '#bundles/excel/things/goods';
import { Item } from '#main/player/items/Item';

type Task = readonly [kind: number, value: number, reward: Good, count: number];

/**
 * The order matters because the position becomes part of the id. One edition pays 16 treasure keys
 * and 100 diamonds in total.
 */
const tasks: readonly Task[] = [
  [705, 5, 'treasureKeys', 1],
  [705, 20, 'treasureKeys', 2],
  [717, 100, 'treasureKeys', 1],
  [717, 400, 'treasureKeys', 3],
  [712, 10, 'treasureKeys', 2],
  [6, 3, 'diamonds', 50],
  [15, 3, 'diamonds', 50],
  [709, 20, 'treasureKeys', 2],
  [10, 1000, 'treasureKeys', 5],
];

/** The thousands part of a task's id is its edition. */
const luckyTreasureTaskTable = table(
  'LuckyTreasureTask',
  treasureTemplates.flatMap((templateId, edition) =>
    tasks.map(([taskType, value, reward, count], i) => ({
      _id: 1000 * (edition + 1) + i + 1,
      templateId,
      taskType,
      taskCondition: { value },
      Reward: Item[reward],
      count,
      rtype: 0,
    })),
  ),
);

/**
 * As editions count from 0, the third task of the second one gets 1000 × 2 + 2 + 1 = 2003.
 */
export default luckyTreasureTaskTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    LuckyTreasureTask: ColumnsOf<typeof luckyTreasureTaskTable>;
  }
}
