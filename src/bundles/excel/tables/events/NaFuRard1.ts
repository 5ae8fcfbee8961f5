import { spendingGifts } from '#bundles/excel/offers/seasons';
import { table } from '#bundles/excel/table';

/** For diamonds spent. */
export default table(
  'NaFuRard1',
  spendingGifts(101, { 1000: { gemKeys: 3 }, 5000: { fineGemKeys: 3 }, 20000: { purpleGems: 2 } }),
);
