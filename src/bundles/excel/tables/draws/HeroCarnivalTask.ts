import { heroCarnival, taskRows } from '#bundles/excel/offers/carnivals';
import { table } from '#bundles/excel/table';

export default table('HeroCarnivalTask', taskRows(heroCarnival));
