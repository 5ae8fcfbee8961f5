import { type ColumnsOf, table } from '#bundles/excel/table';
import { pointBoxes, rewards } from '#bundles/excel/world/tasks';

const dailyActiveRewardsTable = table(
  'DailyActiveRewards',
  pointBoxes(
    rewards('10002', 2000),
    rewards('90000', 5),
    rewards('40000', 8, '666666', 3),
    rewards('Gbox1', 1),
    rewards('10001', 60, '666666', 7),
  ),
);

export default dailyActiveRewardsTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    DailyActiveRewards: ColumnsOf<typeof dailyActiveRewardsTable>;
  }
}
