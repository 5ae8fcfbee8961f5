/*
 * Numbers the bargains by their place in the list and opens them all at guild level 2. The rows
 * hold only the full price, not how far it can fall.
 */
import { type ColumnsOf, table } from '#bundles/excel/table';
import { type Goods, gives } from '#bundles/excel/things/goods';

/** The daily bargains, whose price the members haggle down together. */
const bargains: readonly (readonly [price: number, goods: Goods])[] = [
  [600, { scrollChoices: 5, coins: 20000 }],
  [800, { fineGemKeys: 4 }],
  [800, { drawingChoices: 8 }],
  [1000, { purpleGems: 1, washing: 30 }],
  [1200, { wallRunes: 20, scrollChoices: 3 }],
];

/**
 * Ids follow position, so a new bargain goes at the end if the others are to keep theirs.
 */
const guildDuoDuoTable = table(
  'GuildDuoDuo',
  bargains.map(([price, goods], i) => ({ _id: i + 1, price, items: gives(goods), guildLevel: 2 })),
);

export default guildDuoDuoTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    GuildDuoDuo: ColumnsOf<typeof guildDuoDuoTable>;
  }
}
