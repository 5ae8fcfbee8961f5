import { LAST_STRETCH, LATE_LEVEL, lastLevel } from '#bundles/excel/balance';
import { curve } from '#bundles/excel/table';
import { castOf } from '#bundles/excel/world/campaign';
import { canBeWarded, wardedOf } from '#bundles/excel/world/monsters';

/** A wave that breaks the rhythm of a level: a crowd of few kinds that comes almost at once. */
interface Ambush {
  /** In which waves it comes, and how many then come, as a multiple of other waves. */
  waves: Readonly<Record<number, number>>;
  /** The kinds that come with a ward, and their weights. */
  warded?: Readonly<Record<number, number>>;
  /** The kinds that come without one. */
  plain?: Readonly<Record<number, number>>;
  /** How much tougher they are than other waves make them. */
  health: number;
}

/**
 * Each of the first levels has a danger of its own, long before its boss: what breaks through costs some of the wall,
 * and then there is time to answer. Level 1 is safe, the next two show it once. The others grow worse with each time,
 * since the player's spells grow stronger.
 */
const firstAmbushes: Readonly<Record<number, Ambush>> = {
  // Boars charge.
  2: { waves: { 7: 1.6 }, plain: { 104: 1 }, health: 9 },
  // Skeletons rise again.
  3: { waves: { 9: 1.1 }, plain: { 107: 1 }, health: 7 },
  // Bats outfly the goblins, which set off a charge for both.
  4: { waves: { 6: 0.6, 10: 0.65, 14: 0.7, 18: 0.9 }, warded: { 108: 2, 106: 1 }, health: 1.1 },
  // Imps shoot from behind skeletons.
  5: { waves: { 8: 1, 13: 1.15, 20: 1.6 }, warded: { 107: 1 }, plain: { 110: 2 }, health: 1.3 },
  // Webspinners come from the side, and dodge.
  6: { waves: { 7: 0.7, 12: 0.9, 16: 0.9, 20: 0.9 }, warded: { 109: 1 }, health: 1 },
  // Giants take the hits while imps shoot.
  7: { waves: { 7: 0.7, 12: 1.1, 17: 1.8, 20: 1.1 }, warded: { 103: 1 }, plain: { 110: 3 }, health: 2 },
  // The dead mend themselves, and imps shoot over their heads.
  8: { waves: { 7: 0.8, 11: 1.2, 16: 1.8, 20: 1.8 }, warded: { 101: 1 }, plain: { 110: 1 }, health: 1.1 },
  // A flood, of which each drop comes twice more.
  9: { waves: { 8: 0.9, 13: 1.1, 17: 1.8, 20: 1.9 }, warded: { 102: 1 }, health: 0.9 },
  // Shieldbearers cover the flood.
  10: { waves: { 7: 1.3, 12: 1.4, 17: 1.8, 20: 2.2 }, warded: { 102: 1 }, plain: { 111: 1 }, health: 1.05 },
};

const GIANTS = 103;

/**
 * Spells gain more during a battle than the waves do, so the ambushes grow with them. From level 13 on their wards
 * swallow more hits, so fewer come. The last level is the hardest.
 */
function laterWaves(level: number): Ambush['waves'] {
  if (level <= 12) return { 7: 1.3, 11: 1.7, 15: 2.1, 20: 2.1 };
  if (level < LATE_LEVEL) return { 7: 0.6, 11: 0.6, 15: 0.8, 20: 1.2 };
  if (level < LAST_STRETCH) return { 7: 0.9, 11: 0.9, 15: 1, 20: 1.4 };
  return level < lastLevel ? { 7: 0.9, 11: 0.9, 15: 1, 20: 1 } : { 7: 1.3, 11: 1.5, 15: 1.8, 20: 2.4 };
}

/** Later levels send some of their own kinds, frail behind their wards. Giants are too slow for a surprise. */
const laterAmbush = (level: number): Ambush => ({
  waves: laterWaves(level),
  warded: Object.fromEntries(
    castOf(level)
      .filter((kind) => canBeWarded(kind) && kind !== GIANTS)
      .map((kind) => [kind, 1]),
  ),
  health: 0.3,
});

const ambushes = new Map(
  curve(2, lastLevel, (level) => [level, firstAmbushes[level] ?? laterAmbush(level)] as const),
);

export function ambushAt(level: number, wave: number): Ambush | undefined {
  const ambush = ambushes.get(level);
  return ambush && wave in ambush.waves ? ambush : undefined;
}

/** Returns who comes, and how often. */
export function troopOf(
  level: number,
  { warded = {}, plain = {} }: Ambush,
): { id: number; weight: number }[] {
  const troop = (kinds: Readonly<Record<number, number>>, idOf: (kind: number) => number) =>
    Object.entries(kinds).map(([kind, weight]) => ({ id: idOf(Number(kind)), weight }));
  return [...troop(warded, (kind) => wardedOf(kind, level)), ...troop(plain, (kind) => kind)];
}
