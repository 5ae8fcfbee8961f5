import { wardedOf } from '#bundles/excel/world/monsters';

/** A wave that breaks the rhythm of a level: a crowd of few kinds that comes almost at once. */
interface Ambush {
  level: number;
  waves: readonly number[];
  monster: readonly { id: number; weight: number }[];
  /** How many come, as a multiple of other waves. */
  crowd: number;
  /** How much tougher they are than other waves make them. */
  health: number;
}

const only = (id: number, weight = 1) => [{ id, weight }];
const warded = (id: number, weight = 1) => only(wardedOf(id), weight);

/**
 * Each of the first levels has a danger of its own, long before its boss: what breaks through costs some of the wall,
 * and then there is time to answer. Level 1 is safe, the next two show it once.
 */
const ambushes: readonly Ambush[] = [
  // Boars charge.
  { level: 2, waves: [7], monster: only(104), crowd: 1, health: 9 },
  // Skeletons rise again.
  { level: 3, waves: [9], monster: only(107), crowd: 1, health: 8 },
  // Bats outfly the goblins, which set off a charge for both.
  { level: 4, waves: [6, 10, 14], monster: [...warded(108, 2), ...warded(106)], crowd: 1.2, health: 1.2 },
  // Imps shoot from behind skeletons.
  { level: 5, waves: [8, 13], monster: [...warded(107), ...only(110, 2)], crowd: 1.5, health: 1.3 },
  // Webspinners come from the side, and dodge.
  { level: 6, waves: [7, 12, 16], monster: warded(109), crowd: 1.2, health: 1.4 },
  // Giants take the hits while imps shoot.
  { level: 7, waves: [7, 12, 17], monster: [...warded(103), ...only(110, 3)], crowd: 1.2, health: 2 },
  // The dead mend themselves, and imps shoot over their heads.
  { level: 8, waves: [7, 11, 16], monster: [...warded(101), ...only(110)], crowd: 1, health: 1.2 },
  // A flood, of which each drop comes twice more.
  { level: 9, waves: [8, 14], monster: warded(102), crowd: 1, health: 1 },
  // Shieldbearers cover the flood.
  { level: 10, waves: [7, 13], monster: [...warded(102), ...only(111)], crowd: 1.4, health: 1.2 },
];

export const hasAmbush = (level: number): boolean => ambushes.some((ambush) => ambush.level === level);

export const ambushAt = (level: number, wave: number): Ambush | undefined =>
  ambushes.find((ambush) => ambush.level === level && ambush.waves.includes(wave));
