/*
 * Has fundTable build the rows of GuardFoundation3, whose column types Tables then takes from the
 * result.
 */
import { fundTable } from '#bundles/excel/offers/funds';
import type { ColumnsOf } from '#bundles/excel/table';

const guardFoundation3Table = fundTable('GuardFoundation3');

export default guardFoundation3Table;

declare module '#main/tables/store/Tables' {
  interface Tables {
    GuardFoundation3: ColumnsOf<typeof guardFoundation3Table>;
  }
}
