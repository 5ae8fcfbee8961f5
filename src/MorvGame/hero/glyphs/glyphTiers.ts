const LEVELS_PER_TIER = 5;

/** Levels 1 to 5 are tier 1, and so on up to tier 3. */
export const tierOf = (level: number): number => Math.floor((level - 1) / LEVELS_PER_TIER) + 1;

/** The stars that a level shows within its tier, from 1 to 5. */
export const starsOf = (level: number): number => level - LEVELS_PER_TIER * (tierOf(level) - 1);

export const qualityOf = (level: number): number => tierOf(level) + 3;
