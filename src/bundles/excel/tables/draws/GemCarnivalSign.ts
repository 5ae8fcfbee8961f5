import { gemCarnival, signRows } from '#bundles/excel/offers/carnivals';
import { table } from '#bundles/excel/table';

export default table('GemCarnivalSign', signRows(gemCarnival.signs));
