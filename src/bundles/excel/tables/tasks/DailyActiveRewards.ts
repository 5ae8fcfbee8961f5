import { type ColumnsOf, table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';
import { pointBoxes } from '#bundles/excel/world/tasks';

const dailyActiveRewardsTable = table(
  'DailyActiveRewards',
  pointBoxes(
    gives({ coins: 2000 }),
    gives({ scrolls: 5 }),
    gives({ vouchers: 2, drawings: 8 }),
    gives({ gemKeys: 1 }),
    gives({ vouchers: 5, diamonds: 60 }),
  ),
);

export default dailyActiveRewardsTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    DailyActiveRewards: ColumnsOf<typeof dailyActiveRewardsTable>;
  }
}
