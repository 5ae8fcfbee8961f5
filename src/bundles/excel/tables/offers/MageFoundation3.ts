/*
 * Has fundTable build the rows of MageFoundation3, whose column types Tables then takes from the
 * result.
 */
import { fundTable } from '#bundles/excel/offers/funds';
import type { ColumnsOf } from '#bundles/excel/table';

const mageFoundation3Table = fundTable('MageFoundation3');

export default mageFoundation3Table;

declare module '#main/tables/store/Tables' {
  interface Tables {
    MageFoundation3: ColumnsOf<typeof mageFoundation3Table>;
  }
}
