/*
 * Has fundTable build the rows of GuardFoundation1 and adds their column types to Tables.
 */
import { fundTable } from '#bundles/excel/offers/funds';
import type { ColumnsOf } from '#bundles/excel/table';

const guardFoundation1Table = fundTable('GuardFoundation1');

export default guardFoundation1Table;

declare module '#main/tables/store/Tables' {
  interface Tables {
    GuardFoundation1: ColumnsOf<typeof guardFoundation1Table>;
  }
}
