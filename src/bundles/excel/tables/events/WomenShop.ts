import { seasonPacks } from '#bundles/excel/offers/seasons';
import { table, text } from '#bundles/excel/table';

export default table('WomenShop', seasonPacks('WD', text('女神节', "Women's Day")));
