/*
 * Defines a single paid sign-in whose price fields come from price(30). The declared type also
 * allows an androidCost, which the row doesn't name itself.
 */
import { price } from '#bundles/excel/offers/prices';
import { type ColumnsOf, type Text, table, text } from '#bundles/excel/table';

const luckyTreasureSignAdvancedTable = table('LuckyTreasureSignAdvanced', [
  { _id: 'LT1001', name: text('高级幸运签到', 'Premium Check-in'), ...price(30) },
]);

export default luckyTreasureSignAdvancedTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    LuckyTreasureSignAdvanced: ColumnsOf<typeof luckyTreasureSignAdvancedTable> & { androidCost?: Text };
  }
}
