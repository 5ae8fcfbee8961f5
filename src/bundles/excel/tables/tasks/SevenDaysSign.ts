import { type ColumnsOf, table } from '#bundles/excel/table';
import { rewards } from '#bundles/excel/world/tasks';

/** The weekly sign-in: the free reward, and the extra one for the pass. */
const days = [
  [rewards('10002', 3000), rewards('10001', 50)],
  [rewards('90000', 5), rewards('90000', 15)],
  [rewards('40000', 8), rewards('Gbox1', 2)],
  [rewards('10001', 50), rewards('10001', 120)],
  [rewards('SupplyBox', 1), rewards('wallskillup', 5)],
  [rewards('wallup', 30), rewards('60001', 10)],
  [rewards('Gbox1', 2), rewards('Gbox2', 2)],
];

const sevenDaysSignTable = table(
  'SevenDaysSign',
  days.map(([freeRewards, seniorRewards], i) => ({ _id: i + 1, freeRewards, seniorRewards, fillCheck: 20 })),
);

export default sevenDaysSignTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    SevenDaysSign: ColumnsOf<typeof sevenDaysSignTable>;
  }
}
