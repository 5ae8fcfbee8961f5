/** The sub ids of `Badge.Welfare`, one for each tab that has a badge. */
export const WelfareBadge = { packs: 1, gifts: 2, signIn: 3, recharge: 4 } as const;
