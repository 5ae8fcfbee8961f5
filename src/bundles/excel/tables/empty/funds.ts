import type { fundTable } from '#bundles/excel/offers/funds';
import { type ColumnsOf, emptyTables } from '#bundles/excel/table';

/** Further funds. The first two reach to the end of the game. */
export default emptyTables(
  'GuardFoundation2',
  'GuardFoundation3',
  'GuardFoundation4',
  'MageFoundation2',
  'MageFoundation3',
);

type FundColumns = ColumnsOf<ReturnType<typeof fundTable>>;

declare module '#main/tables/store/Tables' {
  interface Tables {
    GuardFoundation2: FundColumns;
    GuardFoundation3: FundColumns;
    GuardFoundation4: FundColumns;
    MageFoundation2: FundColumns;
    MageFoundation3: FundColumns;
  }
}
