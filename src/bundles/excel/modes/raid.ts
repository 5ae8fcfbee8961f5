/** The campaign level that unlocks each difficulty of the two-player raid. */
export const raidUnlocks = [10, 14, 18, 22, 27, 32, 37, 42, 48, 54, 60, 66];

export const raidWaves = 15;
