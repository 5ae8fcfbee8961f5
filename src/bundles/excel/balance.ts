/**
 * Expected player strength over the campaign. Monster stats follow these curves; gear, wall and skill prices
 * should keep players on them.
 */

/** A player's attack in starter gear at the first battle. */
export const startAttack = 60;

/** Wall hit points before any upgrade. */
export const startWallHp = 3000;

export const lastLevel = 70;

export const lastSkillLevel = 60;

/** The player's attack on reaching a campaign level, as a multiple of the starting one. */
export const attackGrowth = (level: number): number => 1.075 ** (level - 1);

/** The damage multiplier from permanent skill levels. */
export const skillGrowth = (level: number): number => 1 + 0.045 * (level - 1);

/**
 * Total monster hit points of a campaign level, normalised to starter gear. Rises steeply while battles get
 * longer, then gently to match gems, glyphs and the wall.
 */
const levelPressure = (level: number): number => Math.min(6500 * level - 1500, 50_000 + 700 * level);

/** Expected player damage at a level, as a multiple of the damage in starter gear. */
export const powerGrowth = (level: number): number => attackGrowth(level) * skillGrowth(level);

export const levelHealth = (level: number): number => levelPressure(level) * powerGrowth(level);

/** Campaign monster attack as a multiple of its table value. Walls grow more slowly than weapons. */
export const monsterAttackGrowth = (level: number): number => 1 + 0.07 * (level - 1);

/** Converts a multiplier to a bonus in thousandths. */
export const perMille = (factor: number): number => Math.round((factor - 1) * 1000);

/** Rounds to two significant digits, so prices and rewards read well. */
export function round2(value: number): number {
  const step = 10 ** Math.max(0, Math.floor(Math.log10(Math.max(1, value))) - 1);
  return Math.round(value / step) * step;
}
