/** Small flat props that are scattered in large numbers. */
import { both, box, type Drawing, flat, oval, put, scatter, star, stroke } from '#bundles/art/pen';

/**
 * The blades grow up from y = 0, so the tuft's position is its foot.
 */
export const tuft = (slot: string, alpha?: number): Drawing =>
  flat(
    slot,
    'M-13 0 Q-14 -10 -20 -17 Q-9 -14 -5 -6 Q-5 -18 1 -27 Q5 -16 5 -6 Q10 -15 19 -18 Q13 -9 13 0 Q0 4 -13 0Z',
    alpha,
  );

export const blossoms = (slot: string): Drawing =>
  scatter(
    [
      [-18, 4],
      [4, -10],
      [20, 8],
    ],
    flat(slot, oval(0, 0, 6.5, 5), 0.7),
    flat('gold', oval(0, 0, 2.2)),
  );

/**
 * A spot holds x, y, turn and scale, so the third stone is a tenth larger.
 */
export const cobbles = (slot: string): Drawing =>
  scatter(
    [
      [-18, 0],
      [18, -2, 0, 0.85],
      [2, 22, 0, 1.1],
    ],
    flat('ink', box(0, 4, 30, 17, 7), 0.22),
    flat(slot, box(0, 0, 30, 17, 7), 0.6),
  );

/**
 * A shadow to the lower right and a highlight to the upper left give both stones the same light.
 */
export const pebbles = (slot: string): Drawing =>
  scatter(
    [
      [0, 0],
      [19, 6, 0, 0.55],
    ],
    flat('ink', oval(2, 3, 12, 7), 0.25),
    flat(slot, oval(0, 0, 11, 7)),
    flat(`${slot}+`, oval(-2, -2, 6, 3), 0.6),
  );

/**
 * The knobs are given for the right end and mirrored by both() to the left.
 */
export const bone: Drawing = put(
  [0, 0, -18],
  flat('ink', oval(2, 7, 28, 6), 0.2),
  flat('bone', box(0, 0, 40, 7)),
  both(flat('bone', oval(20, -4, 5.5)), flat('bone', oval(20, 4, 5.5))),
);

/**
 * The alpha is required here, so each place sets how strongly its ripples show.
 */
export const ripple = (slot: string, alpha: number): Drawing =>
  flat(slot, stroke('M-44 2 C-20 -12 -4 10 44 -4', 1, 9, 1), alpha);

/**
 * Four prints alternate left and right down the trail. The outer toes sit at 9.8 and the middle
 * one at 13 below the pad, so the tracks lead downwards.
 */
export const tracks = (slot: string): Drawing =>
  scatter(
    [
      [-12, -34],
      [12, -8],
      [-8, 20],
      [16, 46],
    ],
    flat(slot, oval(0, 0, 8, 7), 0.4),
    [-8, 0, 8].map((x) => flat(slot, oval(x, 13 - Math.abs(x) * 0.4, 3), 0.4)),
  );

export const starfish: Drawing = [
  flat('ink', star(2, 3, 17, 5, 0.45), 0.2),
  flat('coral', star(0, 0, 17, 5, 0.45)),
  flat('coral+', oval(0, 0, 4)),
];

/**
 * Centred on (0, 0) and about 230 long, which lets a tilt turn it around its middle. One nail is
 * drawn and mirrored to x = -92.
 */
export const plank = (slot: string): Drawing => [
  flat('ink', box(3, 7, 230, 36, 5), 0.3),
  flat(slot, 'M-116 -17 L112 -18 L116 -4 L108 2 L115 17 L-113 18Z'),
  flat(`${slot}+`, box(-2, -14, 220, 5, 2), 0.4),
  flat(`${slot}-`, stroke('M-60 2 Q-10 -4 40 6', 1, 5, 1)),
  both(flat('ink', oval(92, 0, 3.5), 0.5)),
];

/**
 * A faint disc around a small bright core looks like a glow without any blur.
 */
export const mote = (slot: string): Drawing => [
  flat(slot, oval(0, 0, 11), 0.14),
  flat(slot, oval(0, 0, 4), 0.75),
];
