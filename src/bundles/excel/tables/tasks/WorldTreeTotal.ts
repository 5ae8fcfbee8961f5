import { type ColumnsOf, table } from '#bundles/excel/table';
import { giftsBy } from '#bundles/excel/things/goods';

/** Boxes for the number of times the wish tree was cleared. */
const worldTreeTotalTable = table(
  'WorldTreeTotal',
  giftsBy('drawNum', {
    1: { gemKeys: 5 },
    3: { fineGemKeys: 3 },
    6: { purpleGems: 2 },
    10: { orangeGems: 1, diamonds: 500 },
  }),
);

export default worldTreeTotalTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    WorldTreeTotal: ColumnsOf<typeof worldTreeTotalTable>;
  }
}
