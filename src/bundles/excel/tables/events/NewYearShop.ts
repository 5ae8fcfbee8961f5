import { seasonPacks } from '#bundles/excel/offers/seasons';
import { table, text } from '#bundles/excel/table';

export default table('NewYearShop', seasonPacks('NY', text('新年', 'New Year')));
