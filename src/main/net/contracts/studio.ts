/*
 * Pairs each studio command with the fields its request carries and the type of its reply. The
 * declaration at the end merges the table into `Commands`, which keeps the command types in step
 * with the table.
 */
import { contract, reply } from '#main/net/contract';
import { id } from '#main/net/shape';
import type { Keyed, StudioPart, StudioTableRecord } from '#main/player/records';

/**
 * Shared by the four commands that act on one building by `id`.
 */
type Building = { studioTable: StudioTableRecord };

export const studioContracts = {
  studio_get_studio: contract({}, reply<{ studio: StudioPart }>()),
  studio_unlock: contract({ id }, reply<Building>()),
  studio_start_upgrade: contract({ id }, reply<Building>()),
  studio_upgrade_speed_up: contract({ id }, reply<Building>()),
  studio_reward_studio: contract({ id }, reply<Building>()),
  studio_reward_patrol: contract({}, reply<{ lastPatalTime: number; patalResidueReward: Keyed<number> }>()),
  studio_quick_reward_patrol: contract({}, reply<{ todayQuickRewardPatralTime: number }>()),
  studio_unlock_patral: contract({}, reply<{ lastPatalTime: number }>()),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof studioContracts> {}
}
