import { spendingGifts } from '#bundles/excel/offers/seasons';
import { table } from '#bundles/excel/table';

export default table(
  'LanternRecharge',
  spendingGifts(1, { 600: { gemKeys: 3 }, 3000: { fineGemKeys: 3 }, 9800: { purpleGems: 1 } }),
);
