/** A reward as stored in the abyss tables. The count may be a string. */
export interface AbyssReward {
  readonly id: string;
  readonly count: number | string;
}

/** Summed rewards by item id. */
export type AbyssRewards = Record<string, { id: string; count: number }>;

export function addRewards(sum: AbyssRewards, rewards: readonly AbyssReward[]): void {
  for (const { id, count } of rewards) {
    sum[id] ??= { id, count: 0 };
    sum[id].count += Number(count);
  }
}
