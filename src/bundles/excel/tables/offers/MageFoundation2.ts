/*
 * Has fundTable build the rows of MageFoundation2; the name passed and the Tables key must agree.
 */
import { fundTable } from '#bundles/excel/offers/funds';
import type { ColumnsOf } from '#bundles/excel/table';

const mageFoundation2Table = fundTable('MageFoundation2');

export default mageFoundation2Table;

declare module '#main/tables/store/Tables' {
  interface Tables {
    MageFoundation2: ColumnsOf<typeof mageFoundation2Table>;
  }
}
