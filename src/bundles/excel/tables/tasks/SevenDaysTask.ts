import { type ColumnsOf, table } from '#bundles/excel/table';

/** The tasks of each day: kind and target count. */
const days: readonly (readonly [kind: number, count: number][])[] = [
  [
    [702, 6],
    [716, 5],
    [4, 500],
    [5, 10],
  ],
  [
    [702, 9],
    [719, 3],
    [1, 3],
    [715, 40],
  ],
  [
    [702, 12],
    [706, 10],
    [709, 5],
    [712, 5],
  ],
  [
    [702, 15],
    [6, 2],
    [3, 5],
    [716, 25],
  ],
  [
    [702, 18],
    [14, 3],
    [8, 3],
    [715, 80],
  ],
  [
    [702, 21],
    [15, 2],
    [710, 5],
    [717, 200],
  ],
  [
    [702, 25],
    [714, 10],
    [706, 17],
    [705, 50],
  ],
];

const sevenDaysTaskTable = table(
  'SevenDaysTask',
  days.flatMap((tasks, day) =>
    tasks.map(([kind, value], i) => ({
      _id: 100 * (day + 1) + i + 1,
      taskDay: day + 1,
      taskType: kind,
      taskCondition: { value },
      DOReward: 30 + 10 * day,
      activityReward: 10,
    })),
  ),
);

export default sevenDaysTaskTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    SevenDaysTask: ColumnsOf<typeof sevenDaysTaskTable> & { isFinish?: boolean };
  }
}
