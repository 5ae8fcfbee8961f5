/*
 * Turns a compact list of tuples into the rows of the daily tasks, with descriptions built from
 * the same kind and count that the row carries, so text and condition can't drift apart.
 */
import { table, text } from '#bundles/excel/table';
import { rewards, taskText } from '#bundles/excel/tasks';

/** Kind of the task, how much of it, active points, and the reward. */
const tasks: readonly [kind: number, count: number, points: number, item: string, amount: number][] = [
  [2, 3, 10, '10002', 1000],
  [4, 300, 10, '40000', 3],
  [716, 3, 10, '90000', 3],
  [5, 5, 10, '40000', 3],
  [9, 2, 10, '10002', 1500],
  [709, 2, 10, '90000', 2],
  [1, 1, 10, 'Gbox1', 1],
  [13, 30, 10, '20002', 10],
  [3, 1, 10, '50000', 1],
  [6, 1, 15, 'wallup', 10],
  [14, 1, 15, 'FZSP1', 10],
  [12, 1, 10, '10001', 20],
];

/**
 * Ids follow the order of the list, so a task added in the middle renumbers those after it. All
 * points add up to 130.
 */
export default table(
  'DailyTask',
  tasks.map(([kind, count, points, item, amount], i) => ({
    _id: i + 1,
    taskType: kind,
    taskCondition: count,
    taskName: text('每日任务', 'Daily task'),
    taskDesc: taskText(kind, count),
    taskReward: rewards(item, amount),
    DailyActivity: points,
  })),
);
