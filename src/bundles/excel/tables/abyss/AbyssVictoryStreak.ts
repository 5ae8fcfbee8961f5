import { type ColumnsOf, table } from '#bundles/excel/table';

/** Rewards for the number of layers cleared in one run. */
const abyssVictoryStreakTable = table(
  'AbyssVictoryStreak',
  [2, 4, 6, 9, 12, 16, 20, 25].map((_id, i) => ({
    _id,
    reward: [
      { id: 'wallup', count: 5 + 2 * i },
      { id: '50000', count: 1 + Math.floor(i / 2) },
    ],
  })),
);

export default abyssVictoryStreakTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    AbyssVictoryStreak: ColumnsOf<typeof abyssVictoryStreakTable>;
  }
}
