/*
 * Comes from the same seasonPacks builder as LanternShop and WomenShop, with only the prefix and
 * the label differing.
 */
import { seasonPacks } from '#bundles/excel/offers/seasons';
import { type ColumnsOf, table, text } from '#bundles/excel/table';

const newYearShopTable = table('NewYearShop', seasonPacks('NY', text('新年', 'New Year')));

export default newYearShopTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    NewYearShop: ColumnsOf<typeof newYearShopTable>;
  }
}
