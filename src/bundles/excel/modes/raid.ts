/** Difficulties of the two-player raid, by the campaign level that opens each. */
export const raidUnlocks = [10, 14, 18, 22, 27, 32, 37, 42, 48, 54, 60, 66];

export const raidWaves = 15;
