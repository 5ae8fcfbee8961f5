/** Element motifs of the skill series, from which spell and equipment icons are composed. */
import { type Drawing, flat, form, line, oval, put, star, swell, trim } from '#bundles/art/pen';

/** Repeats a drawing in a circle around (0, 0). */
export const turns = (count: number, ...drawing: Drawing[]): Drawing =>
  Array.from({ length: count }, (_, i) => put([0, 0, (360 * i) / count], drawing));

/**
 * Four layers, each inside the one before, all resting near the foot so that the heat seems to
 * rise from there. The colours are fixed, so a piece that is recoloured by "cloth" or "metal"
 * keeps its flame.
 */
export const flame: Drawing = [
  form(
    '#f8552a',
    'M0 48 C-44 48 -48 6 -30 -22 L-20 -6 Q-20 -38 8 -56 Q4 -28 22 -14 L30 -28 C52 4 44 48 0 48Z',
  ),
  flat('#ffa428', 'M0 43 C-30 43 -34 18 -26 2 L-14 12 Q-14 -14 0 -28 Q4 -4 20 4 L26 -2 C34 20 28 43 0 43Z'),
  flat('yellow', 'M0 41 C-22 41 -20 18 0 0 C20 18 22 41 0 41Z'),
  flat('white', oval(0, 30, 8, 10)),
];

/**
 * A function and not a constant, so that a caller can choose the colour; the white streak stays.
 */
export const bolt = (slot = 'yellow'): Drawing => [
  form(slot, 'M-6 -52 L30 -52 L12 -16 L34 -16 L-18 56 L-6 8 L-30 8Z'),
  flat('white', 'M-1 -46 L12 -46 L-6 -8 L6 -8 L-1 2 L-21 2Z', 0.8),
];

/**
 * One arm with its foot on (0, 0), the point that `turns` rotates it around.
 */
const PRONG =
  'M-6 0 L-6 -20 L-19 -30 L-13 -39 L-6 -33 L-6 -45 L0 -54 L6 -45 L6 -33 L13 -39 L19 -30 L6 -20 L6 0Z';

/**
 * Six arms come out 60 degrees apart. The two shapes in the middle cover the place where their
 * feet meet.
 */
export const snowflake: Drawing = [
  turns(6, form('ice', PRONG)),
  swell('sky', star(0, 0, 21, 3, 1)),
  flat('white', star(0, 0, 14, 6, 0.5)),
];

/**
 * The vein runs from the stem at the lower left towards the tip at the upper right, and starts
 * just outside the blade to form the stalk.
 */
export const leaf: Drawing = [
  form('green', 'M-30 36 C-56 -14 -6 -46 44 -46 C52 6 22 52 -30 36Z'),
  line('M-34 42 Q-4 2 28 -30', 5, 'green--'),
];

/**
 * The second star is turned by 45 degrees, so its points fall between those of the others. The
 * magenta one is larger, at 56 against 44, and keeps the upright points dominant.
 */
export const arcaneStar: Drawing = [
  form('violet', star(0, 0, 40, 4, 0.6)),
  put([0, 0, 45], form('violet', star(0, 0, 44, 4, 0.5))),
  form('magenta', star(0, 0, 56, 4, 0.36)),
  flat('white', star(0, 0, 28, 4, 0.32)),
];

/**
 * The light and dark facets reuse corners of the outline, such as (24, -38) and (46, -12). Moving
 * one of these corners means changing it in each path that has it, or a gap appears at the edge.
 */
export const boulder: Drawing = [
  form(
    '#8f7c88',
    'M-26 -34 L-4 -46 L24 -38 L30 -24 L46 -12 L42 22 L18 44 L-8 38 L-26 42 L-46 14 L-38 -6 L-42 -18Z',
  ),
  flat('#c4b0aa', 'M-26 -34 L-4 -46 L24 -38 L14 -18 L-14 -8 L-42 -18Z'),
  flat('#65566f', 'M46 -12 L42 22 L18 44 L-8 38 L14 18 L20 -6Z'),
  trim('#65566f', oval(-21, 14, 8, 6)),
  line('M30 -24 L16 -12 L20 2', 3),
];

/** Curved blades around an eye. */
export const whirl = (slot: string): Drawing => [
  turns(
    5,
    form(slot, 'M-16 6 C-36 -28 -4 -58 32 -46 C6 -42 2 -26 16 -8Z'),
    line('M-13 -16 Q-12 -36 6 -43', 3.4, 'white'),
  ),
  form('white', oval(0, 0, 18)),
  flat(`${slot}--`, oval(0, 0, 9)),
];

/** A burst from a saturated edge to a white core. */
export const burst = (edge: string, r: number, rays = 8): Drawing => [
  form(edge, star(0, 0, r, rays, 0.56)),
  flat('white', star(0, 0, r * 0.62, rays, 0.52)),
];

/** The symbols of the skill series, in number order. */
export const schools: readonly Drawing[] = [arcaneStar, flame, snowflake, bolt(), whirl('#7fe8b0'), boulder];
