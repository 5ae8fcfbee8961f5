import { chests, shownOdds } from '#bundles/excel/offers/draws';
import { table } from '#bundles/excel/table';

/** The odds of the radiant chest. */
export default table('shopbox2', shownOdds(chests[1]!));
