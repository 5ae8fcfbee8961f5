/** Hero rules that client and server share. */

/** Archer, assassin, priest and warrior. */
export const HERO_TYPES = [1, 2, 3, 4] as const;

/** Hero qualities in ascending order: the base quality, then "_" and the stars. */
export const HERO_QUALITIES: readonly string[] = '1 2 3 4 4_1 4_2 5 5_1 5_2 5_3 6 6_1 6_2 6_3 6_4'.split(' ');

/** The base qualities that have universal hero items. */
export const UNIVERSAL_BASES = [4, 5, 6] as const;

/** The `type` of a breakthrough cost whose materials must be copies of the hero. */
export const SAME_HERO = 1;

export const baseOf = (quality: string): number => Number.parseInt(quality, 10);

export const starsOf = (quality: string | undefined): number => Number(String(quality).split('_')[1]) || 0;

/** The item that stands in for one material hero of this base quality and type. */
export const universalItem = (base: number, type: number): string => `700${base}${type}`;

/** The item that levels up the slot of this type. */
export const experienceBook = (type: number): string => `8000${type}`;
