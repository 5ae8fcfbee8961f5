/** Small icons shared by all screens. */
import { box, oval, star, stroke, whole } from '#bundles/art/outlines';
import { type Drawing, flat, form, gloss, put, trim } from '#bundles/art/shapes';

/**
 * Shared by both padlocks and drawn after the shackle. The body's top edge is 20 - 31 = -11, so it
 * hides shackle ends that reach down to y = -6.
 */
const lockBody: Drawing = [
  form('gold', box(0, 20, 78, 62, 15)),
  flat('ink', oval(0, 14, 9)),
  flat('ink', 'M-4 16 L4 16 L7 36 L-7 36Z'),
  gloss('M-29 16 Q-30 0 -18 -2'),
];

export const padlock: Drawing = [
  form('steel', stroke('M-22 -6 L-22 -22 C-22 -52 22 -52 22 -22 L22 -6', 14)),
  lockBody,
];

/**
 * One leg enters the body at x = 18. The other ends in the open at (58, -24), above the body and
 * beyond its right edge at 39.
 */
export const openPadlock: Drawing = [
  form('steel', stroke('M18 -6 L18 -30 C18 -58 58 -58 58 -30 L58 -24', 14)),
  lockBody,
];

/**
 * The lighter star inside is flat, so the rounded outer path alone sets the outline.
 */
export const plumpStar = (slot = 'gold'): Drawing => [
  form(
    slot,
    'M-6 -46 Q0 -55 6 -46 L18 -23 L44 -18 Q54 -15 47 -7 L29 12 L33 38 Q33 49 23 44 L0 32 L-23 44 Q-33 49 -33 38 L-29 12 L-47 -7 Q-54 -15 -44 -18 L-18 -23Z',
  ),
  flat(`${slot}+`, star(-1, 0, 24, 5, 0.55)),
];

/**
 * The half starts in the notch at (0, -24) and ends at the tip (0, 54). The gloss is outside whole
 * and stays on the left.
 */
export const heart = (slot: string): Drawing => [
  form(slot, whole('M0 -24 C14 -56 56 -46 54 -10 C52 16 22 34 0 54')),
  gloss('M-42 -14 Q-40 -30 -26 -33', 6),
];

export const tick = (slot = 'green'): Drawing =>
  form(slot, 'M-48 4 L-29 -15 L-12 4 L30 -42 L50 -23 L-11 42Z');

/**
 * Centred on the origin with arms of equal length, which saltire relies on when it turns the sign
 * by 45 degrees.
 */
export const plus = (slot = 'white'): Drawing =>
  form(
    slot,
    'M-14 -36 Q-14 -44 -6 -44 L6 -44 Q14 -44 14 -36 L14 -14 L36 -14 Q44 -14 44 -6 L44 6 Q44 14 36 14 L14 14 L14 36 Q14 44 6 44 L-6 44 Q-14 44 -14 36 L-14 14 L-36 14 Q-44 14 -44 6 L-44 -6 Q-44 -14 -36 -14 L-14 -14Z',
  );

export const saltire: Drawing = put([0, 0, 45], plus());

/**
 * The corners at the tip, the barbs and the foot are rounded by short curves within the path.
 */
export const arrowUp = (slot: string): Drawing =>
  form(
    slot,
    'M-5 -46 Q0 -51 5 -46 L42 -4 Q46 3 38 4 L20 4 L20 40 Q20 46 14 46 L-14 46 Q-20 46 -20 40 L-20 4 L-38 4 Q-46 3 -42 -4Z',
  );

/**
 * The top and right sides bulge outwards and the left side is hollowed, while the bottom is
 * straight.
 */
export const puzzlePiece: Drawing = form(
  'sky',
  'M-36 -24 L-14 -24 C-30 -56 22 -56 6 -24 L28 -24 L28 -2 C60 -18 60 34 28 18 L28 40 L-36 40 L-36 18 C-10 30 -10 -14 -36 -2Z',
);

/**
 * The triangle reaches from -14 to 24, yet its centre of gravity, (-14 - 14 + 24) / 3, is about
 * -1.3, so it looks centred.
 */
export const film: Drawing = [form('blue', box(0, 0, 100, 78, 18)), trim('white', 'M-14 -21 L24 0 L-14 21Z')];

/** A twinkle that doesn't contribute to the outline. */
export const glint = (x: number, y: number, r: number, slot = 'white'): Drawing =>
  flat(slot, star(x, y, r, 4, 0.3));
