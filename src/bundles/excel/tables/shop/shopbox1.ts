/*
 * Publishes the odds that `shownOdds` computes for the first chest, so the order of `chests`
 * decides which one appears.
 */
import { chests, shownOdds } from '#bundles/excel/offers/draws';
import { type ColumnsOf, table } from '#bundles/excel/table';

/** The odds of the common chest. */
const shopbox1Table = table('shopbox1', shownOdds(chests[0]!));

export default shopbox1Table;

declare module '#main/tables/store/Tables' {
  interface Tables {
    shopbox1: ColumnsOf<typeof shopbox1Table> & { heroSpecial?: number };
  }
}
