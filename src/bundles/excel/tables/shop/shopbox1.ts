import { chests, shownOdds } from '#bundles/excel/offers/draws';
import { table } from '#bundles/excel/table';

/** The odds of the common chest. */
export default table('shopbox1', shownOdds(chests[0]!));
