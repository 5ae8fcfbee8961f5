/*
 * Describes figures as data: which drawing in which colours, how tall, and what smaller drawings
 * go with it. One table holds the monsters and one the hero's outfits, and both use the same entry
 * type. The keys are the only link to whoever looks a figure up, so renaming one breaks that
 * lookup, and a name without an entry gives undefined. Several entries share a drawing and differ
 * in colour, size or extras.
 */
import type { Drawn } from '#bundles/kit/palettes';

/** A smaller drawing before or behind a figure, in shares of its size from its middle, y upwards. */
export interface Extra {
  /**
   * The name of the drawing, then that of its colours, as in `crown` and `gold`.
   */
  drawn: Drawn;
  /**
   * A share and not points, so it grows with the figure: 0.1 on a figure of 200 is 20 points from
   * the middle.
   */
  x?: number;
  /**
   * Upwards is positive here, unlike in the paths of the boss drawings. The shield's -0.27 on a
   * figure of 150 lies 40.5 points below the middle.
   */
  y?: number;
  /**
   * Also a share of the figure's size: a crown of 0.4 on a figure of 200 is 80 points. It may
   * exceed 1, as the crossed axes do with 1.05.
   */
  size: number;
  /**
   * In degrees, as values such as 8 and -20 show.
   */
  angle?: number;
  /**
   * Left out, the extra is in front, as crowns and the shield are; staff, hammer and axes set it.
   */
  behind?: boolean;
}

/** How one figure looks and moves. */
export interface Figure {
  /**
   * A drawing may serve many figures: `rock-golem` is an ordinary monster in `stone` and a crowned
   * one in `brown`.
   */
  drawn: Drawn;
  /** Height in points; ordinary monsters have 150. */
  size?: number;
  /**
   * Belongs to the entry and not to the drawing: `witch-face` flies as a monster but not as a
   * hero's outfit.
   */
  flies?: boolean;
  /** Shows its other side. */
  flip?: boolean;
  /**
   * An entry has one list, so a crown together with something else needs the result of `crowned`
   * spread into that list.
   */
  extras?: readonly Extra[];
}

/** Those who rule their kind look like it, under a crown. */
const crowned = (y: number, x = 0, angle = 0): readonly Extra[] => [
  { drawn: ['crown', 'gold'], x, y, size: 0.4, angle },
];

/** Monsters by the name of their picture. */
export const monsters: Readonly<Record<string, Figure>> = {
  'm_shambling-zombie': { drawn: ['shambling-zombie', 'moss'] },
  m_slime: { drawn: ['slime', 'blue'], size: 130 },
  m_mituan: { drawn: ['slime', 'ice'], size: 110 },
  'm_rock-golem': { drawn: ['rock-golem', 'stone'], size: 180 },
  m_boar: { drawn: ['boar', 'brown'] },
  m_werewolf: { drawn: ['werewolf', 'rust'], size: 170 },
  m_goblin: { drawn: ['goblin', 'leaf'], size: 130 },
  m_skeleton: { drawn: ['skeleton', 'bone'] },
  m_bat: { drawn: ['evil-bat', 'violet'], size: 130, flies: true },
  'm_spider-alt': { drawn: ['spider-alt', 'violet'], size: 130 },
  m_imp: { drawn: ['imp', 'red'], size: 130, flies: true },
  'm_orc-head': {
    drawn: ['orc-head', 'leaf'],
    extras: [{ drawn: ['round-shield', 'steel'], x: 0.27, y: -0.27, size: 0.5 }],
  },
  m_harpy: { drawn: ['harpy', 'pink'], flies: true },
  m_scorpion: { drawn: ['scorpion', 'rust'], size: 140 },
  m_ghost: { drawn: ['ghost', 'white'], flies: true },
  m_gargoyle: { drawn: ['gargoyle', 'stone'], flies: true },
  m_lizardman: { drawn: ['horned-reptile', 'leaf'] },
  'm_mimic-chest': { drawn: ['mimic-chest', 'gold'] },
  'm_scarab-beetle': { drawn: ['scarab-beetle', 'storm'], size: 130 },
  'm_spotted-mushroom': { drawn: ['super-mushroom', 'red'], size: 130 },
  'm_witch-flight': { drawn: ['witch-face', 'violet'], size: 160, flies: true },
  'm_ice-golem': { drawn: ['ice-golem', 'ice'], size: 180 },
  'm_frankenstein-creature': { drawn: ['frankenstein-creature', 'moss'], size: 190 },
  'm_giant-squid': { drawn: ['giant-squid', 'pink'], size: 190 },
  'm_golem-head': { drawn: ['rock-golem', 'brown'], size: 200, extras: crowned(0.47) },
  'm_boar-tusks': { drawn: ['boar', 'rust'], size: 200, extras: crowned(0.36, 0.2, 8) },
  'm_wolf-howl': { drawn: ['werewolf', 'steel'], size: 200, extras: crowned(0.4, 0.1) },
  m_ogre: { drawn: ['ogre', 'leaf'], size: 200, extras: crowned(0.47) },
  'm_crowned-skull': { drawn: ['crowned-skull', 'bone'], size: 190 },
  'm_vampire-dracula': { drawn: ['vampire-dracula', 'red'], size: 200 },
  'm_hanging-spider': { drawn: ['spider-alt', 'dark'], size: 200, extras: crowned(0.36) },
  m_minotaur: { drawn: ['minotaur', 'red'], size: 210 },
  m_troll: {
    drawn: ['orc-head', 'rust'],
    size: 200,
    extras: [{ drawn: ['crossed-axes', 'steel'], y: 0.05, size: 1.05, behind: true }],
  },
  m_wyvern: { drawn: ['wyvern', 'ice'], size: 210, flies: true },
  m_cyclops: {
    drawn: ['brute', 'storm'],
    size: 200,
    extras: [{ drawn: ['cyclops', 'storm'], y: 0.2, size: 0.56 }],
  },
  m_hydra: { drawn: ['hydra', 'violet'], size: 210 },
  mubei: { drawn: ['tombstone', 'stone'], size: 140 },
};

/** The hero in each outfit, by the name of the layout. */
export const roles: Readonly<Record<string, Figure>> = {
  role01: {
    drawn: ['wizard-face', 'wizard'],
    extras: [{ drawn: ['wizard-staff', 'gold'], x: 0.4, y: 0.02, size: 0.8, angle: -20, behind: true }],
  },
  role03: { drawn: ['tiger-head', 'white'] },
  role04: { drawn: ['witch-face', 'ice'] },
  role05: { drawn: ['eagle-head', 'fire'] },
  role06: { drawn: ['spectre', 'violet'] },
  role07: { drawn: ['monkey', 'gold'] },
  role08: { drawn: ['swordman', 'steel'] },
  role09: { drawn: ['cat', 'blue'] },
  role10: {
    drawn: ['dwarf-face', 'storm'],
    extras: [{ drawn: ['thor-hammer', 'steel'], x: 0.36, y: 0, size: 0.7, behind: true }],
  },
  role11: { drawn: ['fire-silhouette', 'fire'] },
  role12: { drawn: ['wind-hole', 'green'] },
  role13: { drawn: ['laser-warning', 'red'] },
  role14: { drawn: ['siege-ram', 'brown'] },
};
