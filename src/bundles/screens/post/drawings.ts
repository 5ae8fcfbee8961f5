/*
 * Draws the mail pictures in plain shapes and registers them by name. Each drawing is a list
 * painted from back to front, so a later shape covers an earlier one. The same letter goes into
 * the parcel, the owl, the pillar box and the bag, each time with its own shift, turn and scale
 * through `put`. The constants are built once when the module loads, while the owl is a function
 * of its phase, so that a flip book can ask for its frames.
 */
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  line,
  oval,
  put,
  scatter,
  star,
  stroke,
  trim,
} from '#bundles/art/pen';
import { present } from '#bundles/icons/chests';
import { letter } from '#bundles/icons/city';
import { iconOf } from '#bundles/icons/icon';
import { plate } from '#bundles/kit/pictures';
import type { Pictures } from '#bundles/screens/index';

/**
 * The sheet reaches down to y 27, and the pocket's front dips only to 22 in the middle. The front
 * must stay last, or the sheet would lie over the envelope instead of in it.
 */
const openLetter: Drawing = [
  form('bronze', 'M-51 -10 L0 -52 L51 -10 L51 40 L-51 40Z'),
  form('white', box(0, -8, 76, 70, 5)),
  [-28, -15, -2].map((y) => flat('iron', stroke(`M-24 ${y} L24 ${y}`, 4))),
  form('paper', 'M-51 -10 L0 22 L51 -10 L51 40 Q51 48 43 48 L-43 48 Q-51 48 -51 40Z'),
];

const parcel: Drawing = [put([-16, -22, -8, 0.8], letter), put([16, 14, 6, 0.74], present('red'))];

/** Stands in until the real code has loaded. */
const blankCode: Drawing = [
  scatter(
    [
      [-30, -30],
      [30, -30],
      [-30, 30],
    ],
    flat('stone', box(0, 0, 40, 40, 6)),
    flat('white', box(0, 0, 27, 27, 3)),
    flat('stone', box(0, 0, 15, 15, 2)),
  ),
  flat('stone', star(30, 30, 20)),
];

/** The post owl in flight, with a letter in its talons. */
export const postOwl = (phase: number): Drawing => [
  both(
    put(
      [30, -8, Math.sin(phase * 2 * Math.PI) * 24],
      form('wood', 'M0 -16 Q44 -58 96 -44 Q92 -24 76 -20 Q74 -2 54 -2 Q48 14 28 12 Q16 26 0 20Z'),
      line('M26 -12 Q48 -28 70 -32', 3, 'paper'),
    ),
  ),
  both(form('wood', 'M14 -50 L46 -74 L44 -34Z')),
  form('bronze', oval(0, -4, 46, 54)),
  flat('paper', oval(0, 22, 28, 24)),
  [-12, 0, 12].map((x) => line(`M${x - 4} 20 Q${x} 27 ${x + 4} 20`, 2.2, 'wood')),
  both(
    trim('white', oval(19, -20, 20)),
    flat('ink', oval(16, -19, 10, 11)),
    flat('white', oval(13, -23, 3.6)),
  ),
  trim('orange', 'M-8 -8 L8 -8 L0 8Z'),
  put(
    [4, -60, 10],
    form('blue', box(0, -4, 46, 22, 8)),
    trim('night', box(4, 8, 58, 9, 4)),
    flat('gold', star(0, -5, 7)),
  ),
  put([0, 74, 0, 0.72], letter),
  both(trim('orange', oval(15, 50, 8, 7))),
];

/** A pillar box that stands on (0, 0). */
export const postBox: Drawing = [
  form('slate', box(0, -10, 112, 20, 6)),
  form('red', box(0, -84, 92, 132, 10)),
  form('red', 'M-56 -142 Q-52 -186 0 -186 Q52 -186 56 -142Z'),
  form('gold', oval(0, -192, 11)),
  trim('ink', box(0, -118, 62, 14, 6)),
  put([4, -112, 14, 0.42], letter),
  trim('gold', star(0, -58, 22)),
];

/**
 * Its bottom edge is at y 0, so it can be placed by its foot like the post box. The letters come
 * first for the bag to cover their lower ends, and the wooden band hides the seam at y -76.
 */
export const mailBag: Drawing = [
  put([-20, -92, -22, 0.52], letter),
  put([24, -96, 26, 0.52], letter),
  form('bronze', 'M-44 -76 L44 -76 Q74 -20 52 0 L-52 0 Q-74 -20 -44 -76Z'),
  form('wood', box(0, -76, 104, 18, 9)),
  flat('paper', star(0, -34, 19)),
];

/**
 * The owl is frozen at phase 0.8, where the sine is about -0.95, so the wings turn by about -23
 * out of 24, close to one end of their beat.
 */
export const pictures: Pictures = {
  'Mail/sealed': () => iconOf(letter),
  'Mail/opened': () => iconOf(openLetter),
  'Mail/parcel': () => iconOf(parcel),
  'Mail/owl': () => iconOf(postOwl(0.8), 300, 0.9),
  'Mail/paper': () => plate(26, { fill: ['#fffdf4', '#fff3d6'], radius: 16, outline: 4, drop: 5 }),
  'Community/blankCode': () => iconOf(blankCode, 300, 0),
};
