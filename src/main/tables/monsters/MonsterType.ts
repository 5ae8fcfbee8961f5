/** The `type` column of the monster tables. */
export const MonsterType = { Ordinary: 1, Elite: 2, Boss: 3, Chest: 4 } as const;
