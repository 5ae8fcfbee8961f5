import { type ColumnsOf, table } from '#bundles/excel/table';
import { pointBoxes, rewards } from '#bundles/excel/world/tasks';

const weeklyActiveRewardsTable = table(
  'WeeklyActiveRewards',
  pointBoxes(
    rewards('10002', 10000),
    rewards('90000', 20),
    rewards('wallskillup', 5, '666666', 20),
    rewards('Gbox2', 1),
    rewards('10001', 300, '666666', 50),
  ),
);

export default weeklyActiveRewardsTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    WeeklyActiveRewards: ColumnsOf<typeof weeklyActiveRewardsTable>;
  }
}
