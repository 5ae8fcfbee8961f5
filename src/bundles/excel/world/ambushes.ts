/** A wave that breaks the rhythm of one of the first levels: a tough crowd of few kinds that comes almost at once. */
interface Ambush {
  level: number;
  waves: readonly number[];
  /** Some of the level's own kinds. */
  monster: readonly { id: number; weight: number }[];
  /** How much tougher they are than other waves make them. The rest of the level is beaten with ease. */
  health: number;
}

const only = (id: number) => [{ id, weight: 1 }];

/**
 * Each of the first levels has a danger of its own, long before its boss: what breaks through costs some of the wall,
 * and then there is time to answer. Level 1 is safe, the next two show it once.
 */
const ambushes: readonly Ambush[] = [
  // Boars charge.
  { level: 2, waves: [7], monster: only(104), health: 9 },
  // Skeletons rise again.
  { level: 3, waves: [9], monster: only(107), health: 8 },
  // Bats outfly the goblins, which set off a charge for both.
  { level: 4, waves: [6, 10, 14], monster: [{ id: 108, weight: 2 }, ...only(106)], health: 2.8 },
  // Imps shoot from behind skeletons.
  { level: 5, waves: [8, 13], monster: [...only(107), { id: 110, weight: 2 }], health: 3 },
  // Webspinners come from the side, and dodge.
  { level: 6, waves: [7, 12, 16], monster: only(109), health: 4.6 },
  // Giants take the hits while imps shoot.
  { level: 7, waves: [7, 12, 17], monster: [...only(103), { id: 110, weight: 3 }], health: 7.5 },
  // The dead mend themselves, and imps shoot over their heads.
  { level: 8, waves: [7, 11, 16], monster: [...only(101), ...only(110)], health: 10 },
  // A flood, of which each drop comes twice more.
  { level: 9, waves: [8, 14], monster: only(102), health: 5 },
  // Shieldbearers cover the flood.
  { level: 10, waves: [7, 13], monster: [...only(102), ...only(111)], health: 5.5 },
];

export const hasAmbush = (level: number): boolean => ambushes.some((ambush) => ambush.level === level);

export const ambushAt = (level: number, wave: number): Ambush | undefined =>
  ambushes.find((ambush) => ambush.level === level && ambush.waves.includes(wave));
