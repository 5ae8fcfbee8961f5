import { rankRewards } from '#bundles/excel/offers/rankRewards';
import { table } from '#bundles/excel/table';

/** Rows without a rank type of their own count for all. */
export default table(
  'LimitRankingSingleReward',
  rankRewards.map((reward, i) => ({ _id: `LRT1_${i + 1}`, type: 'LRT1', ...reward })),
);
