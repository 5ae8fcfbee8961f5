import { gemCarnival, taskRows } from '#bundles/excel/offers/carnivals';
import { table } from '#bundles/excel/table';

export default table('GemCarnivalTask', taskRows(gemCarnival));
