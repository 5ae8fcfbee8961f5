import { rankRewards } from '#bundles/excel/offers/rankRewards';
import { table } from '#bundles/excel/table';
import { skillIds } from '#main/player/skills/skillIds';

export default table(
  'LimitRankSingleReward',
  skillIds.flatMap((skill) =>
    rankRewards.map((reward, i) => ({ _id: `${skill}_${i + 1}`, type: skill, ...reward })),
  ),
);
