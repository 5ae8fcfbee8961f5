/*
 * Gives each of the three rounds of the gem rush, event 503001, a reward twice the one before. The
 * taskCycle numbers match the cycles in TimeLimitedRankTaskReward.
 */
import { type ColumnsOf, table } from '#bundles/excel/table';
import { type Goods, gives } from '#bundles/excel/things/goods';

const turns: readonly Goods[] = [
  { diamonds: 50, starDiamonds: 30 },
  { diamonds: 100, starDiamonds: 60 },
  { diamonds: 200, starDiamonds: 120 },
];

const timeLimitedRankTaskCycleTable = table(
  'TimeLimitedRankTaskCycle',
  turns.map((reward, i) => ({ _id: i + 1, templateId: 503001, taskCycle: i + 1, taskReward: gives(reward) })),
);

export default timeLimitedRankTaskCycleTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    TimeLimitedRankTaskCycle: ColumnsOf<typeof timeLimitedRankTaskCycleTable>;
  }
}
