import { type ColumnsOf, table, text } from '#bundles/excel/table';

/** The workshop's buildings: unlock level, product and price. Ads and main tasks rely on this order. */
const buildings = [
  ['炼金坊', 'Alchemy', 6, '10002', 500, 50],
  ['卷轴坊', 'Scriptorium', 9, '90000', 1, 100],
  ['宝石坊', 'Gem Cutter', 16, '50000', 1, 200],
  ['图纸坊', 'Drawing Room', 12, '40000', 2, 150],
] as const;

const studioTable = table(
  'Studio',
  buildings.map(([cn, en, unlock, id, count, price], i) => ({
    _id: i + 1,
    name: text(cn, en),
    unlock,
    unlockCost: { count: price },
    reward: { id, count },
  })),
);

export default studioTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Studio: ColumnsOf<typeof studioTable>;
  }
}
