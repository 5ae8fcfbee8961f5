/*
 * Sets a reward at every 20 points of activity up to 100, each a single item id with an amount.
 */
import { table } from '#bundles/excel/table';
import { rewards } from '#bundles/excel/tasks';

export default table('DailyActiveRewards', [
  { _id: 1, activityValue: 20, rewards: rewards('10002', 2000) },
  { _id: 2, activityValue: 40, rewards: rewards('90000', 5) },
  { _id: 3, activityValue: 60, rewards: rewards('40000', 8) },
  { _id: 4, activityValue: 80, rewards: rewards('Gbox1', 1) },
  { _id: 5, activityValue: 100, rewards: rewards('10001', 60) },
]);
