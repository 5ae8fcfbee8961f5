import { type ColumnsOf, table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';
import { pointBoxes } from '#bundles/excel/world/tasks';

const dailyActiveRewardsTable = table(
  'DailyActiveRewards',
  pointBoxes(
    gives({ coins: 2000 }),
    gives({ scrolls: 5 }),
    gives({ drawings: 8, vouchers: 3 }),
    gives({ gemKeys: 1 }),
    gives({ diamonds: 60, vouchers: 7 }),
  ),
);

export default dailyActiveRewardsTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    DailyActiveRewards: ColumnsOf<typeof dailyActiveRewardsTable>;
  }
}
