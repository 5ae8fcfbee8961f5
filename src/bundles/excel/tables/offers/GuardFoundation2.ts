/*
 * Has fundTable build the rows of GuardFoundation2; the name passed and the Tables key must agree.
 */
import { fundTable } from '#bundles/excel/offers/funds';
import type { ColumnsOf } from '#bundles/excel/table';

const guardFoundation2Table = fundTable('GuardFoundation2');

export default guardFoundation2Table;

declare module '#main/tables/store/Tables' {
  interface Tables {
    GuardFoundation2: ColumnsOf<typeof guardFoundation2Table>;
  }
}
