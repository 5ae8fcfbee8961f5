export const WELFARE_BADGE = 11;

/** The sub ids of the badge, one for each tab that has one. */
export const WelfareBadge = { packs: 1, gifts: 2, signIn: 3, recharge: 4 } as const;
