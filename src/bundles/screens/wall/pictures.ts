/*
 * Maps picture names to functions that draw the art of the wall screens, so nothing is drawn
 * before a function is called. Symbols go through `iconOf`, and panels are built by `plate` from
 * one or two layers. The screens reach these entries through `wallArt`, which puts the bundle's
 * name before the same path.
 */
import { form, gloss, oval, put, stroke, trim, whole } from '#bundles/art/pen';
import { hammer, shield, tower } from '#bundles/icons/arms';
import { bolt } from '#bundles/icons/elements';
import { iconOf } from '#bundles/icons/icon';
import { cog } from '#bundles/icons/wallSkins';
import { plate } from '#bundles/kit/pictures';
import type { Pictures } from '#bundles/screens/index';

/**
 * The path traces just the right half and leaves the left to `whole`. Both of its ends must stay
 * on x = 0 for the halves to meet.
 */
const heart = [
  form('red', whole('M0 -24 C14 -58 62 -40 48 2 Q38 28 0 50')),
  gloss('M-36 -14 Q-34 -28 -22 -30'),
];

/**
 * The handle comes first, so that the rim covers its inner end: (14, 14) is about 34 from the
 * centre of the lens, within the radius of 38.
 */
const magnifier = [
  form('wood', stroke('M14 14 L46 46', 18)),
  form('gold', oval(-10, -10, 38)),
  trim('ice', oval(-10, -10, 27)),
  gloss('M-28 -12 Q-26 -26 -14 -28'),
];

/**
 * Where a plate has two layers, the second lies inside the first and has the smaller radius, so
 * the corners stay parallel: the niche goes from 24 to 17 with an inset of 9.
 */
export const pictures: Pictures = {
  'Castle/wall/durability': () => iconOf(heart),
  'Castle/wall/reduction': () => iconOf(shield('blue', put([0, 0, 0, 0.46], tower), 'steel')),
  'Castle/wall/active': () => iconOf(bolt(), 64, 2),
  'Castle/wall/assist': () => iconOf(cog('sky'), 64, 2),
  'Castle/wall/assemble': () => iconOf(hammer),
  'Castle/wall/magnifier': () => iconOf(magnifier, 96, 1.3),
  /** A niche in the wall that takes a skill. */
  'Castle/wall/niche': () =>
    plate(
      32,
      { radius: 24, fill: ['#f0b860', '#a8642c'], outline: 5, shine: 0.5, drop: 6 },
      { radius: 17, fill: ['#17122c', '#3b3459'], outline: 3, inset: [9, 9, 9, 9] },
    ),
  /** The timber floor under the wall, and the rack of skills below it. */
  'Castle/wall/beam': () =>
    plate(26, { radius: 14, fill: ['#b5703c', '#7a4634'], outline: 5, shine: 0.45, lip: 10, drop: 10 }),
  'Castle/wall/rack': () => plate(26, { radius: 0, fill: ['#3f3566', '#241d40'] }),
  'Castle/wall/tray': () => plate(26, { radius: 20, fill: ['#1d1736', '#2a2248'], outline: 4 }),
  /** The rows of the assembly for a skill in a slot, and for one that the player doesn't own. */
  'Castle/wall/placed': () =>
    plate(
      28,
      { radius: 18, fill: ['#ffe277', '#e09a2e'], outline: 4 },
      { radius: 14, fill: ['#3fa060', '#25704e'], inset: [6, 6, 6, 6], shine: 0.25 },
    ),
  'Castle/wall/unowned': () => plate(26, { radius: 18, fill: ['#3b3459', '#302a4c'], outline: 4 }),
  'Castle/wall/sky': () =>
    plate(26, { radius: 18, fill: ['#3f74dc', '#7cc0f8', '#cdefff', '#ffe9c0'], outline: 4 }),
  'Castle/wall/lawn': () => plate(14, { radius: 12, fill: ['#7fcf5a', '#4a9f48'], outline: 4, shine: 0.3 }),
};
