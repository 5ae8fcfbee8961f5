/*
 * Generates the raid chests from their number alone. The gap between totals widens by 20 each
 * time: chest 1 needs 20 points, chest 2 needs 60 and chest 12 needs 1560. Every third chest swaps
 * its ordinary gem key for a fine one.
 */
import { type ColumnsOf, curve, table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

/** Twelve chests. Their points are totals, and all tasks together reach the last. */
const teamRaidAchievementRewardsTable = table(
  'TeamRaidAchievementRewards',
  curve(1, 12, (chest) => ({
    _id: String(chest),
    points: 10 * chest * (chest + 1),
    rewards: gives({
      diamonds: 50 + 20 * chest,
      wallRunes: 10 * chest,
      ...(chest % 3 === 0 ? { fineGemKeys: 1 } : { gemKeys: 1 }),
    }),
  })),
);

export default teamRaidAchievementRewardsTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    TeamRaidAchievementRewards: ColumnsOf<typeof teamRaidAchievementRewardsTable>;
  }
}
