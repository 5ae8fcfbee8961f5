/** Materials and papers. */
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  gloss,
  line,
  oval,
  put,
  scatter,
  star,
  stroke,
  trim,
} from '#bundles/art/pen';
import { glint } from '#bundles/icons/signs';

/**
 * Takes the height of each row. Rows at an even index end at x = 20 and the others at x = 10,
 * which gives the ragged edge of written text.
 */
const writing = (slot: string, ...rows: number[]): Drawing =>
  rows.map((y, i) => flat(slot, stroke(`M-20 ${y} L${i % 2 ? 10 : 20} ${y}`, 5)));

/** An unrolled scroll that shows a drawing of about 100 units, or writing. */
export const scroll = (knobs: string, shown?: Drawing): Drawing => [
  form('paper', 'M-38 -42 L38 -42 Q34 0 39 42 L-39 42 Q-34 0 -38 -42Z'),
  [-45, 45].map((y) => [form(knobs, box(0, y, 104, 12, 6)), form('paper', box(0, y, 82, 18, 6))]),
  shown ? put([0, 0, 0, 0.6], shown) : writing('bronze', -18, -5, 8, 21),
];

/**
 * The parts are drawn level and tilted together by the outer put, so they can be edited along
 * plain axes. The ribbon's tails begin at y 6 to 10, under the band that reaches from -21 to 21,
 * and must therefore come before it. The seal goes on last.
 */
export const sealedScroll = (ribbon: string): Drawing =>
  put(
    [0, 0, -38],
    form('paper', box(0, 0, 108, 38, 12)),
    form('paper-', oval(48, 0, 11, 19)),
    line('M48 9 C40 2 44 -12 51 -7 Q54 0 48 1', 2.4),
    form(ribbon, 'M-8 6 L-26 42 L-14 39 L-8 48 L2 10Z'),
    form(ribbon, 'M-8 10 L4 46 L10 37 L21 39 L2 6Z'),
    form(ribbon, box(-4, 0, 22, 42, 3)),
    form('gold', oval(-4, 3, 14)),
    flat('gold--', star(-4, 3, 8)),
  );

/** The blueprint of a piece of equipment. */
export const blueprint = (shown: Drawing, slot = 'blue'): Drawing => [
  form(slot, 'M-44 -44 L46 -44 L46 28 L28 46 L-44 46Z'),
  [-22, 0, 22].map((at) => [
    flat('white', box(at + 4, 0, 1.6, 84), 0.3),
    flat('white', box(2, at, 84, 1.6), 0.3),
  ]),
  trim('ice', 'M46 28 L28 28 L28 46Z'),
  form(`${slot}+`, box(-45, 1, 17, 100, 8)),
  put([5, 0, 0, 0.6], shown),
];

/**
 * A shown drawing of 100 units shrinks to 62 and so stays within the darker inset of 70 by 80.
 */
export const tablet = (slot: string, shown: Drawing): Drawing => [
  form(slot, 'M-28 -52 L24 -54 L44 -32 L46 34 L28 54 L-30 52 L-46 32 L-44 -34Z'),
  flat(`${slot}-`, box(0, 0, 70, 80, 18)),
  line('M24 -53 L19 -44 L24 -39', 2.4),
  put([0, 0, 0, 0.62], shown),
];

/**
 * Each stroke starts where the one before it ends: up the stem, out, back to the stem and down the
 * leg. Being flat, the mark adds nothing to the outline.
 */
export const runeMark = (slot: string): Drawing =>
  ['M-16 44 L-16 -44', 'M-16 -44 L24 -20', 'M24 -20 L-16 4', 'M-16 4 L26 42'].map((path) =>
    flat(slot, stroke(path, 14)),
  );

/**
 * The three stroke widths are all derived from width, so the taper keeps its proportions: the
 * default 10 gives 5, 14 and 3, and the 8 used by orb gives 4, 11.2 and 2.4.
 */
export const swirl = (slot: string, width = 10): Drawing =>
  flat(
    slot,
    stroke(
      'M2 2 C12 -4 4 -16 -6 -12 C-22 -6 -16 18 2 19 C24 19 30 -8 16 -24',
      width * 0.5,
      width * 1.4,
      width * 0.3,
    ),
  );

/**
 * The ball's lowest point is -8 + 42 = 34, below the stand's rim, so the stand has to be drawn
 * after the ball for it to look seated.
 */
export const orb = (slot: string, stand = 'steel'): Drawing => [
  form(slot, oval(0, -8, 42)),
  put([0, -7, 0, 1.1], swirl(`${slot}++`, 8)),
  gloss('M-32 -14 Q-29 -35 -10 -41'),
  form(stand, 'M-36 18 L-20 30 L0 22 L20 30 L36 18 L28 40 L36 50 L-36 50 L-28 40Z'),
  glint(24, -30, 9),
];

/**
 * Centred on the origin, so that the spots in bricks are the centres of the bricks.
 */
const brick: Drawing = [
  form('stone', box(0, 0, 52, 36, 6)),
  flat('stone++', box(-2, -11, 40, 6, 3)),
  flat('stone-', oval(-10, 4, 4, 2.5)),
];

/**
 * With bricks 52 wide, centres at -27 and 27 leave a gap of 2 between the lower two. The upper one
 * ends at -17 + 18 = 1 before its tilt, just above their top edge at 2. The crack belongs to the
 * right brick and isn't repeated.
 */
export const bricks: Drawing = [
  scatter(
    [
      [-27, 20],
      [27, 20],
      [0, -17, -4],
    ],
    brick,
  ),
  line('M34 3 L29 14 L35 20', 2.4),
];

/**
 * The layers go from back to front: back cover, pages, bookmark, front cover, spine and corners.
 * The device sits at x = 6 because the spine takes the cover's left 14 units, which leaves a face
 * from -28 to 42. It isn't scaled, so it has to fit that face of about 70 by 84.
 */
export const book = (cover: string, device: Drawing = trim('gold', star(0, 0, 21, 4, 0.42))): Drawing =>
  put(
    [0, 0, -8],
    form(`${cover}-`, box(0, 6, 82, 92, 10)),
    trim('paper', box(5, 39, 70, 14, 5)),
    form('red', 'M10 36 L24 36 L24 60 L17 54 L10 60Z'),
    form(cover, box(0, -8, 84, 84, 9)),
    trim(`${cover}-`, 'M-28 -50 L-28 34 L-42 34 L-42 -42 Q-42 -50 -34 -50Z'),
    trim('gold', 'M22 -50 L34 -50 Q42 -50 42 -42 L42 -30Z'),
    trim('gold', 'M22 34 L34 34 Q42 34 42 26 L42 14Z'),
    put([6, -8], device),
  );

/**
 * The mouth is centred on (31, -27), the middle of the horn's open end between (12, -40) and (50,
 * -14), and its tilt of 34 follows that edge. Move the three together. The strap comes first so
 * that it hangs behind the horn.
 */
export const horn = (slot: string, metal: string): Drawing => [
  form('red', stroke('M-32 14 Q4 66 30 0', 6)),
  form(slot, 'M-50 -8 Q-4 22 12 -40 L50 -14 C24 40 -28 34 -54 3Z'),
  form(metal, stroke('M-11 1 L-7 24', 9)),
  form(metal, stroke('M-48 -11 L-56 4', 9)),
  put([31, -27, 34], form(metal, oval(0, 0, 29, 14)), trim('maw', oval(0, -1, 20, 7))),
];

/**
 * The star is drawn after the shaft and hides its upper end at y = -20.
 */
export const wand: Drawing = put(
  [0, 0, 38],
  form('slate', box(0, 18, 15, 76, 5)),
  form('white', box(0, 50, 16, 17, 5)),
  form('gold', star(0, -28, 36, 5, 0.54)),
  flat('yellow+', star(0, -28, 16)),
);

/**
 * The plumes come first so that the mask covers their roots, and they stay on the right side. The
 * eye holes are written once for the right and mirrored by both.
 */
export const mask: Drawing = [
  form('teal', 'M20 -10 Q8 -44 30 -58 Q42 -34 28 -8Z'),
  form('rose', 'M26 -8 Q28 -42 56 -46 Q56 -16 32 -4Z'),
  form('violet', 'M0 -6 Q24 -22 54 -16 Q54 30 22 30 Q8 28 0 16 Q-8 28 -22 30 Q-54 30 -54 -16 Q-24 -22 0 -6Z'),
  both(trim('gold', 'M9 9 Q22 -9 43 -3 Q36 24 9 9Z'), flat('ink', 'M14 8 Q24 -3 37 0 Q31 16 14 8Z')),
];

/** Scraps of dismantled equipment. */
export const scraps: Drawing = [
  put(
    [-14, 16, 42],
    form('leather', stroke('M0 8 L0 36', 13)),
    form('gold', oval(0, 41, 9)),
    form('steel', 'M-15 4 L-15 -32 L-5 -22 L3 -36 L15 -20 L15 4Z'),
    form('gold', stroke('M-23 5 Q0 11 23 5', 12)),
  ),
  put(
    [24, -18, 28],
    form('steel', 'M0 -42 L15 -22 L15 12 L4 -2 L-4 10 L-15 0 L-15 -22Z'),
    flat('white', 'M0 -42 L-15 -22 L-15 0 L-4 10 L0 4Z', 0.6),
  ),
  form('steel', 'M26 20 L44 14 L40 36Z'),
];
