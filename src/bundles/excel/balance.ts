/**
 * Expected player strength over the campaign. Monster stats follow these curves; gear, wall and skill prices
 * should keep players on them.
 */

/** A player's attack in starter gear at the first battle. */
export const startAttack = 60;

/** Wall hit points before any upgrade. */
export const startWallHp = 3000;

export const lastLevel = 70;

/** From this level on, heroes have most spells and fight fewer but tougher monsters. */
export const LATE_LEVEL = 21;

export const lastSkillLevel = 60;

/** The player's attack on reaching a campaign level, as a multiple of the starting one. */
export const attackGrowth = (level: number): number => 1 + 0.01 * (level - 1) ** 2.02;

/** The damage multiplier from permanent skill levels. */
export const skillGrowth = (level: number): number => 1 + 0.035 * (level - 1);

export const expectedAttack = (level: number): number => startAttack * attackGrowth(level);

/** Each skill level adds 5% damage. */
export const expectedSkillLevel = (level: number): number =>
  Math.min(lastSkillLevel, Math.round((skillGrowth(level) - 1) / 0.05));

/** The wall can be upgraded after level 7. */
export const expectedWallLevel = (level: number): number => 1 + Math.round(1.25 * Math.max(0, level - 7));

/**
 * From here on, monsters hit much harder and hold out less long. The last heroes throw them back so far that the fight
 * with the last few would take minutes, without any danger.
 */
export const LAST_STRETCH = 53;

/** What gems, runes, glyphs, heroes and outfits add to the damage, as they open from level 11 on. */
export const charmGrowth = (level: number): number => 1 + 0.0185 * Math.max(0, level - 10) ** 1.87;

/**
 * The health of a first-wave monster, in hits of the expected player. The first levels are forgiving, and the levels 5
 * and 6 ask for the first upgrades. Late levels have tougher monsters, since their waves grow slowly at first.
 */
const levelPressure = (level: number): number =>
  [0.72, 0.66, 0.55, 0.61, 1, 1.03, 1.2, 1.05, 1.1, 1.25, 1.36, 1.39, 1.1][level - 1] ??
  (level < LATE_LEVEL ? 1.13 : 1.8);

/** Expected player damage at a level, as a multiple of the damage in starter gear. */
export const powerGrowth = (level: number): number =>
  attackGrowth(level) * skillGrowth(level) * charmGrowth(level);

/** The mean health of a level's ordinary monsters in its first wave. */
export const monsterHealth = (level: number): number =>
  startAttack * levelPressure(level) * powerGrowth(level);

/** A late level's last wave, counted from its first. */
const LAST_STEP = 19;

/**
 * Every fifth late level is a gate, with the hardest end so far. Who gets through has an easier time in the next ones,
 * and feels how strong the hero has become. By the place in such a group, the gate first.
 */
const ENDS = [1.4, 0.55, 0.65, 0.8, 0.95];
/** The same from `LAST_STRETCH` on. */
const LAST_ENDS = [0.28, 0.19, 0.21, 0.25, 0.25];

export const isGate = (level: number): boolean => level >= LATE_LEVEL && level % ENDS.length === 0;

const endOf = (level: number): number => (level < LAST_STRETCH ? ENDS : LAST_ENDS)[level % ENDS.length]!;

/**
 * Monster health as a multiple of the first wave's. It keeps up with the card that each wave earns, and cards
 * are worth more as skill levels unlock the rare ones. Late heroes come into their own with their last cards, so
 * the waves of late levels grow slowly at first and fast at the end.
 */
export function waveGrowth(level: number, wave: number): number {
  const rate = 1.095 + 0.0007 * Math.min(level, 30);
  if (level < LATE_LEVEL) return rate ** (wave - 1);
  const progress = ((wave - 1) / LAST_STEP) ** 2.1;
  return (rate ** LAST_STEP * endOf(level)) ** progress;
}

const CAUGHT_UP_AT = 8;

/**
 * A battle begins with a single spell. In late levels the first monsters would overrun a hero whose spell lacks its
 * last upgrade, so they have only a share of their health, which grows with each wave. Returns that share.
 */
export function openingShare(level: number, wave: number): number {
  const first = 1 - 0.014 * Math.max(0, level - 45);
  return first ** Math.max(0, 1 - (wave - 1) / (CAUGHT_UP_AT - 1));
}

/**
 * Campaign monster attack as a multiple of its table value. Walls grow more slowly than weapons, and a struck wall
 * should last long enough to be saved.
 */
export const monsterAttackGrowth = (level: number): number =>
  1.017 ** Math.max(0, level - 10) * 1.13 ** Math.max(0, level - LAST_STRETCH + 1);

/** Converts a multiplier to a bonus in thousandths. */
export const perMille = (factor: number): number => Math.round((factor - 1) * 1000);

/** Rounds to two significant digits, so prices and rewards read well. */
export function round2(value: number): number {
  const step = 10 ** Math.max(0, Math.floor(Math.log10(Math.max(1, value))) - 1);
  return Math.round(value / step) * step;
}
