/*
 * Builds the reward rows from heroCarnival.totals with activityValue as the key, in the same way
 * as the gem carnival's totals.
 */
import { heroCarnival } from '#bundles/excel/offers/carnivals';
import { type ColumnsOf, table } from '#bundles/excel/table';
import { giftsBy } from '#bundles/excel/things/goods';

const heroCarnivalTotalTable = table('HeroCarnivalTotal', giftsBy('activityValue', heroCarnival.totals));

export default heroCarnivalTotalTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    HeroCarnivalTotal: ColumnsOf<typeof heroCarnivalTotalTable>;
  }
}
