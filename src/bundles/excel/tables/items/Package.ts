/*
 * Defines a reward bundle under the id supply, with gives() expanding the short list of goods into
 * the stored reward.
 */
import { type ColumnsOf, table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

/** Contents that several boxes share. */
const packageTable = table('Package', [
  {
    _id: 'supply',
    reward: gives({ coins: 5000, drawings: 10, scrolls: 10, gems: 1 }),
  },
]);

export default packageTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Package: ColumnsOf<typeof packageTable>;
  }
}
