import { type Goods, gives } from '#bundles/excel/things/goods';

/** Rewards by the lowest rank that earns them. The last entry is for all participants. */
const places: readonly (readonly [limit: number, reward: Goods, frame?: string])[] = [
  [1, { diamonds: 1000, orangeGems: 1 }, '2005'],
  [2, { diamonds: 800, purpleGems: 3 }],
  [3, { diamonds: 600, purpleGems: 2 }],
  [10, { diamonds: 400, purpleGems: 1 }],
  [50, { diamonds: 200, fineGemKeys: 2 }],
  [200, { diamonds: 100, fineGemKeys: 1 }],
  [0, { diamonds: 50, gemKeys: 2 }],
];

export const rankRewards = places.map(([limit, reward, frame]) => ({
  limit: limit || undefined,
  reward: gives(reward),
  frame,
}));
