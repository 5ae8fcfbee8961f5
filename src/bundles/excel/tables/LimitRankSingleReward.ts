/*
 * Repeats the same list of rank rewards for every skill, with `type` holding the skill and the id
 * joining skill and place.
 */
import { rankRewards } from '#bundles/excel/rankRewards';
import { table } from '#bundles/excel/table';
import { skillIds } from '#main/player/skillIds';

export default table(
  'LimitRankSingleReward',
  skillIds.flatMap((skill) =>
    rankRewards.map((reward, i) => ({ _id: `${skill}_${i + 1}`, type: skill, ...reward })),
  ),
);
