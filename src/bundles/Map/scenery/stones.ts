/** Rocks have their base at (0, 0). */
import { type Drawing, flat, form, line, lit, put, scatter, stroke, swell } from '#bundles/art/pen';

/**
 * The shaded and lit faces reuse corners of the outline, such as (24, -40) and (42, -11), so they
 * end exactly on its edge. Move a shared corner in all the paths at once.
 */
export const rock: Drawing = [
  form('rock', 'M-40 0 L-33 -29 L-9 -46 L24 -40 L42 -11 L35 3Z'),
  flat('rock-', 'M24 -40 L42 -11 L35 3 L4 1 L13 -22Z'),
  flat('rock+', 'M-33 -29 L-9 -46 L24 -40 L13 -22 L-13 -20Z'),
  put([42, 8], form('rock', 'M-15 0 L-10 -15 L7 -18 L16 -3 L10 2Z')),
];

const peak: Drawing = [
  form('rock', 'M-60 0 L-48 -70 L-32 -82 L-12 -170 L14 -150 L30 -92 L46 -78 L62 0 L8 12Z'),
  flat('rock-', 'M-12 -170 L14 -150 L30 -92 L46 -78 L62 0 L8 12 L14 -56 L-2 -92Z'),
  flat('rock+', 'M-48 -70 L-32 -82 L-12 -170 L-16 -96 L-30 -62Z', 0.7),
  line('M-34 -36 L-18 -44 L-10 -28', 3, 'rock--'),
];

/**
 * The second peak is the same drawing at 0.46, about 78 high against 170, and stands 12 lower to
 * look nearer.
 */
export const crag: Drawing = [peak, put([-44, 12, 0, 0.46], peak)];

/**
 * The snow has to come between the two peaks, so that it lies on the large one and behind the
 * small one. That is why crag isn't reused here, and the small peak's placement must be kept equal
 * to the one there.
 */
export const snowyCrag: Drawing = [
  peak,
  swell('snow', 'M-12 -170 L14 -150 L28 -100 L12 -112 L2 -92 L-10 -114 L-29 -94Z'),
  put([-44, 12, 0, 0.46], peak),
];

export const glowingCrag: Drawing = [crag, lit('magic', stroke('M2 -112 L12 -76 L0 -52 L14 -18', 1, 8, 2))];

/** A flat-topped rock in layers. */
export const mesa: Drawing = [
  form('rock', 'M-78 0 L-64 -48 L-68 -62 L-56 -122 L50 -126 L62 -74 L58 -58 L80 0 Q0 22 -78 0Z'),
  flat('rock-', 'M22 -112 L50 -126 L62 -74 L58 -58 L80 0 Q56 8 30 10 L20 -50Z'),
  flat('rock--', 'M-68 -62 Q0 -48 62 -74 L58 -58 Q0 -36 -64 -48Z', 0.5),
  flat('rock+', 'M-72 -22 Q0 -6 72 -24 L70 -30 Q0 -14 -70 -28Z', 0.4),
  form('rock+', 'M-56 -122 L-30 -142 L28 -144 L50 -126 L22 -108 L-30 -106Z'),
];

const spire: Drawing = [
  form('crystal', 'M-17 0 L-24 -78 L0 -128 L24 -78 L17 0 L0 6Z'),
  flat('crystal+', 'M-17 0 L-24 -78 L0 -128 L-4 -70 L-3 5Z'),
  flat('crystal-', 'M17 0 L24 -78 L0 -128 L9 -72 L6 4Z'),
];

/**
 * Each entry is x, y, angle and scale. The outer crystals lean away from the middle one, which is
 * the tallest at 1.1 times 128, about 141.
 */
export const spires: Drawing = scatter(
  [
    [-22, 0, -24, 0.66],
    [24, 0, 22, 0.78],
    [0, 4, -3, 1.1],
    [30, 12, 40, 0.36],
  ],
  spire,
);

export const menhir: Drawing = [
  form('rock', 'M-36 0 L-38 -100 L-18 -142 L22 -136 L36 -92 L38 2 L0 8Z'),
  flat('rock-', 'M22 -136 L36 -92 L38 2 L20 5 L20 -90Z'),
  lit('magic', 'M0 -112 L-20 -66 L-8 -66 L-14 -28 L10 -78 L-2 -78Z'),
  put([-34, 10, 0, 0.45], rock),
];
