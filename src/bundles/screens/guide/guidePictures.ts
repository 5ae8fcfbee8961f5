/*
 * Draws the pictures of the guide and offers them by key, each built when its function is called.
 * The figures are lists of shapes around the origin, later ones covering earlier ones, and iconOf
 * turns them into pictures. The two markings skip that step: they are single paths measured from
 * the upper left corner of their box and filled with one colour.
 */
import {
  both,
  box,
  type Drawing,
  eye,
  flat,
  form,
  line,
  mirrored,
  oval,
  puff,
  put,
  star,
  stroke,
  swell,
  trim,
} from '#bundles/art/pen';
import { iconOf } from '#bundles/icons/icon';
import type { Pictures } from '#bundles/screens/index';
import type { Picture } from '#engine/Picture';

/** A white glove whose index finger points straight up. */
const glove: Drawing = [
  form('white', stroke('M-18 26 L-37 4', 21, 18)),
  form('white', stroke('M33 18 L34 0', 17)),
  form('white', stroke('M19 16 L20 -7', 18)),
  form('white', stroke('M4 14 L4 -12', 18)),
  form('white', stroke('M-13 14 L-13 -52', 22, 19)),
  swell('white', 'M-24 6 Q8 2 41 8 Q44 40 26 48 L-12 48 Q-26 36 -24 6Z'),
  [-2, 10, 22].map((x) => line(`M${x} 22 L${x} 35`, 2, 'stone')),
  form('blue', box(8, 56, 56, 20, 8)),
  trim('gold', oval(22, 56, 5)),
];

/**
 * A plain colour string, because the wings append a minus to it for another tone.
 */
const FEATHERS = '#b8763e';
/**
 * Shared by both eyes, so they change together. The radius of 13 leaves a pale margin inside the
 * patch of 21 behind it.
 */
const owlEye = { x: 18, y: -12, r: 13, lid: 1.2, slant: -0.1, iris: 'orange', pupil: 0.72, brow: null };

/** The messenger: an owl in a post cap, with one wing raised. */
const owl: Drawing = [
  both(form('orange', puff(17, 60, 13, 7, 3, 0.3))),
  form(`${FEATHERS}-`, 'M34 22 Q52 -2 74 -16 Q76 -4 69 4 Q76 6 66 18 Q70 24 56 32 Q46 42 34 40Z'),
  both(form(FEATHERS, 'M22 -40 Q36 -44 48 -58 Q54 -38 42 -22Z')),
  form(FEATHERS, 'M0 -46 Q46 -46 46 -6 Q52 58 0 58 Q-52 58 -46 -6 Q-46 -46 0 -46Z'),
  swell('paper', oval(0, 34, 27, 22)),
  [
    [-11, 36],
    [11, 36],
    [0, 46],
  ].map(([x, y]) => line(`M${x - 5} ${y} Q${x} ${y + 6} ${x + 5} ${y}`, 2, FEATHERS)),
  both(swell('paper', oval(19, -12, 21))),
  mirrored(eye(owlEye, -1)),
  eye(owlEye),
  form('red', 'M-42 10 Q0 26 42 10 L43 20 Q0 36 -43 20Z'),
  form('gold', 'M0 -8 Q9 -6 8 1 Q4 10 0 15 Q-4 10 -8 1 Q-9 -6 0 -8Z'),
  put(
    [-38, 36, -16],
    form('white', box(0, 0, 40, 28, 3)),
    line('M-18 -12 L0 3 L18 -12', 2),
    trim('red', oval(0, 3, 5)),
  ),
  form(`${FEATHERS}-`, 'M-42 8 Q-62 14 -62 34 Q-56 40 -52 34 Q-46 36 -46 28 Q-38 22 -42 8Z'),
  put(
    [-3, -46, -8],
    form('blue', 'M-24 2 Q-30 -24 0 -25 Q30 -24 24 2Z'),
    form('night', 'M-28 0 Q0 -6 28 0 Q24 10 0 10 Q-24 10 -28 0Z'),
    trim('gold', star(0, -13, 8)),
  ),
];

/**
 * It points down, from a broad top edge to the tip at y 32.
 */
const arrow: Drawing = [
  form('gold', 'M-40 -24 Q0 -32 40 -24 Q22 14 0 32 Q-22 14 -40 -24Z'),
  flat('white', stroke('M-22 -17 L0 -19', 5), 0.7),
];

/**
 * The size doesn't scale the path, so the two must agree: RING spans 120 and UPPER_LEFT 60.
 */
const marking = (size: number, path: string): Picture => ({
  width: size,
  height: size,
  bleed: 2,
  layers: [{ path, fill: ['#ffe27a'] }],
});

/** The inner circle runs the other way round, which cuts it out. */
const RING = 'M0 60 A60 60 0 0 1 120 60 A60 60 0 0 1 0 60Z M7 60 A53 53 0 0 0 113 60 A53 53 0 0 0 7 60Z';
const UPPER_LEFT =
  'M0 55 L0 42 A42 42 0 0 1 42 0 L55 0 A5 5 0 0 1 55 10 L42 10 A32 32 0 0 0 10 42 L10 55 A5 5 0 0 1 0 55Z';

/**
 * The messenger and the arrow are made at 340 and 60, the sizes at which the speech panel shows
 * them.
 */
export const pictures: Pictures = {
  'guide/art/hand': () => iconOf(glove, 190),
  'guide/art/messenger': () => iconOf(owl, 340, 0.85),
  'guide/art/next': () => iconOf(arrow, 60, 1.8),
  'guide/art/ripple': () => marking(120, RING),
  'guide/art/corner': () => marking(60, UPPER_LEFT),
};
