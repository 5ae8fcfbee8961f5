/*
 * Gives the limited packs sold for money their price columns, reading the pack's price as yuan.
 * The ids are the ones LimitTimeShop uses, so a pack's rows in both tables match.
 */
import { limitPacks, limitShop } from '#bundles/excel/offers/limitPacks';
import { price } from '#bundles/excel/offers/prices';
import { type ColumnsOf, table } from '#bundles/excel/table';

/** The packs of the limited shop that cost money. */
const limitShopGiftTable = table(
  'LimitShopGift',
  limitPacks
    .filter(({ forMoney }) => forMoney)
    .map(({ id, name, price: yuan }) => ({ _id: id, name, activityType: limitShop, ...price(yuan) })),
);

export default limitShopGiftTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    LimitShopGift: ColumnsOf<typeof limitShopGiftTable>;
  }
}
