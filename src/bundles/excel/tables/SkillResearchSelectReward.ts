import { scrollOf } from '#bundles/excel/scrolls';
import { table } from '#bundles/excel/table';
import { skillIds } from '#main/player/skillIds';

/** Rewards that follow the researched skill. The last digit of the picture is its quality. */
export default table('SkillResearchSelectReward', [
  {
    _id: 'scroll',
    reward: skillIds.map((skill) => ({ skill, id: scrollOf(skill) })),
    alternativeIcon: 'research_scroll4',
  },
]);
