import { type Text, text } from '#bundles/excel/table';

/** The six equipment slots, by number. */
export const slotNames: Readonly<Record<number, Text>> = {
  1: text('法帽', 'Hat'),
  2: text('法袍', 'Robe'),
  3: text('法靴', 'Boots'),
  4: text('法杖', 'Staff'),
  5: text('项链', 'Necklace'),
  6: text('戒指', 'Ring'),
};

export const slots = [1, 2, 3, 4, 5, 6] as const;

/** The equipment attribute for flat attack. */
export const attackAttribute = 1;

/** The attack attribute of each skill series, in series order. All are displayed without scaling. */
export const seriesAttributes = [23, 2, 3, 4, 5, 6] as const;

export const qualities = [1, 2, 3, 4, 5, 6, 7] as const;

/** The maker in a piece's name, one per grade. */
export const grades: readonly Text[] = [
  text('学徒', "Apprentice's "),
  text('守夜人', "Watchman's "),
  text('巡林者', "Ranger's "),
  text('炽焰', "Flamecaller's "),
  text('霜语', "Frostspeaker's "),
  text('星穹', "Stargazer's "),
];

export const equipmentId = (grade: number, quality: number, slot: number): number =>
  300_000 + grade * 1000 + quality * 10 + slot;

/** Base attack of a piece. Six of the lowest grade and quality add up to the starting attack. */
export const pieceAttack = (grade: number, quality: number): number =>
  Math.round(10 * 1.35 ** (grade - 1) * 1.25 ** (quality - 1));

/** Slot level cap by the quality of the equipped piece. */
export const slotLimits = [20, 35, 55, 80, 110, 120, 120] as const;

export const lastSlotLevel = 120;

/** Every tenth slot level is a breakthrough, which adds this bonus. */
export const breakAttack = (level: number): number => {
  const breaks = Math.floor(level / 10);
  return breaks * (breaks + 3);
};

/** The attack that a slot adds to its piece. */
export const slotAttack = (level: number): number =>
  Math.round(1.5 * level + 9 * (1.04 ** level - 1)) + breakAttack(level);
