import { type ColumnsOf, curve, table } from '#bundles/excel/table';

/** Twelve chests. Their points are totals, and all tasks together reach the last. */
const teamRaidAchievementRewardsTable = table(
  'TeamRaidAchievementRewards',
  curve(1, 12, (chest) => ({
    _id: String(chest),
    points: 10 * chest * (chest + 1),
    rewards: [
      { id: '10001', count: 50 + 20 * chest },
      { id: 'wallskillup', count: 10 * chest },
      { id: chest % 3 === 0 ? 'Gbox2' : 'Gbox1', count: 1 },
    ],
  })),
);

export default teamRaidAchievementRewardsTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    TeamRaidAchievementRewards: ColumnsOf<typeof teamRaidAchievementRewardsTable>;
  }
}
