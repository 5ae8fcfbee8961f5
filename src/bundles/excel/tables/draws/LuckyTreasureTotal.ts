/*
 * Maps seven draw counts, from 10 to 200, to gifts through giftsBy. Crystals appear twice, 1 at
 * 100 draws and 2 at 200, and the columns are added to Tables.
 */
import { type ColumnsOf, table } from '#bundles/excel/table';
import { giftsBy } from '#bundles/excel/things/goods';

/** Rewards for the number of draws in one edition. */
const luckyTreasureTotalTable = table(
  'LuckyTreasureTotal',
  giftsBy('extractNum', {
    10: { diamonds: 100 },
    25: { fineGemKeys: 2 },
    40: { scrollChoices: 2 },
    70: { purpleGems: 1 },
    100: { crystals: 1 },
    150: { orangeGems: 1 },
    200: { crystals: 2 },
  }),
);

export default luckyTreasureTotalTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    LuckyTreasureTotal: ColumnsOf<typeof luckyTreasureTotalTable>;
  }
}
