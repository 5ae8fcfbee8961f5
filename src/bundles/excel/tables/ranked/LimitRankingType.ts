import { bossKinds } from '#bundles/excel/modes/affixes';
import { table } from '#bundles/excel/table';

/** The challenges that take turns: which boss, and what is easier and harder. */
export default table(
  'LimitRankingType',
  bossKinds.map(({ id, name }, i) => ({
    _id: i + 1,
    name,
    monster: String(id),
    buff: [String((i % 6) + 1), i % 2 === 0 ? '101' : '102'],
  })),
);
