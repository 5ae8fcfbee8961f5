import { scrollOf, skillIds } from '#bundles/excel/skillIds';
import { table } from '#bundles/excel/table';

/** The championship of each skill. */
export default table(
  'LimitRankType',
  skillIds.map((skill) => ({ _id: skill, displayTime: 86400, rankingCount: 100, itemId: scrollOf(skill) })),
);
