import { heroCarnival, signRows } from '#bundles/excel/offers/carnivals';
import { table } from '#bundles/excel/table';

export default table('HeroCarnivalSign', signRows(heroCarnival.signs));
