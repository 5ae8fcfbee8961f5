/*
 * Generates 14 celebration packs, for levels 5 to 70, whose contents and diamond price grow with
 * the level.
 */
import { price } from '#bundles/excel/offers/prices';
import { valueOf } from '#bundles/excel/offers/worth';
import { type ColumnsOf, curve, table, text } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

/** A one-time pack for diamonds after every fifth level. Only the older panel sells it for money. */
const giftInShopTable = table(
  'GiftInShop',
  curve(1, 14, (n) => {
    const level = 5 * n;
    const diamonds = 20 + 60 * n;
    // Odd packs hold four plain gem keys, even ones a single fine key. Pack 4 is for level 20 and
    // gives 30 scrolls, 30 drawings and one fine key for 260 diamonds.
    const items = gives({
      scrolls: 10 + 5 * n,
      drawings: 10 + 5 * n,
      ...(n % 2 ? { gemKeys: 4 } : { fineGemKeys: 1 }),
    });
    // The rebate is measured against the diamond price, not the yuan one.
    return {
      _id: n,
      Condition: level,
      title: text(`第${level}关庆典`, `Stage ${level} Celebration`),
      adtext: text('通关好礼，限购一次', 'A gift for coming this far. Once only!'),
      price: diamonds,
      ...price(n <= 4 ? 6 : 12),
      RebateRate: valueOf(items, diamonds),
      items,
    };
  }),
);

export default giftInShopTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    GiftInShop: ColumnsOf<typeof giftInShopTable>;
  }
}
