/*
 * Lists the gifts for the totals of `heroCarnival`, with 'activityValue' as the threshold column.
 */
import { heroCarnival } from '#bundles/excel/carnivals';
import { giftsBy } from '#bundles/excel/goods';
import { table } from '#bundles/excel/table';

export default table('HeroCarnivalTotal', giftsBy('activityValue', heroCarnival.totals));
