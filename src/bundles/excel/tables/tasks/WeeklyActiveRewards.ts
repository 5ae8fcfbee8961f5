import { table } from '#bundles/excel/table';
import { pointBoxes, rewards } from '#bundles/excel/world/tasks';

export default table(
  'WeeklyActiveRewards',
  pointBoxes(
    rewards('10002', 10000),
    rewards('90000', 20),
    rewards('wallskillup', 5),
    rewards('Gbox2', 1),
    rewards('10001', 300),
  ),
);
