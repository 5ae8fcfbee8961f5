import { scrollOf } from '#bundles/excel/scrolls';
import { table } from '#bundles/excel/table';
import { skillIds } from '#main/player/skillIds';

/** The championship of each skill. */
export default table(
  'LimitRankType',
  skillIds.map((skill) => ({ _id: skill, displayTime: 86400, rankingCount: 100, itemId: scrollOf(skill) })),
);
