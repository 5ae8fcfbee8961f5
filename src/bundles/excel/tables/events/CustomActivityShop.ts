/*
 * Takes the packs that seasonPacks makes for CA and sets activityType to 1 on each, replacing any
 * value the pack already has there.
 */
import { seasonPacks } from '#bundles/excel/offers/seasons';
import { type ColumnsOf, type Text, table, text } from '#bundles/excel/table';

const customActivityShopTable = table(
  'CustomActivityShop',
  seasonPacks('CA', text('活动', 'Event')).map((pack) => ({ ...pack, activityType: 1 })),
);

export default customActivityShopTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    CustomActivityShop: ColumnsOf<typeof customActivityShopTable> & { type?: number; androidValue?: Text };
  }
}
