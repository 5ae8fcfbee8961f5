/*
 * Flattens three rounds of four gem point targets into rows for event 503001. The targets keep
 * rising across the rounds, from 100 to 12000, rather than starting low again.
 */
import { type ColumnsOf, table } from '#bundles/excel/table';
import { type Goods, gives } from '#bundles/excel/things/goods';

/** Gem point targets for each round of the gem rush. */
const turns: readonly (readonly [points: number, reward: Goods][])[] = [
  [
    [100, { gemKeys: 2 }],
    [300, { washing: 10 }],
    [600, { diamonds: 60 }],
    [1000, { fineGemKeys: 1 }],
  ],
  [
    [1500, { gemKeys: 5 }],
    [2200, { washing: 20 }],
    [3000, { diamonds: 120 }],
    [4000, { fineGemKeys: 2 }],
  ],
  [
    [5500, { gemKeys: 10 }],
    [7000, { washingBags: 10 }],
    [9000, { diamonds: 200 }],
    [12000, { purpleGems: 1 }],
  ],
];

/**
 * The id holds the round in its hundreds and the target's place in the rest: the third target of
 * round 2 is 100 * 2 + 2 + 1 = 203.
 */
const timeLimitedRankTaskRewardTable = table(
  'TimeLimitedRankTaskReward',
  turns.flatMap((tasks, turn) =>
    tasks.map(([points, reward], i) => ({
      _id: 100 * (turn + 1) + i + 1,
      templateId: 503001,
      cycle: turn + 1,
      taskCondition: { X: points },
      taskReward: gives(reward),
    })),
  ),
);

export default timeLimitedRankTaskRewardTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    TimeLimitedRankTaskReward: ColumnsOf<typeof timeLimitedRankTaskRewardTable>;
  }
}
