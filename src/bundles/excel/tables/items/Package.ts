import { type ColumnsOf, table } from '#bundles/excel/table';

/** Contents that several boxes share. */
const packageTable = table('Package', [
  {
    _id: 'supply',
    reward: [
      { id: '10002', count: 5000, rtype: 0 },
      { id: '40000', count: 10, rtype: 0 },
      { id: '90000', count: 10, rtype: 0 },
      { id: '50000', count: 1, rtype: 0 },
    ],
  },
]);

export default packageTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Package: ColumnsOf<typeof packageTable>;
  }
}
