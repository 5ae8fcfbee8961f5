/*
 * Pairs numbers of pranks with gifts and numbers the rows by their place, so inserting a gift
 * shifts the ids of all later ones.
 */
import { type Goods, gives } from '#bundles/excel/goods';
import { table } from '#bundles/excel/table';

/** Gifts for the number of pranks. */
const gifts: readonly (readonly [pranks: number, reward: Goods])[] = [
  [5, { wands: 20 }],
  [15, { diamonds: 150 }],
  [30, { wands: 50 }],
  [50, { purpleGems: 1 }],
  [80, { wands: 100 }],
  [120, { orangeGems: 1 }],
];

export default table(
  'DarkmoonTotal',
  gifts.map(([extractNum, rewards], i) => ({ _id: i + 1, extractNum, rewards: gives(rewards) })),
);
