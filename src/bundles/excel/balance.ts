/**
 * How strong a player is expected to be who plays the campaign in order. Monster numbers follow these curves;
 * gear, wall and skill prices should lead players along them.
 */

/** The attack with which a player in starter gear enters the first battle. */
export const startAttack = 60;

/** Wall hit points before any upgrade. */
export const startWallHp = 3000;

export const lastLevel = 70;

export const lastSkillLevel = 60;

/** The player's attack on reaching a campaign level, as a multiple of the starting one. */
export const attackGrowth = (level: number): number => 1.075 ** (level - 1);

/** What permanent skill levels add on top of attack. */
export const skillGrowth = (level: number): number => 1 + 0.045 * (level - 1);

/**
 * Hit points of all monsters of a campaign level as they would feel in starter gear: a steep rise while battles grow
 * longer, then a gentle one for what gems, glyphs and the wall add.
 */
const levelPressure = (level: number): number => Math.min(6500 * level - 1500, 50_000 + 700 * level);

/** How much more damage the player who is expected at a level deals than one in starter gear. */
export const powerGrowth = (level: number): number => attackGrowth(level) * skillGrowth(level);

export const levelHealth = (level: number): number => levelPressure(level) * powerGrowth(level);

/** Attack of the campaign's monsters as a multiple of their table value: walls grow more slowly than weapons. */
export const monsterAttackGrowth = (level: number): number => 1 + 0.07 * (level - 1);

/** What a factor adds, in thousandths. */
export const perMille = (factor: number): number => Math.round((factor - 1) * 1000);

/** Rounds to two leading digits, so that prices and rewards read well. */
export function round2(value: number): number {
  const step = 10 ** Math.max(0, Math.floor(Math.log10(Math.max(1, value))) - 1);
  return Math.round(value / step) * step;
}
