import { type ColumnsOf, table } from '#bundles/excel/table';

/** Rewards for each boss level reached in a ranked challenge. */
const limitRankingDamageRewardTable = table(
  'LimitRankingDamageReward',
  [1, 5, 10, 15, 20, 25, 30, 40, 50, 60, 80, 100].map((_id, i) => ({
    _id,
    rewards: i % 2 === 0 ? { id: '10001', count: 30 + 10 * i } : { id: 'wallskillup', count: 5 + 2 * i },
  })),
);

export default limitRankingDamageRewardTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    LimitRankingDamageReward: ColumnsOf<typeof limitRankingDamageRewardTable>;
  }
}
