/*
 * Maps places in the ranking to rewards through six tiers. Both ends of a range count, and each
 * starts right after the one before: place 10 is in the third tier, 11 in the fourth.
 */
import { type ColumnsOf, table } from '#bundles/excel/table';
import { type Goods, gives } from '#bundles/excel/things/goods';

/** Rewards of the daily ranking. */
const tiers: readonly (readonly [from: number, to: number, reward: Goods])[] = [
  [1, 1, { arenaCoins: 600, diamonds: 200 }],
  [2, 3, { arenaCoins: 500, diamonds: 150 }],
  [4, 10, { arenaCoins: 400, diamonds: 100 }],
  [11, 50, { arenaCoins: 300, diamonds: 60 }],
  [51, 200, { arenaCoins: 200, diamonds: 30 }],
  [201, 99999, { arenaCoins: 100 }],
];

/**
 * A place beyond 99999 would match no row.
 */
const arenaRewardsTable = table(
  'ArenaRewards',
  tiers.map(([rank_min, rank_max, reward], i) => ({ _id: i + 1, rank_min, rank_max, reward: gives(reward) })),
);

export default arenaRewardsTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    ArenaRewards: ColumnsOf<typeof arenaRewardsTable>;
  }
}
