import { type ColumnsOf, table, text } from '#bundles/excel/table';
import { regularTasks } from '#bundles/excel/world/tasks';

const dailyTaskTable = table(
  'DailyTask',
  regularTasks(text('每日任务', 'Daily task'), 'DailyActivity', [
    [2, 3, 10, '10002', 1000],
    [4, 300, 10, '40000', 3],
    [716, 3, 10, '90000', 3],
    [5, 5, 10, '40000', 3],
    [9, 2, 10, '10002', 1500],
    [709, 2, 10, '90000', 2],
    [1, 1, 10, 'Gbox1', 1],
    [717, 30, 10, '20002', 10],
    [3, 1, 10, '60002', 1],
    [6, 1, 15, 'wallup', 10],
    [14, 1, 15, 'FZSP1', 10],
    [12, 1, 10, '10001', 20],
  ]),
);

export default dailyTaskTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    DailyTask: ColumnsOf<typeof dailyTaskTable>;
  }
}
