/*
 * Gives keys at 1000 and 5000 and two purple gems at 20000. Its first argument is 101, where
 * NaFuRard2 passes 201.
 */
import { spendingGifts } from '#bundles/excel/offers/seasons';
import { type ColumnsOf, type Text, table } from '#bundles/excel/table';

/** Rewards for diamonds spent. */
const naFuRard1Table = table(
  'NaFuRard1',
  spendingGifts(101, { 1000: { gemKeys: 3 }, 5000: { fineGemKeys: 3 }, 20000: { purpleGems: 2 } }),
);

export default naFuRard1Table;

declare module '#main/tables/store/Tables' {
  interface Tables {
    NaFuRard1: ColumnsOf<typeof naFuRard1Table> & { name?: Text };
  }
}
