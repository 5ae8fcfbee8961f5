/*
 * Lists two gifts, each with price columns spread in from `price` and the goods it contains.
 */
import { gives } from '#bundles/excel/goods';
import { price } from '#bundles/excel/prices';
import { table } from '#bundles/excel/table';

export default table('DailyGift', [
  { _id: 'bm101', ...price(1), RebateRate: 500, items: gives({ diamonds: 30, coins: 5000 }) },
  { _id: 'bm102', ...price(3), RebateRate: 600, items: gives({ diamonds: 100 }) },
]);
