import { funds, tierId } from '#bundles/excel/offers/funds';
import { type ColumnsOf, table } from '#bundles/excel/table';

const foundationTypeTable = table(
  'FoundationType',
  funds.map(({ table: type, name, counts, first }, i) => ({
    _id: i + 1,
    name,
    type,
    order: i + 1,
    condition: { type: counts, value: first },
    cost1: tierId(i + 1, 1),
    cost2: tierId(i + 1, 2),
    RebateRate: 500,
  })),
);

export default foundationTypeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    FoundationType: ColumnsOf<typeof foundationTypeTable>;
  }
}
