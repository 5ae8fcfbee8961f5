import { gives } from '#bundles/excel/goods';
import { monsters } from '#bundles/excel/monsters';
import { table } from '#bundles/excel/table';

/** How many of each monster to defeat. A single id stands for the monster on every map. */
const counts = [100, 1000, 5000];

export default table(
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
