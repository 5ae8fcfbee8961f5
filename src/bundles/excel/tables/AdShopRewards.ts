import { type Goods, gives } from '#bundles/excel/goods';
import { table } from '#bundles/excel/table';

/** Boxes for the number of free things taken in a week. */
const boxes: readonly (readonly [taken: number, reward: Goods])[] = [
  [5, { diamonds: 30 }],
  [15, { gemKeys: 3 }],
  [30, { diamonds: 100 }],
  [50, { fineGemKeys: 2 }],
  [70, { purpleGems: 1 }],
];

export default table(
  'AdShopRewards',
  boxes.map(([frequency, reward], i) => ({ _id: i + 1, frequency, rewards: gives(reward) })),
);
