/*
 * Draws the pictures for the enemies' effects and projectiles and registers them by path. There
 * are two kinds of drawing. Some list their layers by hand in a box whose corner is 0, 0, while
 * the others hand shapes around a centre to `pictureOf`. In both, y grows downwards and later
 * layers cover earlier ones.
 */
import { flat, form, gloss, oval, pictureOf, puff, star, trim, whole } from '#bundles/art/pen';
import type { Pictures } from '#bundles/battle/index';
import type { PathLayer, Picture } from '#engine/Picture';

/**
 * Two half arcs, from the left end to the right and back. `sweep` sets the direction in which they
 * run, which matters only when outlines are combined, as in `ring`.
 */
const ellipse = (x: number, y: number, rx: number, ry: number, sweep = 0) =>
  `M${x - rx} ${y}A${rx} ${ry} 0 1 ${sweep} ${x + rx} ${y}A${rx} ${ry} 0 1 ${sweep} ${x - rx} ${y}Z`;

/**
 * The inner ellipse runs the other way round, so that it cuts a hole instead of being filled as
 * well. `across` is the thickness at the sides and `along` the one at top and bottom: radii 100
 * and 34 with 7 and 4 leave a hole of 93 by 30.
 */
const ring = (x: number, y: number, rx: number, ry: number, across: number, along = across) =>
  ellipse(x, y, rx, ry) + ellipse(x, y, rx - across, ry - along, 1);

/**
 * A flat, see-through layer; the fill is a list because layers may also hold a gradient.
 */
const facet = (path: string, color: string, alpha: number): PathLayer => ({ path, fill: [color], alpha });

/** Clear enough to show the monster inside. */
const iceBlock = (): Picture => ({
  width: 150,
  height: 170,
  bleed: 12,
  layers: [
    { path: 'M72 0L132 34L148 118L118 166L30 168L2 122L16 38Z', fill: ['#c9f1ff', '#4db2f5'], alpha: 0.34 },
    facet('M72 0L16 38L2 122L22 112L32 48Z', '#ffffff', 0.45),
    facet('M148 118L118 166L30 168L44 152L110 150L130 112L132 34Z', '#2f8fe0', 0.45),
    {
      path: 'M72 0L132 34L148 118L118 166L30 168L2 122L16 38ZM72 5L20 41L7 121L33 163L115 161L143 117L128 37Z',
      fill: ['#ffffff', '#bfe9ff'],
      glow: '#6fd0ff',
      glowSize: 8,
    },
    facet('M98 26L108 32L118 70L112 72ZM121 80L124 96L119 97L116 82Z', '#ffffff', 0.85),
  ],
});

/**
 * Stands on y 0 with its tip at `x + lean`, `-height`. The shoulders, at about 0.6 of the height,
 * shift by 0.6 of the lean, so the sides bend with the tip. For -60, -26, 104, 16 the foot runs
 * from -76 to -44 and the tip is at -86, -104. The white face starts 5 inside the left edge and
 * leaves a blue rim.
 */
const icicle = (x: number, lean: number, height: number, half: number) => [
  form(
    '#8fdcff',
    `M${x - half} 0L${x - half + lean * 0.6} ${-height * 0.66}L${x + lean} ${-height}L${x + half + lean * 0.6} ${-height * 0.6}L${x + half} 4Z`,
  ),
  flat(
    'white',
    `M${x - half + 5} -6L${x - half + 5 + lean * 0.6} ${-height * 0.63}L${x + lean} ${-height + 9}Z`,
    0.7,
  ),
];

/**
 * Ordered from back to front: the tall outer spikes first, then shorter ones nearer the middle,
 * whose feet hide the gaps.
 */
const iceSpikes = () =>
  pictureOf(
    [
      icicle(-60, -26, 104, 16),
      icicle(60, 28, 116, 16),
      icicle(-38, -12, 58, 15),
      icicle(38, 14, 64, 15),
      icicle(0, 2, 42, 17),
    ],
    { weight: 0.7 },
  );

/** White, to be tinted. */
const bubble = (): Picture => ({
  width: 160,
  height: 160,
  bleed: 12,
  layers: [
    { radius: 80, radial: true, fill: ['#ffffff00', '#ffffff08', '#ffffff28', '#ffffffa0'] },
    { path: ring(80, 80, 80, 80, 4), fill: ['#ffffff'], glow: '#ffffff', glowSize: 8 },
    facet('M22 62Q30 30 62 20Q66 25 62 29Q38 38 31 63Q26 67 22 62Z', '#ffffff', 0.9),
  ],
});

/**
 * The band is 7 thick at the sides but 4 at top and bottom, as a ring lying on the ground would
 * look. It is white, so a tint can give it any colour.
 */
const rankRing = (): Picture => ({
  width: 200,
  height: 68,
  bleed: 12,
  layers: [
    facet(ellipse(100, 34, 100, 34), '#ffffff', 0.2),
    { path: ring(100, 34, 100, 34, 7, 4), fill: ['#ffffff'], glow: '#ffffff', glowSize: 8 },
  ],
});

/** Flies to the right. */
const fireball = (edge: string, body: string, core: string) => () =>
  pictureOf([
    form(edge, 'M40 0Q40 -38 2 -38Q-24 -38 -58 -34L-40 -18L-86 -2L-42 14L-60 34Q-24 38 2 38Q40 38 40 0Z'),
    flat(body, 'M32 0Q32 -27 4 -27Q-20 -26 -50 -2Q-20 26 4 27Q32 27 32 0Z'),
    flat(core, oval(10, 0, 17, 15)),
  ]);

/**
 * Looks much the same from every side, unlike the fireballs with their tails, and `enemyBullet`
 * draws it 90 wide instead of 130.
 */
const hex = () =>
  pictureOf([
    form('#9b4dff', puff(0, 0, 42, 42, 8, 0.16)),
    flat('#d9a8ff', oval(0, 0, 27)),
    flat('#e9ffb0', star(0, 0, 24, 4, 0.36)),
    gloss('M-24 -16Q-18 -28 -6 -30'),
  ]);

/**
 * The path is only the right half, from the crown to the hem, and `whole` mirrors it. Both ends
 * must stay on x 0.
 */
const spirit = () =>
  pictureOf(
    [
      form('#f4f0ff', whole('M0 -26Q22 -26 22 -2L22 22L14 15L7 24L0 16')),
      flat('ink', oval(-8, -6, 4, 5.5)),
      flat('ink', oval(8, -6, 4, 5.5)),
      flat('ink', oval(0, 6, 3, 4)),
    ],
    { weight: 0.6 },
  );

const plus = () =>
  pictureOf(trim('#7dff6e', 'M-5 -14L5 -14L5 -5L14 -5L14 5L5 5L5 14L-5 14L-5 5L-14 5L-14 -5L-5 -5Z'));

/**
 * The last part of each key is the name given to `art` in pieces.ts. Every value has to be a
 * function that draws; `fireball` is called here because it returns one for its colours.
 */
export const pictures: Pictures = {
  'Battle/enemies/ice': iceBlock,
  'Battle/enemies/iceSpikes': iceSpikes,
  'Battle/enemies/bubble': bubble,
  'Battle/enemies/rankRing': rankRing,
  'Battle/enemies/fireball': fireball('#f0451e', '#ff9a2e', '#fff3b0'),
  'Battle/enemies/hellfire': fireball('#c2185b', '#ff5a4f', '#ffe9a0'),
  'Battle/enemies/hex': hex,
  'Battle/enemies/spirit': spirit,
  'Battle/enemies/plus': plus,
};
