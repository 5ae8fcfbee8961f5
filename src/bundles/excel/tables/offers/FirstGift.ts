import { price } from '#bundles/excel/offers/prices';
import { type ColumnsOf, table, text } from '#bundles/excel/table';
import { glyphCore } from '#bundles/excel/things/glyphs';
import { piece } from '#bundles/excel/things/goods';
import { rewards } from '#bundles/excel/world/tasks';

/** A staff for two skill series. */
const staff = piece(2, 5, 4, 1, 2);

/** Three tiers, each paid out over three days. */
const firstGiftTable = table('FirstGift', [
  {
    _id: 1001,
    title: text('初心礼', 'First Gift'),
    adtext: text('橙色法杖，立即到手', 'An orange staff,yours at once'),
    openLevel: 3,
    items1: [staff, ...rewards('10001', 100, '10002', 10000)],
    items2: rewards('90000', 20, '10002', 10000, '20002', 30),
    items3: rewards('Gbox1', 3, '40000', 20, '20002', 30),
    ...price(6),
  },
  {
    _id: 1002,
    title: text('勇者礼', 'Gift of Courage'),
    adtext: text('璀璨宝石，战力飞升', 'Radiant gems,soaring power'),
    openLevel: 5,
    items1: rewards('5000000', 1, '10001', 300, 'Gbox1', 3),
    items2: rewards('Gbox2', 2, '90000', 40, '20002', 60),
    items3: rewards('500000', 2, '10002', 50000, '20002', 60),
    ...price(30),
  },
  {
    _id: 1003,
    title: text('守护礼', 'Gift of the Guard'),
    adtext: text('自选雕纹，再送稀有外观', 'A glyph of your choice,and a rare outfit too'),
    openLevel: 8,
    items1: [1, 2, 3].map((glyph) => ({ id: glyphCore(glyph, 4), count: 15 })),
    items2: rewards('10001', 600, 'Gbox2', 5, 'wallskillup', 20),
    items3: rewards('sk1002', 60, '5000000', 2, 'FZTP1', 20),
    ...price(68),
  },
]);

export default firstGiftTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    FirstGift: ColumnsOf<typeof firstGiftTable>;
  }
}
