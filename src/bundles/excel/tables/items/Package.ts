import { table } from '#bundles/excel/table';

/** Contents that several boxes share. */
export default table('Package', [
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
