/*
 * Draws the pictures of the result screens and the danger warning in code. Shapes are written once
 * with named colour slots, and drawn fills those slots from a palette, so the same ribbon serves
 * for a win and for a loss. Symmetrical shapes give only their right half and have it mirrored.
 * Within a drawing, later shapes lie over earlier ones, so the order of the entries matters. The
 * table at the end maps names to functions, and its prefix has to agree with the path that
 * resultArt builds.
 */
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  gloss,
  line,
  oval,
  pictureOf,
  put,
  whole,
} from '#bundles/art/pen';
import type { Pictures } from '#bundles/battle/index';
import { sword, tower } from '#bundles/icons/arms';
import { iconOf } from '#bundles/icons/icon';
import { plumpStar } from '#bundles/icons/signs';
import type { Picture } from '#engine/Picture';

/**
 * The two tails and their folds come first so that the curved band covers their inner ends. The
 * hem lines follow the band's upper and lower curves, so they need changing along with it.
 */
const ribbon: Drawing = [
  both(form('cloth-', 'M110 -8 L176 -4 L160 18 L178 42 L110 38Z'), form('fold', 'M110 24 L138 28 L110 39Z')),
  form('cloth', whole('M0 -32 Q72 -32 140 -22 L138 28 Q72 20 0 20')),
  line('M-131 -16 Q0 -33 131 -16', 2, 'hem'),
  line('M-130 21 Q0 6 130 21', 2, 'hem'),
];

/**
 * The feather lies along the x axis with its root at the origin, so turning it swings it about the
 * root. Its curves are fractions of the length, so a longer feather keeps its shape.
 */
const feather = (angle: number, length: number, slot: string): Drawing =>
  put([0, 0, angle], form(slot, `M0 -9 Q${length * 0.6} -16 ${length} -12 Q${length * 0.82} 16 0 11Z`));

/**
 * Longer feathers point higher: the white ones grow from 84 to 123 while the angle goes from 4 to
 * -44. The shorter gold ones, 56 to 74, are drawn over their roots.
 */
const wing: Drawing = [
  [4, -12, -28, -44].map((angle, i) => feather(angle, 84 + i * 13, 'white')),
  [-4, -24, -44].map((angle, i) => feather(angle, 56 + i * 9, 'gold')),
];

/**
 * The halves share one jagged edge, the points from -8 30 up to 5 -27, in steel and in cloth
 * alike. They look broken because each is shifted and turned away from the other, so an edit to
 * the crack has to be made in all four paths. The sword comes first and so lies behind them.
 */
const brokenShield: Drawing = [
  put([34, -16, 32, 0.95], put([0, 0, 180], sword)),
  put(
    [-5, 0, -9],
    form('steel', 'M0 -52 Q-22 -40 -44 -42 Q-48 28 0 56 L-8 30 L7 12 L-9 -6 L5 -27Z'),
    form('cloth', 'M1 -39 Q-17 -31 -33 -31 Q-34 20 -4 41 L-8 30 L7 12 L-9 -6 L5 -27Z'),
    put([-18, -4, 0, 0.5], tower),
  ),
  put(
    [7, 3, 11],
    form('steel', 'M0 -52 Q22 -40 44 -42 Q48 28 0 56 L-8 30 L7 12 L-9 -6 L5 -27Z'),
    form('cloth', 'M2 -38 Q17 -31 33 -31 Q34 20 -4 44 L-8 30 L7 12 L-9 -6 L5 -27Z'),
    gloss('M25 -22 Q25 -6 21 6', 4),
  ),
];

/**
 * The upper sand and the falling stream are one path: it narrows to 3 at the neck and runs down to
 * y 18, into the lower heap whose top is at 15.
 */
const hourglass: Drawing = [
  both(form('gold-', box(33, 0, 7, 88, 3))),
  form('glass', whole('M0 -44 L26 -44 Q28 -14 6 0 Q28 14 26 44 L0 44')),
  flat('sand', whole('M0 15 Q14 22 23 42 L0 42')),
  flat('sand', 'M-9 -10 L9 -10 L1.5 -1 L1.5 18 L-1.5 18 L-1.5 -1Z'),
  gloss('M-19 -34 Q-18 -22 -12 -15', 4),
  [-48, 48].map((y) => form('gold', box(0, y, 86, 14, 6))),
  form('ruby', 'M0 -60 L9 -49 L0 -38 L-9 -49Z'),
];

const rubble: Drawing = both(
  put([96, 0, 14], form('stone', box(0, 0, 34, 22, 5))),
  put([62, -2, -8], form('stone', box(0, 0, 40, 26, 6))),
  put([24, 2, 5], form('stone', box(0, 0, 36, 22, 5))),
  flat('stone', oval(122, 4, 5, 4)),
);

/**
 * Dividing by the scale makes weight times scale 2.2 in each picture, so drawings at 2.9 and at 3
 * get lines of equal strength.
 */
const drawn = (drawing: Drawing, scale: number, palette: Record<string, string>): Picture =>
  pictureOf(drawing, { scale, palette, weight: 2.2 / scale });

/** Darkens towards the screen's edges in the given colour. */
const vignette = (color: string): Picture => ({
  width: 128,
  height: 128,
  layers: [{ fill: ['00', '00', '00', '18', '80'].map((alpha) => color + alpha), radial: true, radius: 0 }],
});

/** A row of warning stripes, long enough to scroll across the screen. */
function stripes(): Picture {
  // One leaning stripe, 30 wide, whose top edge is shifted 22 to the right of its foot.
  const slant = (x: number) => `M${x} 26L${x + 22} 0L${x + 52} 0L${x + 30} 26Z`;
  // Stripes repeat every 60, and the width of 1200 holds exactly 20 repeats. The first starts at
  // -30 so that the one cut off at the right edge goes on at the left, and copies laid end to end
  // join without a seam.
  const path = Array.from({ length: 22 }, (_, i) => slant(i * 60 - 30)).join('');
  return {
    width: 1200,
    height: 26,
    layers: [
      { fill: ['#1b1730'], radius: 0 },
      { path, fill: ['#ffd54a', '#f7a028'] },
    ],
  };
}

/**
 * Palette keys have to match the slot names in the drawing. The function stripes is listed by
 * itself since it already returns a picture.
 */
const art: Pictures = {
  ribbonWon: () => drawn(ribbon, 2.9, { cloth: '#f0454f', fold: '#7a1c3a', hem: '#ffd54a' }),
  ribbonLost: () => drawn(ribbon, 2.9, { cloth: '#6560a8', fold: '#2c2858', hem: '#b9c8e2' }),
  wing: () => drawn(wing, 3, {}),
  brokenShield: () => drawn(brokenShield, 3, { cloth: '#4468e0' }),
  hourglass: () => drawn(hourglass, 3, { glass: '#c4f3ff', sand: '#ff9a2e', ruby: '#f0454f' }),
  // Has the size of the reward grid on the end screen, 880 by 364. The first path is a flat
  // ellipse around x 218, y 332, and the second a thin line on the right half.
  trophyCase: () => ({
    width: 880,
    height: 364,
    bleed: 8,
    layers: [
      { fill: ['#a83058', '#5e1c48', '#32163c'], radius: 24, outline: 5 },
      { path: 'M68 332a150 22 0 1 0 300 0a150 22 0 1 0 -300 0Z', fill: ['#1b1730'], alpha: 0.5 },
      { path: 'M410 112H846V117H410Z', fill: ['#ffd54a'], alpha: 0.6 },
    ],
  }),
  rubble: () => drawn(rubble, 2.9, { stone: '#a79fc8' }),
  // star and starSocket are drawn at the same size and scale, so a star dropped on its socket
  // covers it exactly.
  star: () => iconOf(plumpStar(), 240, 0.9),
  starSocket: () => iconOf(plumpStar('slate'), 240, 0.9),
  danger: () => vignette('#e01838'),
  stripes,
  dangerBand: () => ({
    width: 8,
    height: 240,
    layers: [{ fill: ['#5a0c2ce6', '#b3163ce6', '#5a0c2ce6'], radius: 0 }],
  }),
};

export const pictures: Pictures = Object.fromEntries(
  Object.entries(art).map(([name, picture]) => [`Battle/result/${name}`, picture]),
);
