import { seasonPacks } from '#bundles/excel/offers/seasons';
import { table, text } from '#bundles/excel/table';

export default table('LanternShop', seasonPacks('LF', text('元宵', 'Lantern')));
