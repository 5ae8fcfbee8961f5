/*
 * Does for the second entry of `chests` what "shopbox1" does for the first; reordering that list
 * would swap the odds.
 */
import { chests, shownOdds } from '#bundles/excel/offers/draws';
import { type ColumnsOf, table } from '#bundles/excel/table';

/** The odds of the radiant chest. */
const shopbox2Table = table('shopbox2', shownOdds(chests[1]!));

export default shopbox2Table;

declare module '#main/tables/store/Tables' {
  interface Tables {
    shopbox2: ColumnsOf<typeof shopbox2Table> & { heroSpecial?: number };
  }
}
