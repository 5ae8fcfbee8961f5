/*
 * Passes the sign-in gifts of gemCarnival through signRows, so the rewards are edited in the
 * carnival definition, not here.
 */
import { gemCarnival, signRows } from '#bundles/excel/offers/carnivals';
import { type ColumnsOf, table } from '#bundles/excel/table';

const gemCarnivalSignTable = table('GemCarnivalSign', signRows(gemCarnival.signs));

export default gemCarnivalSignTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    GemCarnivalSign: ColumnsOf<typeof gemCarnivalSignTable>;
  }
}
