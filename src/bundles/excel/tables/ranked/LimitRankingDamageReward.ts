import { type ColumnsOf, table } from '#bundles/excel/table';
import { Item } from '#main/player/items/Item';

/** Rewards for boss levels beaten in the Morv challenge. Its screen expects ten levels between two, from 5 on. */
const limitRankingDamageRewardTable = table(
  'LimitRankingDamageReward',
  [1, 5, 15, 25, 35, 45, 55, 65, 75, 85].map((_id, i) => ({
    _id,
    rewards:
      i % 2 === 0 ? { id: Item.diamonds, count: 30 + 10 * i } : { id: Item.wallRunes, count: 5 + 2 * i },
  })),
);

export default limitRankingDamageRewardTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    LimitRankingDamageReward: ColumnsOf<typeof limitRankingDamageRewardTable>;
  }
}
