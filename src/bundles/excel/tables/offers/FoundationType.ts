/*
 * Gives each fund a row that names its reward table, its unlock condition and its two paid tiers.
 * The tier ids lead to FoundationLevel rows, and RebateRate advertises the best return among the
 * tracks.
 */
import { funds, returnOf, tierId, tracks } from '#bundles/excel/offers/funds';
import { type ColumnsOf, table } from '#bundles/excel/table';

const foundationTypeTable = table(
  'FoundationType',
  funds.map((fund, i) => ({
    _id: i + 1,
    name: fund.name,
    type: fund.table,
    order: i + 1,
    condition: { type: fund.counts, value: fund.first },
    cost1: tierId(i + 1, 1),
    cost2: tierId(i + 1, 2),
    RebateRate: Math.max(...tracks.map((track) => returnOf(fund, track))),
  })),
);

export default foundationTypeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    FoundationType: ColumnsOf<typeof foundationTypeTable>;
  }
}
