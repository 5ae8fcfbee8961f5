import { type ColumnsOf, table, text } from '#bundles/excel/table';
import { Item } from '#main/player/items/Item';

/** The workshop's buildings: unlock level, product and price. Ads and main tasks rely on this order. */
export const buildings = [
  ['炼金坊', 'Alchemy Lab', 6, 'coins', 500, 50],
  ['卷轴坊', 'Scriptorium', 9, 'scrolls', 1, 100],
  ['宝石坊', 'Gem Cutter', 16, 'gems', 1, 200],
  ['图纸坊', 'Drafting Room', 12, 'drawings', 2, 150],
] as const;

const studioTable = table(
  'Studio',
  buildings.map(([cn, en, unlock, good, count, price], i) => ({
    _id: i + 1,
    name: text(cn, en),
    unlock,
    unlockCost: { count: price },
    reward: { id: Item[good], count },
  })),
);

export default studioTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Studio: ColumnsOf<typeof studioTable>;
  }
}
