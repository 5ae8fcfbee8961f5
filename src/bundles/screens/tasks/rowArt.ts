/*
 * Draws the small pictures that rows and reward boxes are built from, such as the claimed stamp,
 * the calendar leaf and the ring around a box. One table maps each name to a function, so a
 * picture is only built on demand.
 */
import { tones } from '#bundles/kit/colors';
import { plate } from '#bundles/kit/pictures';
import { ringPath } from '#bundles/kit/ringPath';
import type { Pictures } from '#bundles/screens/index';
import { OUTLINE, type Picture } from '#engine/Picture';

const INK = '#3f9f3a';
/**
 * Equal to the size that `claimedStamp` gives its node. The drawn tick ends at x 63 and the word's
 * label starts at 71, so widening either makes them collide.
 */
const STAMP = { w: 200, h: 110 };
/**
 * Matches the square of 112 that can be tapped on a box.
 */
const RING = { w: 112, h: 112 };

/** An ink frame; the layout adds the tick and the word. */
const stamp = (): Picture => ({
  width: STAMP.w,
  height: STAMP.h,
  layers: [
    { path: ringPath(STAMP, 12, 18, 20, 15), fill: [INK] },
    { fill: [INK], radius: 14, inset: [18, 18, 18, 18], alpha: 0.12 },
    { path: 'M26 57L33 50L41 58L56 41L63 48L41 72Z', fill: [INK] },
  ],
});

/** A leaf of a tear-off calendar. */
const leaf = (): Picture => ({
  width: 128,
  height: 116,
  bleed: 10,
  layers: [
    { fill: ['#ffffff', '#f0e9f7'], radius: 16, outline: 4, drop: 4 },
    { path: 'M2 36V16Q2 2 16 2H112Q126 2 126 16V36Z', fill: tones.red, span: [0, 36], outline: 2 },
    { path: 'M30 -4h12v22h-12ZM86 -4h12v22h-12Z', fill: ['#dfe6f5'], outline: 3 },
  ],
});

/**
 * The layouts ask for these names with `MorvBundle/` in front. The ring's bleed of 18 leaves room
 * for its glow of 10.
 */
export const pictures: Pictures = {
  'Tasks/stamp': stamp,
  'Tasks/leaf': leaf,
  'Tasks/paidLane': () =>
    plate(24, { fill: ['#fff0b0', '#ffd06a'], radius: 18, outline: 3, outlineColor: '#d9952e' }),
  'Tasks/band': () => plate(20, { fill: ['#5f5aa8', '#433c84'], radius: 14, shine: 0.3 }),
  'Tasks/veil': () => plate(24, { fill: ['#6b5434'], radius: 20, alpha: 0.2 }),
  'Tasks/shade': () => plate(24, { fill: [OUTLINE], radius: 16, alpha: 0.55 }),
  'Tasks/tag': () => plate(20, { fill: tones.dark, radius: 18, outline: 3 }),
  'Tasks/ring': () => ({
    width: RING.w,
    height: RING.h,
    bleed: 18,
    layers: [
      { path: ringPath(RING, 0, 6, 20, 15), fill: ['#fff8c8', '#ffd54a'], glow: '#ffd54a', glowSize: 10 },
    ],
  }),
};
