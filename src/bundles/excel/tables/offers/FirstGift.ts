/*
 * Defines the three starter tiers at 6, 30 and 68 yuan, which open at levels 3, 5 and 8. Each has
 * one item list per day, and price() adds the payment columns. Lists that mix gear or single items
 * with ordinary goods spread the result of gives(), so that they stay flat: the first tier's first
 * day is the staff followed by diamonds and coins. The third tier starts with 15 cores for each of
 * glyphs 1 to 3.
 */
import { price } from '#bundles/excel/offers/prices';
import { type ColumnsOf, table, text } from '#bundles/excel/table';
import { glyphCore } from '#bundles/excel/things/glyphs';
import { gives, piece } from '#bundles/excel/things/goods';

/** A staff for two skill series. */
const staff = piece(2, 5, 4, 1, 2);

/** Three tiers, each paid out over three days. */
const firstGiftTable = table('FirstGift', [
  {
    _id: 1001,
    title: text('首充礼包', 'Starter Gift'),
    adtext: text('传说法杖，立即到手', 'A legendary staff, yours at once'),
    openLevel: 3,
    items1: [staff, ...gives({ diamonds: 100, coins: 10000 })],
    items2: gives({ scrolls: 20, coins: 10000, stamina: 30 }),
    items3: gives({ gemKeys: 3, drawings: 20, stamina: 30 }),
    ...price(6),
  },
  {
    _id: 1002,
    title: text('勇者礼', 'Gift of Courage'),
    adtext: text('璀璨宝石，战力飞升', 'Radiant gems, soaring power'),
    openLevel: 5,
    items1: gives({ orangeGems: 1, diamonds: 300, gemKeys: 3 }),
    items2: gives({ fineGemKeys: 2, scrolls: 40, stamina: 60 }),
    items3: gives({ purpleGems: 2, coins: 50000, stamina: 60 }),
    ...price(30),
  },
  {
    _id: 1003,
    title: text('守护礼', 'Gift of the Guard'),
    adtext: text('自选雕纹，再送稀有皮肤', 'A glyph of your choice, and a rare outfit too'),
    openLevel: 8,
    items1: [1, 2, 3].map((glyph) => ({ id: glyphCore(glyph, 4), count: 15 })),
    items2: gives({ diamonds: 600, fineGemKeys: 5, wallRunes: 20 }),
    items3: [{ id: 'sk1002', count: 60 }, ...gives({ orangeGems: 2, circleCores: 20 })],
    ...price(68),
  },
]);

export default firstGiftTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    FirstGift: ColumnsOf<typeof firstGiftTable>;
  }
}
