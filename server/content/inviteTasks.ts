/*
 * Lists the invite tasks as plain data. Each row passes through `task`, which gives it the shape
 * that clients of the list read.
 */
import { InviteGoal } from '#main/net/contracts/community';
import { Item } from '#main/player/items/Item';
import type { Keyed } from '#main/player/records';

/**
 * The number 3 becomes the id "3", and stays a number in `sortIndex`. Integer-like item ids come
 * out in ascending order, however `rewards` lists them.
 */
const task = (
  id: number,
  inviteCount: number,
  taskType: number,
  targetValue: number,
  rewards: Keyed<number>,
) => ({
  id: String(id),
  sortIndex: id,
  inviteCount,
  taskType,
  targetValue,
  reward: Object.entries(rewards).map(([itemId, count]) => ({ id: itemId, count })),
});

const { campaign, playerLevel } = InviteGoal;

/** What a player earns as the invited friends progress. Claims are stored by id. */
export const inviteTasks = [
  task(1, 1, campaign, 3, { [Item.diamonds]: 100, [Item.stamina]: 20 }),
  task(2, 1, playerLevel, 10, { [Item.gemKeys]: 3, [Item.coins]: 5000 }),
  task(3, 3, campaign, 5, { [Item.diamonds]: 200, [Item.gemKeys]: 5 }),
  task(4, 3, playerLevel, 20, { [Item.fineGemKeys]: 3, [Item.stamina]: 50 }),
  task(5, 5, campaign, 10, { [Item.diamonds]: 500, [Item.fineGemKeys]: 5 }),
];
