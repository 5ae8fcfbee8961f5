import { type ColumnsOf, table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';
import { pointBoxes } from '#bundles/excel/world/tasks';

const weeklyActiveRewardsTable = table(
  'WeeklyActiveRewards',
  pointBoxes(
    gives({ coins: 10000 }),
    gives({ scrolls: 20 }),
    gives({ wallRunes: 5, vouchers: 20 }),
    gives({ fineGemKeys: 1 }),
    gives({ diamonds: 300, vouchers: 50 }),
  ),
);

export default weeklyActiveRewardsTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    WeeklyActiveRewards: ColumnsOf<typeof weeklyActiveRewardsTable>;
  }
}
