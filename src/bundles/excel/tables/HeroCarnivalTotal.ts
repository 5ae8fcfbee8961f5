import { heroCarnival, totalRows } from '#bundles/excel/carnivals';
import { table } from '#bundles/excel/table';

export default table('HeroCarnivalTotal', totalRows(heroCarnival));
