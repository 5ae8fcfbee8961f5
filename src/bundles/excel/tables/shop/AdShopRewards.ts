import { type ColumnsOf, table } from '#bundles/excel/table';
import { giftsBy } from '#bundles/excel/things/goods';

/** Boxes for the number of free items claimed in a week. */
const adShopRewardsTable = table(
  'AdShopRewards',
  giftsBy('frequency', {
    8: { diamonds: 30 },
    24: { gemKeys: 3 },
    40: { diamonds: 100 },
    56: { fineGemKeys: 2 },
    72: { purpleGems: 1 },
  }),
);

export default adShopRewardsTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    AdShopRewards: ColumnsOf<typeof adShopRewardsTable>;
  }
}
