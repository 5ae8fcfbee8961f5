/** What the campaign gives for the wall: new skills and skins in its chests, and pieces for every win. */
import { unlocks } from '#bundles/excel/tables/settings/Config';
import { cardOf, pieceOf, wallSkills } from '#bundles/excel/world/wallSkills';
import { wallSkins } from '#bundles/excel/world/wallSkins';

const FIRST_LEVEL = unlocks.Wall_Open;
const LEVELS_A_SKILL = 3;
const LEVELS_A_SKIN = 10;

/**
 * In the order in which they are found. The first fills an assist slot, which is open and empty by then. The last is
 * the skill that every player starts with.
 */
const finds = [
  2302, 3301, 1301, 3401, 2301, 2401, 1401, 3402, 2402, 2501, 1501, 3501, 2601, 1601, 3601, 1302,
].map((number) => `wallskill${number}`);

const findAt = (level: number) => Math.floor((level - FIRST_LEVEL) / LEVELS_A_SKILL);

/** One card activates a skill. The two levels after a find add to its pieces, and late ones to old finds. */
export function wallCards(level: number): { id: string; count: number }[] {
  if (level < FIRST_LEVEL) return [];
  const round = Math.floor(findAt(level) / finds.length);
  const isFind = (level - FIRST_LEVEL) % LEVELS_A_SKILL === 0;
  return [{ id: cardOf(finds[findAt(level) % finds.length]), count: (isFind ? 1 : 2) * (1 + 2 * round) }];
}

/** Levels cycle through the first skill and those found so far. */
export function wallPieces(level: number): { id: string; count: number }[] {
  if (level < FIRST_LEVEL) return [];
  const known = new Set([wallSkills[0].id, ...finds.slice(0, findAt(level) + 1)]);
  return [{ id: pieceOf([...known][(level - FIRST_LEVEL) % known.size]), count: 5 + Math.floor(level / 4) }];
}

export function wallSkinFind(level: number): { id: string; count: number }[] {
  const skin = wallSkins[level / LEVELS_A_SKIN - 1];
  return skin ? [{ id: skin.id, count: 1 }] : [];
}
