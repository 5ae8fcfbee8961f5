/*
 * Draws the fronts and emblems of the side shops from one table. Each entry of `stalls` yields two
 * pictures, a wall with a striped awning and a separate emblem, which lets the layout move the
 * emblem on its own. The names of the entries become both the picture names and the `StallName`
 * type.
 */
import { times } from '#bundles/art/bursts';
import { box, type Drawing, flat, form, pictureOf, put } from '#bundles/art/pen';
import { crossedSwords, shield, sword } from '#bundles/icons/arms';
import { present } from '#bundles/icons/chests';
import { book, scroll, wand } from '#bundles/icons/goods';
import { iconOf, palette } from '#bundles/icons/icon';
import { coinMound, diamondMound } from '#bundles/icons/money';
import { plumpStar } from '#bundles/icons/signs';
import { tones } from '#bundles/kit/colors';
import { plate } from '#bundles/kit/pictures';
import type { Pictures } from '#bundles/screens/index';
import type { Colors, Picture } from '#engine/Picture';

export const STALL = { w: 880, h: 320 };

interface Stall {
  wall: Colors;
  awning: string;
  emblem: Drawing;
}

/**
 * `satisfies` checks the entries but keeps their exact keys, which `StallName` is derived from. A
 * new entry gets its two pictures without further code.
 */
const stalls = {
  arena: {
    wall: ['#7a2a44', '#451a3a'],
    awning: 'red',
    emblem: [
      put([0, 0, 0, 1.25], crossedSwords),
      put([0, 6, 0, 0.7], shield('red', put([0, 0, 0, 0.44], plumpStar()))),
    ],
  },
  weapons: {
    wall: ['#b4502a', '#5c2440'],
    awning: 'orange',
    emblem: [put([-6, 4, -42, 1.15], sword), put([8, 0, 0, 1.15], wand)],
  },
  skills: {
    wall: ['#4a46c0', '#281f66'],
    awning: 'violet',
    emblem: [put([-18, -6, -12], book('violet')), put([32, 22, 16, 0.7], scroll('gold'))],
  },
  gifts: {
    wall: ['#238a8f', '#1c3f6a'],
    awning: 'teal',
    emblem: [
      put([0, -10], present('rose')),
      put([-40, 38, 0, 0.55], coinMound),
      put([42, 38, 0, 0.55], diamondMound),
    ],
  },
} satisfies Record<string, Stall>;

export type StallName = keyof typeof stalls;

/**
 * Odd, so that the first and the last stripe both have the awning's colour.
 */
const STRIPES = 11;

function front({ wall, awning }: Stall): Picture {
  const { w, h } = STALL;
  // 880 / 11 = 80, so the stripes fill the width exactly.
  const width = w / STRIPES;
  const stripe = `M0 0 L${width} 0 L${width} 34 Q${width} 62 ${width / 2} 62 Q0 62 0 34Z`;
  // The shadow uses the same stripes 16 lower and is painted first, so it shows only below the
  // hem, from y = 62 to 78 at the middle of a stripe.
  const scene = pictureOf(
    [
      times(7, (i) => flat('ink', box(110 * (i + 1), h / 2, 4, h - 20), 0.16)),
      times(STRIPES, (i) => put([i * width, 16], flat('ink', stripe, 0.25))),
      form('wood', box(w / 2, h - 12, w, 26, 8)),
      times(STRIPES, (i) => put([i * width, 0], form(i % 2 ? 'bone' : awning, stripe))),
    ],
    { palette, frame: { left: 0, top: 0, width: w, height: h } },
  );
  return {
    width: w,
    height: h,
    bleed: 10,
    layers: [{ fill: wall, radius: 14, outline: 5, inset: [8, 8, 8, 8] }, ...scene.layers],
  };
}

export const pictures: Pictures = {
  ...Object.fromEntries(
    Object.entries(stalls).flatMap(([name, stall]) => [
      [`Stalls/${name}`, () => front(stall)],
      [`Stalls/${name}Emblem`, () => iconOf(stall.emblem, 230, 0.9)],
    ]),
  ),
  'Stalls/card': () => plate(34, { fill: tones.dark, radius: 24, outline: 5, shine: 0.3, drop: 6 }),
};
