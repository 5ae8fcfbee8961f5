/*
 * Pairs each boss with one helpful and one hindering modifier from LimitRankingBuff. The first
 * gets 1 and 101, the second 2 and 102; a seventh would start again at 1.
 */
import { bossKinds } from '#bundles/excel/modes/affixes';
import { type ColumnsOf, table } from '#bundles/excel/table';

/** The rotation of challenges: each one's boss and modifiers. */
const limitRankingTypeTable = table(
  'LimitRankingType',
  bossKinds.map(({ id, name }, i) => ({
    _id: i + 1,
    name,
    monster: String(id),
    buff: [String((i % 6) + 1), i % 2 === 0 ? '101' : '102'],
  })),
);

export default limitRankingTypeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    LimitRankingType: ColumnsOf<typeof limitRankingTypeTable>;
  }
}
