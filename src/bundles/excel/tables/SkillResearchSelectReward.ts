import { scrollOf, skillIds } from '#bundles/excel/skillIds';
import { table } from '#bundles/excel/table';

/** Rewards that follow the researched skill. The last digit of the picture is its quality. */
export default table('SkillResearchSelectReward', [
  {
    _id: 'scroll',
    reward: skillIds.map((skill) => ({ skill, id: scrollOf(skill) })),
    alternativeIcon: 'research_scroll4',
  },
]);
