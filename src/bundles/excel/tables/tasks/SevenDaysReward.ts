import { type ColumnsOf, table } from '#bundles/excel/table';
import { rewards } from '#bundles/excel/world/tasks';

const sevenDaysRewardTable = table('SevenDaysReward', [
  { _id: 1, activityValue: 40, itemRewards: rewards('90000', 20) },
  { _id: 2, activityValue: 80, itemRewards: rewards('Gbox1', 3, '666666', 30) },
  { _id: 3, activityValue: 130, itemRewards: rewards('10001', 300) },
  { _id: 4, activityValue: 190, itemRewards: rewards('Gbox2', 2, '666666', 68) },
  { _id: 5, activityValue: 250, itemRewards: rewards('sk1007', 60) },
]);

export default sevenDaysRewardTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    SevenDaysReward: ColumnsOf<typeof sevenDaysRewardTable>;
  }
}
