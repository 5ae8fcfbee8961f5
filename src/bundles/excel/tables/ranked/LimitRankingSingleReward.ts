/*
 * Puts the shared rank rewards under the single type `LRT1`, with ids from `LRT1_1` on;
 * LimitRankSingleReward spreads the same list over skills.
 */
import { rankRewards } from '#bundles/excel/offers/rankRewards';
import { type ColumnsOf, type Text, table } from '#bundles/excel/table';

/** Rows without a rank type apply to all types. */
const limitRankingSingleRewardTable = table(
  'LimitRankingSingleReward',
  rankRewards.map((reward, i) => ({ _id: `LRT1_${i + 1}`, type: 'LRT1', ...reward })),
);

export default limitRankingSingleRewardTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    LimitRankingSingleReward: ColumnsOf<typeof limitRankingSingleRewardTable> & {
      name?: Text;
      rankingType?: number;
    };
  }
}
