/*
 * Supplies seven pairs of gifts to signRows, in order. Over the whole run the first gifts of the
 * pairs hold 5 treasure keys and the second gifts 11, besides the other goods.
 */
import { signRows } from '#bundles/excel/offers/carnivals';
import { type ColumnsOf, table } from '#bundles/excel/table';

const luckyTreasureSignTable = table(
  'LuckyTreasureSign',
  signRows([
    [{ treasureKeys: 1 }, { treasureKeys: 3 }],
    [{ coins: 5000 }, { diamonds: 200 }],
    [{ treasureKeys: 1 }, { treasureKeys: 3 }],
    [{ scrolls: 10 }, { scrollChoices: 3 }],
    [{ treasureKeys: 1 }, { treasureKeys: 5 }],
    [{ gems: 1 }, { purpleGems: 1 }],
    [{ treasureKeys: 2 }, { crystals: 1 }],
  ]),
);

export default luckyTreasureSignTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    LuckyTreasureSign: ColumnsOf<typeof luckyTreasureSignTable>;
  }
}
