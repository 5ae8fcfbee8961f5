/*
 * Draws the fittings that look the same on every wall skin: the bars, the crest, the light under
 * the heroes and the round button with its refill ring. The exported table holds functions, so
 * each picture is made on request. `ring` also serves the pictures of the traps.
 */
import type { Pictures } from '#bundles/battle/index';
import { shield, tower } from '#bundles/icons/arms';
import { iconOf } from '#bundles/icons/icon';
import { tones } from '#bundles/kit/colors';
import { times } from '#bundles/Map/Plot';
import type { Colors, Layer, Picture } from '#engine/Picture';

export const BAR = { w: 610, h: 52 };

/**
 * A radius of half the height, 26, makes the ends fully round.
 */
const barFill = (fill: Colors) => (): Picture => ({
  width: BAR.w,
  height: BAR.h,
  layers: [{ fill, radius: BAR.h / 2, shine: 0.5, lip: 6 }],
});

/**
 * Two half circles, because an SVG arc that ends where it starts draws nothing. `sweep` turns the
 * direction round: `ring` draws its inner circle against the outer one, so that the nonzero fill
 * rule leaves a hole.
 */
const disc = (x: number, y: number, r: number, sweep = 0) =>
  `M${x - r} ${y}A${r} ${r} 0 1 ${sweep} ${x + r} ${y}A${r} ${r} 0 1 ${sweep} ${x - r} ${y}Z`;

/** A path for a ring around (centre, centre). */
export const ring = (centre: number, radius: number, width: number): string =>
  disc(centre, centre, radius) + disc(centre, centre, radius - width, 1);

/** The ring of light that every hero stands in, seen from above. */
function sigil(): Picture {
  // `turn` is a fraction of the full circle, starting at the right: `point(0, 123)` is [283, 160].
  const point = (turn: number, reach: number) =>
    [Math.cos, Math.sin].map((along) => 160 + reach * along(turn * 2 * Math.PI)) as [number, number];
  // The white line, 142 to 147, lies within the blue ring, 138 to 150. Dots 0, 3, 6 and 9 are the
  // large ones; they span 115 to 131 and so touch neither ring.
  const layers: Layer[] = [
    { path: disc(160, 160, 146), fill: ['#2a3fb0', '#3e62d8'], radial: true, alpha: 0.6 },
    { path: ring(160, 150, 12), fill: ['#7fd8ff'], glow: '#3fb4ff', glowSize: 10 },
    { path: ring(160, 147, 5), fill: ['#ffffff'] },
    { path: ring(160, 108, 5), fill: ['#bfeaff'] },
    { path: times(12, (i) => disc(...point(i / 12, 123), i % 3 ? 4 : 8)).join(''), fill: ['#ffffff'] },
  ];
  return { width: 320, height: 320, bleed: 16, layers };
}

/**
 * The track is 8 larger than `BAR` each way, which leaves a rim of 4 around a centred fill.
 */
export const pictures: Pictures = {
  'Battle/wall/bar/track': () => ({
    width: BAR.w + 8,
    height: BAR.h + 8,
    bleed: 12,
    layers: [{ fill: ['#221b3a', '#3b3459'], radius: BAR.h / 2 + 4, outline: 5, drop: 5 }],
  }),
  'Battle/wall/bar/green': barFill(tones.green),
  'Battle/wall/bar/gold': barFill(tones.gold),
  'Battle/wall/bar/red': barFill(tones.red),
  'Battle/wall/bar/shield': barFill(['#c4f3ff', '#38a8f5']),
  'Battle/wall/bar/trail': barFill(['#fff3d9']),
  'Battle/wall/crest': () => iconOf(shield('blue', tower), 120),
  'Battle/wall/sigil': sigil,
  'Battle/wall/button': () => ({
    width: 108,
    height: 108,
    bleed: 10,
    layers: [
      { fill: tones.gold, radius: 54, outline: 5, shine: 0.5, drop: 5 },
      { fill: ['#5a6fd0', '#352c66'], radius: 45, inset: [9, 9, 9, 9], outline: 3 },
    ],
  }),
  'Battle/wall/refill': () => ({
    width: 108,
    height: 108,
    layers: [{ path: ring(54, 54, 11), fill: ['#3b3459'] }],
  }),
};
