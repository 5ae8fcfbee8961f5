import { shelfChests, shownOdds } from '#bundles/excel/chests';
import { table } from '#bundles/excel/table';

export default table('shopbox2', shownOdds(shelfChests[1]!));
