/*
 * Has fundTable build the rows of MageFoundation1 and adds their column types to Tables.
 */
import { fundTable } from '#bundles/excel/offers/funds';
import type { ColumnsOf } from '#bundles/excel/table';

const mageFoundation1Table = fundTable('MageFoundation1');

export default mageFoundation1Table;

declare module '#main/tables/store/Tables' {
  interface Tables {
    MageFoundation1: ColumnsOf<typeof mageFoundation1Table>;
  }
}
