import { funds, tierId } from '#bundles/excel/offers/funds';
import { table } from '#bundles/excel/table';

export default table(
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
