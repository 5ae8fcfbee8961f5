/*
 * Has fundTable build the rows of GuardFoundation4 and makes them known to Tables by that name.
 */
import { fundTable } from '#bundles/excel/offers/funds';
import type { ColumnsOf } from '#bundles/excel/table';

const guardFoundation4Table = fundTable('GuardFoundation4');

export default guardFoundation4Table;

declare module '#main/tables/store/Tables' {
  interface Tables {
    GuardFoundation4: ColumnsOf<typeof guardFoundation4Table>;
  }
}
