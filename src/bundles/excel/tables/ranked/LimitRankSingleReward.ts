/*
 * Repeats the shared rank rewards for every skill, with ids made of the skill and the reward's
 * position from 1.
 */
import { rankRewards } from '#bundles/excel/offers/rankRewards';
import { type ColumnsOf, type Text, table } from '#bundles/excel/table';
import { skillIds } from '#main/player/skills/skillIds';

const limitRankSingleRewardTable = table(
  'LimitRankSingleReward',
  skillIds.flatMap((skill) =>
    rankRewards.map((reward, i) => ({ _id: `${skill}_${i + 1}`, type: skill, ...reward })),
  ),
);

export default limitRankSingleRewardTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    /**
     * The added optional fields let readers ask for columns that rows may lack.
     */
    LimitRankSingleReward: ColumnsOf<typeof limitRankSingleRewardTable> & {
      name?: Text;
      rankingType?: number;
    };
  }
}
