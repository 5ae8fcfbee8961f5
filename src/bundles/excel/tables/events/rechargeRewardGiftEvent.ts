import { type ColumnsOf, table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

/** Rewards for the number of days with a purchase in the resource mall. */
const rechargeRewardGiftEventTable = table('rechargeRewardGiftEvent', [
  { _id: 1, num: 3, item: gives({ gemKeys: 5 }) },
  { _id: 2, num: 7, item: gives({ fineGemKeys: 3 }) },
  { _id: 3, num: 15, item: gives({ purpleGems: 1 }) },
  { _id: 4, num: 30, item: gives({ orangeGems: 1 }) },
]);

export default rechargeRewardGiftEventTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    rechargeRewardGiftEvent: ColumnsOf<typeof rechargeRewardGiftEventTable>;
  }
}
