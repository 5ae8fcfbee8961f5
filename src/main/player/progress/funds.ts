/** The rules of the growth funds, for client and server. */
import { FREE_TIER } from '#main/net/contracts/funds';

/** Campaign levels passed, or the player's level. */
export interface FundGoal {
  type: string;
  value: number;
}

export interface FundTiers {
  cost1: string;
  cost2: string;
}

const REWARD_COLUMNS = ['freeRewards', 'Rewards1', 'Rewards2'] as const;

export const tiersOf = ({ cost1, cost2 }: FundTiers): string[] => [FREE_TIER, cost1, cost2];

export const rewardColumn = (fund: FundTiers, tier: string): (typeof REWARD_COLUMNS)[number] | undefined =>
  REWARD_COLUMNS[tiersOf(fund).indexOf(tier)];

/** Returns what unlocks a reward row. */
export const goalOf = ({ stage, level }: { stage?: number; level?: number }): FundGoal =>
  stage ? { type: 'stage', value: stage } : { type: 'level', value: level ?? 0 };
