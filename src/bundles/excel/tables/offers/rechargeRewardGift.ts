/*
 * Sets seven milestones from 6 to 648 yuan, each with its own reward. The columns from price()
 * serve as the total to be reached, not as something on sale. Rows are in rising order, and the
 * diamonds rise with them, from 100 to 2000, next to one or two other goods.
 */
import { price } from '#bundles/excel/offers/prices';
import { type ColumnsOf, table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

/** Rewards for a player's total payments. */
const rechargeRewardGiftTable = table('rechargeRewardGift', [
  { _id: 1, ...price(6), item: gives({ diamonds: 100, scrolls: 20 }) },
  { _id: 2, ...price(30), item: gives({ diamonds: 200, fineGemKeys: 3, drawings: 50 }) },
  { _id: 3, ...price(68), item: gives({ diamonds: 300, purpleGems: 1, wallRunes: 10 }) },
  { _id: 4, ...price(128), item: gives({ diamonds: 500, fineGemKeys: 10, scrollChoices: 5 }) },
  { _id: 5, ...price(198), item: gives({ diamonds: 800, orangeGems: 1, drawingChoices: 5 }) },
  { _id: 6, ...price(328), item: gives({ diamonds: 1200, scrollChoices: 10, wallRunes: 40 }) },
  { _id: 7, ...price(648), item: gives({ diamonds: 2000, orangeGems: 3, washingBags: 100 }) },
]);

export default rechargeRewardGiftTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    rechargeRewardGift: ColumnsOf<typeof rechargeRewardGiftTable>;
  }
}
