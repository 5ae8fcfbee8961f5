import { price } from '#bundles/excel/offers/prices';
import { table, text } from '#bundles/excel/table';

export default table('LuckyTreasureSignAdvanced', [
  { _id: 'LT1001', name: text('高级幸运签到', 'Advanced Lucky Check-in'), ...price(30) },
]);
