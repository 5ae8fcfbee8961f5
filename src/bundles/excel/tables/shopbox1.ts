import { shelfChests, shownOdds } from '#bundles/excel/chests';
import { table } from '#bundles/excel/table';

export default table('shopbox1', shownOdds(shelfChests[0]!));
