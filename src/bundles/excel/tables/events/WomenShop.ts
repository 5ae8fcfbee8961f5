/*
 * Fills the Women's Day shop with what seasonPacks makes for the WD prefix, leaving the rows as
 * they come.
 */
import { seasonPacks } from '#bundles/excel/offers/seasons';
import { type ColumnsOf, table, text } from '#bundles/excel/table';

const womenShopTable = table('WomenShop', seasonPacks('WD', text('女神节', "Women's Day")));

export default womenShopTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    WomenShop: ColumnsOf<typeof womenShopTable>;
  }
}
