import { price } from '#bundles/excel/offers/prices';
import { table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

export default table('DailyGift', [
  { _id: 'bm101', ...price(1), RebateRate: 500, items: gives({ diamonds: 30, coins: 5000 }) },
  { _id: 'bm102', ...price(3), RebateRate: 600, items: gives({ diamonds: 100 }) },
]);
