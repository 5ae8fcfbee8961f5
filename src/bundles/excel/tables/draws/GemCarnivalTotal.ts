/*
 * Builds the reward rows from gemCarnival.totals, keyed by activityValue instead of the extractNum
 * that the draw tables pass to giftsBy.
 */
import { gemCarnival } from '#bundles/excel/offers/carnivals';
import { type ColumnsOf, table } from '#bundles/excel/table';
import { giftsBy } from '#bundles/excel/things/goods';

const gemCarnivalTotalTable = table('GemCarnivalTotal', giftsBy('activityValue', gemCarnival.totals));

export default gemCarnivalTotalTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    GemCarnivalTotal: ColumnsOf<typeof gemCarnivalTotalTable>;
  }
}
