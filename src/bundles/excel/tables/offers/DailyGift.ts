import { price } from '#bundles/excel/offers/prices';
import { type ColumnsOf, type Text, table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

const dailyGiftTable = table('DailyGift', [
  { _id: 'bm101', ...price(1), RebateRate: 500, items: gives({ diamonds: 30, coins: 5000 }) },
  { _id: 'bm102', ...price(3), RebateRate: 600, items: gives({ diamonds: 100, coins: 16000 }) },
]);

export default dailyGiftTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    DailyGift: ColumnsOf<typeof dailyGiftTable> & { name?: Text; title?: Text };
  }
}
