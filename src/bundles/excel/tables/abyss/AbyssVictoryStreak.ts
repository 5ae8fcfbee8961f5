/*
 * The id is the number of layers, while the amounts grow with the position in the list: 9 layers,
 * at index 3, give 11 wall stones and 2 gems.
 */
import { type ColumnsOf, table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

/** Rewards for the number of layers cleared in one run. */
const abyssVictoryStreakTable = table(
  'AbyssVictoryStreak',
  [2, 4, 6, 9, 12, 16, 20, 25].map((_id, i) => ({
    _id,
    reward: gives({ wallStones: 5 + 2 * i, gems: 1 + Math.floor(i / 2) }),
  })),
);

export default abyssVictoryStreakTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    AbyssVictoryStreak: ColumnsOf<typeof abyssVictoryStreakTable>;
  }
}
