import { type ColumnsOf, table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';
import { pointBoxes } from '#bundles/excel/world/tasks';

const weeklyActiveRewardsTable = table(
  'WeeklyActiveRewards',
  pointBoxes(
    gives({ coins: 10000 }),
    gives({ scrolls: 20 }),
    gives({ vouchers: 15, wallRunes: 5 }),
    gives({ fineGemKeys: 1 }),
    gives({ vouchers: 35, diamonds: 300 }),
  ),
);

export default weeklyActiveRewardsTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    WeeklyActiveRewards: ColumnsOf<typeof weeklyActiveRewardsTable>;
  }
}
