/*
 * Sets five event milestones from 6 to 328 yuan, again using price() for the amount to reach. Each
 * pays star diamonds, from 20 up to 500, plus one other good. Ids start at 101, apart from those
 * in rechargeRewardGift.
 */
import { price } from '#bundles/excel/offers/prices';
import { type ColumnsOf, table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

/** Rewards for a player's payments during an event. */
const rechargeRewardGift2Table = table('rechargeRewardGift2', [
  { _id: 101, ...price(6), item: gives({ starDiamonds: 20, coins: 10000 }) },
  { _id: 102, ...price(30), item: gives({ starDiamonds: 60, gemKeys: 10 }) },
  { _id: 103, ...price(98), item: gives({ starDiamonds: 150, fineGemKeys: 5 }) },
  { _id: 104, ...price(198), item: gives({ starDiamonds: 300, purpleGems: 2 }) },
  { _id: 105, ...price(328), item: gives({ starDiamonds: 500, orangeGems: 1 }) },
]);

export default rechargeRewardGift2Table;

declare module '#main/tables/store/Tables' {
  interface Tables {
    rechargeRewardGift2: ColumnsOf<typeof rechargeRewardGift2Table>;
  }
}
