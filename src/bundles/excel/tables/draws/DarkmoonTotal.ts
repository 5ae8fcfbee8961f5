/*
 * Maps six prank counts, from 5 to 120, to gifts through giftsBy, which receives extractNum as the
 * key name, and registers the table's columns.
 */
import { type ColumnsOf, table } from '#bundles/excel/table';
import { giftsBy } from '#bundles/excel/things/goods';

/** Rewards for the number of pranks. */
const darkmoonTotalTable = table(
  'DarkmoonTotal',
  giftsBy('extractNum', {
    5: { wands: 20 },
    15: { diamonds: 150 },
    30: { wands: 50 },
    50: { purpleGems: 1 },
    80: { wands: 100 },
    120: { orangeGems: 1 },
  }),
);

export default darkmoonTotalTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    DarkmoonTotal: ColumnsOf<typeof darkmoonTotalTable>;
  }
}
