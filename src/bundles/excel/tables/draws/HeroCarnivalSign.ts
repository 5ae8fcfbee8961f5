/*
 * Passes the sign-in gifts of heroCarnival through signRows, the same builder that the gem
 * carnival's sign table uses.
 */
import { heroCarnival, signRows } from '#bundles/excel/offers/carnivals';
import { type ColumnsOf, table } from '#bundles/excel/table';

const heroCarnivalSignTable = table('HeroCarnivalSign', signRows(heroCarnival.signs));

export default heroCarnivalSignTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    HeroCarnivalSign: ColumnsOf<typeof heroCarnivalSignTable>;
  }
}
