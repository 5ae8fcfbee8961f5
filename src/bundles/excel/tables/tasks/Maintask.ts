import { type ColumnsOf, table } from '#bundles/excel/table';

type Task = readonly [kind: number, number: number];

const CLEAR_LEVEL = 1;

/**
 * The levels that the chain asks to clear, each followed by tasks in the features that are open by then. What
 * takes an hour's wait (the patrol) or luck (gear from a chest) comes after the first visit to each mode.
 */
const afterLevel: Readonly<Record<number, readonly Task[]>> = {
  1: [
    [2, 1],
    [45, 1],
  ],
  2: [[6, 1]],
  3: [
    [9, 1],
    [10, 1],
  ],
  4: [
    [6, 4],
    [8, 3],
  ],
  5: [
    [28, 1],
    [26, 1],
    [12, 2],
  ],
  6: [
    [4, 1],
    [17, 1],
    [9, 6],
  ],
  7: [
    [42, 1],
    [22, 1],
  ],
  8: [
    [35, 1],
    [2, 14],
  ],
  9: [[18, 1]],
  10: [
    [40, 1],
    [7, 1],
  ],
  12: [
    [38, 1],
    [19, 1],
  ],
  13: [
    [41, 1],
    [39, 3],
  ],
  14: [
    [32, 1],
    [16, 1],
    [21, 1],
  ],
  16: [
    [20, 1],
    [30, 1],
    [14, 1],
  ],
  18: [
    [42, 8],
    [9, 30],
  ],
  20: [
    [5, 1],
    [33, 1],
    [6, 20],
  ],
  22: [[39, 8]],
  25: [
    [26, 5],
    [35, 15],
  ],
  30: [
    [40, 3],
    [9, 90],
  ],
  35: [
    [6, 50],
    [39, 15],
  ],
  40: [[42, 25]],
  50: [[39, 25]],
  60: [],
  70: [],
};

const chain = Object.entries(afterLevel).flatMap(([level, tasks]): Task[] => [
  [CLEAR_LEVEL, Number(level)],
  ...tasks,
]);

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
