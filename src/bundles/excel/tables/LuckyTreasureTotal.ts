/*
 * Turns draw-count milestones into rows whose ids follow list order, from 1 for 10 draws to 7 for
 * 200. A milestone inserted in the middle shifts the ids of the later ones.
 */
import { type Goods, gives } from '#bundles/excel/goods';
import { table } from '#bundles/excel/table';

/** Gifts for the number of draws in one edition. */
const gifts: readonly (readonly [draws: number, reward: Goods])[] = [
  [10, { diamonds: 100 }],
  [25, { fineGemKeys: 2 }],
  [40, { scrollChoices: 2 }],
  [70, { purpleGems: 1 }],
  [100, { crystals: 1 }],
  [150, { orangeGems: 1 }],
  [200, { crystals: 2 }],
];

export default table(
  'LuckyTreasureTotal',
  gifts.map(([extractNum, rewards], i) => ({ _id: i + 1, extractNum, rewards: gives(rewards) })),
);
