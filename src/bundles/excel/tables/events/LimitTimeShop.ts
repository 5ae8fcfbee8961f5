/*
 * Puts every limited pack on the shelf in list order, whether it costs diamonds or money, with a
 * daily quota.
 */
import { limitPacks, limitShop } from '#bundles/excel/offers/limitPacks';
import { type ColumnsOf, table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

const Diamonds = 1;
const Money = 2;
const Daily = 1;

/**
 * A money pack has price 0 here because its price stands in LimitShopGift under the same id. A
 * diamond pack carries its own price.
 */
const limitTimeShopTable = table(
  'LimitTimeShop',
  limitPacks.map(({ id, name, goods, price, forMoney, times }, i) => ({
    _id: id,
    type: limitShop,
    order: i + 1,
    name,
    itemType: 2,
    giftValue: gives(goods).map((stack) => ({ ...stack, weight: 100 })),
    shopType: forMoney ? Money : Diamonds,
    price: forMoney ? 0 : price,
    shopTimes: times,
    quotaType: Daily,
  })),
);

export default limitTimeShopTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    LimitTimeShop: ColumnsOf<typeof limitTimeShopTable> & { icon?: string; debris?: number };
  }
}
