import { type ColumnsOf, table } from '#bundles/excel/table';
import { giftsBy } from '#bundles/excel/things/goods';

/** Boxes for the number of free items claimed in a week. */
const adShopRewardsTable = table(
  'AdShopRewards',
  giftsBy('frequency', {
    5: { diamonds: 30 },
    15: { gemKeys: 3 },
    30: { diamonds: 100 },
    50: { fineGemKeys: 2 },
    70: { purpleGems: 1 },
  }),
);

export default adShopRewardsTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    AdShopRewards: ColumnsOf<typeof adShopRewardsTable>;
  }
}
