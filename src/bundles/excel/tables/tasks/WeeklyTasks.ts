import { type ColumnsOf, table, text } from '#bundles/excel/table';
import { regularTasks } from '#bundles/excel/world/tasks';

const weeklyTasksTable = table(
  'WeeklyTasks',
  regularTasks(text('每周任务', 'Weekly task'), 'WeeklyActivity', [
    [705, 40, 20, 'diamonds', 100],
    [2, 20, 10, 'coins', 10000],
    [4, 3000, 10, 'drawings', 20],
    [716, 20, 10, 'scrolls', 20],
    [5, 40, 10, 'drawings', 20],
    [9, 10, 10, 'coins', 10000],
    [1, 10, 10, 'fineGemKeys', 1],
    [6, 6, 15, 'wallRunes', 5],
    [15, 5, 15, 'circleCores', 3],
    [8, 5, 10, 'washingBags', 3],
  ]),
);

export default weeklyTasksTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    WeeklyTasks: ColumnsOf<typeof weeklyTasksTable>;
  }
}
