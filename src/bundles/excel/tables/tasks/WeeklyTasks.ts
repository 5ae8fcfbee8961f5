import { type ColumnsOf, table, text } from '#bundles/excel/table';
import { regularTasks } from '#bundles/excel/world/tasks';

const weeklyTasksTable = table(
  'WeeklyTasks',
  regularTasks(text('每周任务', 'Weekly task'), 'WeeklyActivity', [
    [705, 40, 20, '10001', 100],
    [2, 20, 10, '10002', 10000],
    [4, 3000, 10, '40000', 20],
    [716, 20, 10, '90000', 20],
    [5, 40, 10, '40000', 20],
    [9, 10, 10, '10002', 10000],
    [1, 10, 10, 'Gbox2', 1],
    [6, 6, 15, 'wallskillup', 5],
    [15, 5, 15, 'FZTP1', 3],
    [8, 5, 10, '60002', 3],
  ]),
);

export default weeklyTasksTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    WeeklyTasks: ColumnsOf<typeof weeklyTasksTable>;
  }
}
