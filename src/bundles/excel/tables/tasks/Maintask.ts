import { type ColumnsOf, table } from '#bundles/excel/table';

/** The main task chain: kind and target count. It follows the order in which levels unlock features. */
const chain: readonly (readonly [kind: number, number: number])[] = [
  [1, 1],
  [6, 1],
  [1, 2],
  [9, 1],
  [2, 1],
  [1, 3],
  [9, 5],
  [10, 1],
  [1, 4],
  [6, 5],
  [8, 3],
  [1, 5],
  [26, 1],
  [28, 1],
  [12, 5],
  [1, 6],
  [17, 1],
  [22, 1],
  [21, 1],
  [1, 7],
  [42, 3],
  [2, 6],
  [1, 8],
  [35, 3],
  [30, 1],
  [1, 9],
  [18, 1],
  [7, 1],
  [1, 10],
  [40, 1],
  [16, 1],
  [1, 12],
  [19, 1],
  [38, 1],
  [32, 3],
  [1, 14],
  [39, 3],
  [33, 1],
  [1, 16],
  [20, 1],
  [45, 1],
  [1, 18],
  [42, 10],
  [9, 30],
  [1, 20],
  [6, 30],
  [39, 8],
  [1, 25],
  [26, 10],
  [35, 20],
  [1, 30],
  [40, 5],
  [9, 60],
  [1, 35],
  [6, 60],
  [39, 15],
  [1, 40],
  [42, 30],
  [1, 50],
  [39, 25],
  [1, 60],
  [1, 70],
];

const maintaskTable = table(
  'Maintask',
  chain.map(([kind, number], i) => ({ _id: 101 + i, tasktype: String(kind), number })),
);

export default maintaskTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Maintask: ColumnsOf<typeof maintaskTable>;
  }
}
