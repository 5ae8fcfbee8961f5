/** The shopkeeper: a plump cat in a fez. He stands behind a counter whose top is at y = 0. */
import {
  both,
  box,
  type Drawing,
  face,
  flat,
  form,
  line,
  oval,
  type Palette,
  put,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { palette } from '#bundles/icons/icon';
import { coin } from '#bundles/icons/money';

/**
 * Adds the cat's own colours to the common palette. Drawings that use `fur`, `vest` or `fez` need
 * this palette, while the coin and other shared drawings still find their usual colours in it.
 */
export const MERCHANT: Palette = {
  ...palette,
  fur: '#ffa544',
  vest: '#23b3a4',
  fez: '#e63b52',
  eye: '#58c94a',
};

/**
 * Only the eyes are taken from `face`; the muzzle, nose and mouth are drawn by `head` itself.
 */
const eyes = face(
  { x: 22, y: -6, r: 12.5, lid: 0.9, slant: -0.05, pupil: 0.74, slit: true, gaze: [-0.1, 0.08], arch: 3 },
  { lid: 0.62 },
).eyes;

/**
 * Drawn around its own origin, then moved to the top of the head and tilted as one piece. The gold
 * hem repeats the lower curve of the red cone, so the two paths must be changed together.
 */
const fez: Drawing = put(
  [8, -38, 10],
  form('fez', 'M-17 -34 Q0 -39 17 -34 L25 2 Q0 10 -25 2Z'),
  trim('gold', 'M-23 -7 Q0 1 23 -7 L25 2 Q0 10 -25 2Z'),
  line('M0 -36 Q24 -40 29 -18', 2.6),
  form('gold', 'M29 -21 Q38 -8 36 0 L24 0 Q22 -10 29 -21Z'),
);

/** The head, centred on (0, 0). */
export const head: Drawing = [
  both(form('fur', 'M16 -34 L49 -62 Q60 -38 51 -10Z'), flat('pink', 'M29 -35 L46 -50 Q51 -37 47 -24Z')),
  trim('gold', oval(-55, -30, 4.5, 6)),
  form('fur', whole('M0 -44 C30 -44 50 -30 53 -6 L64 3 L55 9 L61 20 C46 38 20 42 0 42')),
  both(flat('fur--', 'M53 -6 L40 -1 L56 3Z'), flat('fur--', 'M-3 -42 L3 -42 L0 -24Z')),
  both(flat('fur--', 'M10 -42 L16 -41 L11 -28Z')),
  flat('bone', oval(0, 25, 25, 15)),
  trim('maw', 'M-13 21 Q0 17 13 21 Q11 36 0 36 Q-11 36 -13 21Z'),
  flat('pink', oval(0, 32, 7, 3.5)),
  both(flat('bone', oval(11, 15, 14, 9.5)), line('M0 14 Q2 24 11 24 Q20 24 24 15', 2.4)),
  trim('pink', 'M-7 7 Q0 4 7 7 Q4 14 0 15 Q-4 14 -7 7Z'),
  both(flat('rose', oval(37, 14, 8, 5), 0.55), line('M38 20 L70 16', 1.5), line('M37 25 L67 29', 1.5)),
  eyes,
  fez,
];

/**
 * Parts run from back to front: tail, trunk, pale belly, open vest, then the belt over the vest's
 * edges. The trunk and the vest go on to y = 4, a little below the counter's top at 0, so that no
 * gap opens between the cat and the counter. The tail lies on the left only, which is why it is a
 * plain stroke and not mirrored like the vest.
 */
export const body: Drawing = [
  form('fur', stroke('M-44 -6 C-92 -4 -104 -40 -84 -66', 17, 19, 16)),
  form('bone', stroke('M-91 -54 L-84 -66', 17, 16)),
  form('fur', whole('M0 -80 L26 -78 Q60 -60 62 4 L0 4')),
  flat('bone', oval(0, -22, 29, 42)),
  both(
    form('vest', 'M20 -78 L32 -76 Q62 -56 63 4 L32 4 Q18 -36 20 -78Z'),
    trim('gold', stroke('M20 -76 Q19 -36 32 2', 5)),
  ),
  form('violet', box(0, -3, 124, 16, 5)),
  trim('gold', oval(0, -4, 9, 8)),
];

/** The paw that rests on the counter. */
export const restingArm: Drawing = [
  form('fur', stroke('M-46 -52 Q-70 -24 -42 -4', 24, 22)),
  form('bone', oval(-34, -1, 17, 12)),
  line('M-36 2 L-36 9', 1.8),
  line('M-27 1 L-27 8', 1.8),
];

/** The paw that shows off a coin. It turns about the shoulder at (0, 0). */
export const wavingArm: Drawing = [
  form('fur', stroke('M0 0 Q34 6 42 -30', 24, 22)),
  put([48, -64, 12, 0.42], coin),
  form('bone', oval(43, -38, 15, 14)),
  flat('pink', oval(43, -35, 6, 5)),
  [-7, 0, 7].map((x) => flat('pink', oval(43 + x, x ? -43 : -45, 2.4))),
];
