/*
 * Sells the packs that seasonPacks makes for the LF prefix and the Lantern label, adding no
 * fields.
 */
import { seasonPacks } from '#bundles/excel/offers/seasons';
import { type ColumnsOf, table, text } from '#bundles/excel/table';

const lanternShopTable = table('LanternShop', seasonPacks('LF', text('元宵', 'Lantern')));

export default lanternShopTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    LanternShop: ColumnsOf<typeof lanternShopTable>;
  }
}
