/*
 * Gives scrolls at 600, scroll choices at 3000 and an orange gem at 9800, the same three marks
 * that LanternRecharge uses.
 */
import { spendingGifts } from '#bundles/excel/offers/seasons';
import { type ColumnsOf, type Text, table } from '#bundles/excel/table';

/** Rewards for money paid. */
const naFuRard2Table = table(
  'NaFuRard2',
  spendingGifts(201, { 600: { scrolls: 30 }, 3000: { scrollChoices: 5 }, 9800: { orangeGems: 1 } }),
);

export default naFuRard2Table;

declare module '#main/tables/store/Tables' {
  interface Tables {
    NaFuRard2: ColumnsOf<typeof naFuRard2Table> & { name?: Text };
  }
}
