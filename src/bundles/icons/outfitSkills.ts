/** The icons of the outfits' battle skills. */
import {
  box,
  type Drawing,
  flat,
  form,
  oval,
  put,
  scatter,
  star,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { sword } from '#bundles/icons/arms';
import { glint, heart, plumpStar } from '#bundles/icons/signs';

/**
 * Three layers of flame go from dark to bright, each within the one before, and the sword is laid
 * over them all.
 */
const fervour: Drawing = [
  form(
    '#ff5a2a',
    'M0 54 C-52 54 -62 4 -40 -26 Q-36 -10 -27 -8 Q-34 -42 -4 -60 Q-6 -40 10 -32 Q16 -42 28 -48 Q26 -30 38 -14 C64 18 44 54 0 54Z',
  ),
  flat(
    '#ffb428',
    'M0 47 C-36 47 -44 18 -34 0 Q-26 10 -18 6 Q-22 -22 -8 -36 Q-2 -18 14 -14 L20 -22 C24 -4 38 4 36 22 Q30 47 0 47Z',
  ),
  flat('yellow', oval(0, 24, 22, 21)),
  put([0, 0, 0, 0.86], sword),
];

/**
 * The cross is written as its right half from y = -12 to 26, so its middle is at y = 7, in the
 * fuller part of the heart.
 */
const siphon: Drawing = [
  heart('#ff4f7a'),
  trim('#b8ff8a', whole('M0 -12 L7 -12 L7 0 L19 0 L19 14 L7 14 L7 26 L0 26')),
  glint(42, -42, 15, '#b8ff8a'),
  glint(-42, 34, 11, '#b8ff8a'),
];

/**
 * The barrel comes first so that the turret hides its inner end, and the hull in turn covers the
 * turret's base. Barrel and muzzle share one put and tilt together. Each wheel spot receives both
 * the steel disc and its hub.
 */
const tank: Drawing = [
  put([0, -14, -16], form('iron', box(28, 0, 50, 14, 3)), form('gold', box(52, 0, 12, 22, 4))),
  form('green', 'M-36 4 Q-36 -36 -8 -36 Q20 -36 20 4Z'),
  trim('gold', star(-8, -15, 11)),
  form('green', 'M-54 22 L-44 -2 L36 -2 L54 22Z'),
  form('slate', box(0, 33, 110, 32, 16)),
  scatter(
    [
      [-36, 33],
      [-12, 33],
      [12, 33],
      [36, 33],
    ],
    trim('steel', oval(0, 0, 9)),
    flat('ink', oval(0, 0, 2.6)),
  ),
];

/**
 * The star lies over the lower left end of the flames, which trail away to the upper right.
 */
const fallingStar: Drawing = [
  form('#ff6a22', 'M56 -56 Q50 -24 38 -6 L52 -10 Q36 28 8 42 L-42 -8 Q-26 -36 10 -52 L6 -36 Q28 -52 56 -56Z'),
  flat('#ffb428', 'M38 -38 Q30 -12 20 2 L32 2 Q20 24 4 32 L-32 -4 Q-22 -22 -2 -32 L-2 -20 Q14 -32 38 -38Z'),
  put([-16, 16, -18, 0.8], plumpStar('yellow')),
];

/**
 * A question mark whose dot is a separate shape.
 */
const unknown: Drawing = [
  form('white', stroke('M-22 -22 C-20 -56 34 -48 22 -14 Q16 -4 0 6 L0 14', 18)),
  form('white', oval(0, 42, 11)),
];

/**
 * The question mark is an ordinary entry under sk_skill0. An id that isn't listed yields
 * undefined, not that drawing.
 */
export const outfitSkills: Readonly<Record<string, Drawing>> = {
  sk_skill0: unknown,
  skill_1001: fervour,
  skill_1002: siphon,
  skill_1003: tank,
  skill_1004: fallingStar,
};
