import { fundTable } from '#bundles/excel/offers/funds';

export default fundTable('MageFoundation1');
