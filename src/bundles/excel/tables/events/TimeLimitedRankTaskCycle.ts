import { table } from '#bundles/excel/table';
import { type Goods, gives } from '#bundles/excel/things/goods';

const turns: readonly Goods[] = [
  { diamonds: 50, starDiamonds: 30 },
  { diamonds: 100, starDiamonds: 60 },
  { diamonds: 200, starDiamonds: 120 },
];

export default table(
  'TimeLimitedRankTaskCycle',
  turns.map((reward, i) => ({ _id: i + 1, templateId: 503001, taskCycle: i + 1, taskReward: gives(reward) })),
);
