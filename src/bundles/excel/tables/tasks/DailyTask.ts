import { type ColumnsOf, table, text } from '#bundles/excel/table';
import { regularTasks } from '#bundles/excel/world/tasks';

const dailyTaskTable = table(
  'DailyTask',
  regularTasks(text('每日任务', 'Daily task'), 'DailyActivity', [
    [2, 3, 10, 'coins', 1000],
    [4, 300, 10, 'drawings', 3],
    [716, 3, 10, 'scrolls', 3],
    [5, 5, 10, 'drawings', 3],
    [9, 2, 10, 'coins', 1500],
    [709, 2, 10, 'scrolls', 2],
    [1, 1, 10, 'gemKeys', 1],
    [717, 30, 10, 'stamina', 10],
    [3, 1, 10, 'washingBags', 1],
    [6, 1, 15, 'wallStones', 10],
    [17, 1, 15, 'circleShards', 10],
    [12, 1, 10, 'diamonds', 20],
  ]),
);

export default dailyTaskTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    DailyTask: ColumnsOf<typeof dailyTaskTable>;
  }
}
