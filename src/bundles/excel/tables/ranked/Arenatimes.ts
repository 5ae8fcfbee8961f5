/*
 * Holds a single row, whose `limitType` 1 is the number that Arenashop calls `Daily`.
 */
import { type ColumnsOf, table } from '#bundles/excel/table';

const arenatimesTable = table('Arenatimes', [{ _id: 1, count: 1, price: 30, times: 5, limitType: 1 }]);

export default arenatimesTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Arenatimes: ColumnsOf<typeof arenatimesTable>;
  }
}
