import type { Stack } from '#server/StaticTables';

/** For completing a special skill in battle for the first time. */
export const skillAchievementReward: readonly Stack[] = [{ id: '10001', count: 20 }];
