/*
 * Gives each skill one row under its own id, which LimitRankSingleReward repeats as `type`. Only
 * the id and the skill's scroll differ between rows.
 */
import { type ColumnsOf, type Text, table } from '#bundles/excel/table';
import { scrollOf } from '#bundles/excel/things/scrolls';
import { skillIds } from '#main/player/skills/skillIds';

/** The championship of each skill. */
const limitRankTypeTable = table(
  'LimitRankType',
  skillIds.map((skill) => ({ _id: skill, displayTime: 86400, rankingCount: 100, itemId: scrollOf(skill) })),
);

export default limitRankTypeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    LimitRankType: ColumnsOf<typeof limitRankTypeTable> & { name?: Text };
  }
}
