import { spendingGifts } from '#bundles/excel/offers/seasons';
import { table } from '#bundles/excel/table';

/** For money paid. */
export default table(
  'NaFuRard2',
  spendingGifts(201, { 600: { scrolls: 30 }, 3000: { scrollChoices: 5 }, 9800: { orangeGems: 1 } }),
);
