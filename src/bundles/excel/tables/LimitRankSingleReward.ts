import { rankRewards } from '#bundles/excel/rankRewards';
import { skillIds } from '#bundles/excel/skillIds';
import { table } from '#bundles/excel/table';

export default table(
  'LimitRankSingleReward',
  skillIds.flatMap((skill) =>
    rankRewards.map((reward, i) => ({ _id: `${skill}_${i + 1}`, type: skill, ...reward })),
  ),
);
