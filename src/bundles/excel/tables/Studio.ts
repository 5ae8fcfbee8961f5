import { table, text } from '#bundles/excel/table';

/** The buildings of the workshop: what each makes, and when it can be bought. */
export default table('Studio', [
  {
    _id: 1,
    name: text('炼金坊', 'Alchemy'),
    unlock: 6,
    unlockCost: { count: 50 },
    reward: { id: '10002', count: 500 },
  },
  {
    _id: 2,
    name: text('卷轴坊', 'Scriptorium'),
    unlock: 9,
    unlockCost: { count: 100 },
    reward: { id: '90000', count: 1 },
  },
  {
    _id: 3,
    name: text('图纸坊', 'Drawing Room'),
    unlock: 12,
    unlockCost: { count: 150 },
    reward: { id: '40000', count: 2 },
  },
  {
    _id: 4,
    name: text('宝石坊', 'Gem Cutter'),
    unlock: 16,
    unlockCost: { count: 200 },
    reward: { id: '50000', count: 1 },
  },
]);
