import { type ColumnsOf, table } from '#bundles/excel/table';
import { scrollOf } from '#bundles/excel/things/scrolls';
import { skillIds } from '#main/player/skills/skillIds';

/** Rewards that depend on the researched skill. The last digit of the picture name is the quality. */
const skillResearchSelectRewardTable = table('SkillResearchSelectReward', [
  {
    _id: 'scroll',
    reward: skillIds.map((skill) => ({ skill, id: scrollOf(skill) })),
    alternativeIcon: 'research_scroll4',
  },
]);

export default skillResearchSelectRewardTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    SkillResearchSelectReward: ColumnsOf<typeof skillResearchSelectRewardTable>;
  }
}
