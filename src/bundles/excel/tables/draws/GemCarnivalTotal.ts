import { gemCarnival } from '#bundles/excel/offers/carnivals';
import { table } from '#bundles/excel/table';
import { giftsBy } from '#bundles/excel/things/goods';

export default table('GemCarnivalTotal', giftsBy('activityValue', gemCarnival.totals));
