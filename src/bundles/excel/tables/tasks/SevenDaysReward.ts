import { type ColumnsOf, table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

const sevenDaysRewardTable = table('SevenDaysReward', [
  { _id: 1, activityValue: 40, itemRewards: gives({ scrolls: 20 }) },
  { _id: 2, activityValue: 80, itemRewards: gives({ vouchers: 20, gemKeys: 3 }) },
  { _id: 3, activityValue: 130, itemRewards: gives({ diamonds: 300 }) },
  { _id: 4, activityValue: 190, itemRewards: gives({ vouchers: 48, fineGemKeys: 2 }) },
  { _id: 5, activityValue: 250, itemRewards: [{ id: 'sk1007', count: 60 }] },
]);

export default sevenDaysRewardTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    SevenDaysReward: ColumnsOf<typeof sevenDaysRewardTable>;
  }
}
