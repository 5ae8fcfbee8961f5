/*
 * Sells two small packs for 1 and 3 yuan and rates what each is worth against its price.
 */
import { price } from '#bundles/excel/offers/prices';
import { inDiamonds, valueOf } from '#bundles/excel/offers/worth';
import { type ColumnsOf, type Text, table } from '#bundles/excel/table';
import { type Goods, gives } from '#bundles/excel/things/goods';

/**
 * The goods are expanded once, so the list that is rated is the very list the player gets. The
 * price is converted to diamonds first to make both sides comparable.
 */
const pack = (_id: string, yuan: number, goods: Goods) => {
  const items = gives(goods);
  return { _id, ...price(yuan), RebateRate: valueOf(items, inDiamonds(yuan)), items };
};

const dailyGiftTable = table('DailyGift', [
  pack('bm101', 1, { diamonds: 30, coins: 5000 }),
  pack('bm102', 3, { diamonds: 100, coins: 16000 }),
]);

export default dailyGiftTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    DailyGift: ColumnsOf<typeof dailyGiftTable> & { name?: Text; title?: Text };
  }
}
