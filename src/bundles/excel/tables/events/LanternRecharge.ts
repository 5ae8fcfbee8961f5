/*
 * Builds rewards for three spending marks. They are integer keys, so enumerating them runs in
 * ascending order however they are written here.
 */
import { spendingGifts } from '#bundles/excel/offers/seasons';
import { type ColumnsOf, type Text, table } from '#bundles/excel/table';

const lanternRechargeTable = table(
  'LanternRecharge',
  spendingGifts(1, { 600: { gemKeys: 3 }, 3000: { fineGemKeys: 3 }, 9800: { purpleGems: 1 } }),
);

export default lanternRechargeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    LanternRecharge: ColumnsOf<typeof lanternRechargeTable> & { name?: Text };
  }
}
