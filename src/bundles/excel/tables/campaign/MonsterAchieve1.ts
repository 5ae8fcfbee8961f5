import { type ColumnsOf, table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';
import { monsters } from '#bundles/excel/world/monsters';

/** Kill counts for each monster. A base id matches the monster on every map. */
const counts = [100, 1000, 5000];

const monsterAchieve1Table = table(
  'MonsterAchieve1',
  monsters.flatMap(({ id }) =>
    counts.map((count, i) => ({
      _id: `${id}_${i + 1}`,
      Monster: [String(id)],
      taskID: i + 1,
      taskCondition: count,
      reward: gives({ diamonds: 10 * (i + 1) }),
    })),
  ),
);

export default monsterAchieve1Table;

declare module '#main/tables/store/Tables' {
  interface Tables {
    MonsterAchieve1: ColumnsOf<typeof monsterAchieve1Table>;
  }
}
