/*
 * Draws a hooded, floating outfit whose body ends in vapour instead of legs. Lopsided pieces such
 * as the hood, chain and vapour are mirrored in one of the two views so that they stay on the same
 * side of the body. The shroud is symmetric and is used as it is in both.
 */
import { face, flat, form, line, lit, mirrored, oval, put, stroke, trim, whole } from '#bundles/art/pen';
import { floating } from '#bundles/creature/heroes/motions';
import { Outfit } from '#bundles/creature/heroes/Outfit';

/**
 * The tip leans towards positive x, so the back view has to mirror this.
 */
const hood = [
  form(
    'robe',
    'M-44 -14 C-52 -50 -30 -72 -10 -84 Q14 -104 44 -92 Q28 -88 28 -74 C44 -60 50 -38 44 -14 Q30 8 0 8 Q-30 8 -44 -14Z',
  ),
  line('M28 -74 Q20 -78 12 -78', 2.2),
];

/**
 * Half an outline, with a ragged hem that ends on the centre line at y 10.
 */
const shroud = form('robe', whole('M0 -50 L22 -48 Q30 -30 34 -6 L24 -14 L20 4 L10 -8 L0 10'));

/**
 * Seven links lie on a slanted line: x -24 gives y -11.8 and x 24 gives y -28.2. The turn of -19
 * degrees matches the slope of 0.34, so change both together. Even indexes are open links with a
 * dark hole; odd ones are thin, as if seen edge-on, and get an empty drawing in place of the hole.
 */
const chain = [-24, -16, -8, 0, 8, 16, 24].map((x, i) =>
  put(
    [x, -20 - x * 0.34, -19],
    trim('steel', oval(0, 0, 5.4, i % 2 ? 1.8 : 3.8)),
    i % 2 ? [] : flat('ink', oval(0, 0, 2.6, 1.2)),
  ),
);

/**
 * Curls towards negative x. The front mirrors it as the `tail` part, while the back puts it first
 * in the torso list, underneath the shroud.
 */
const vapour = [
  form('magic', stroke('M0 -8 Q-6 20 -28 16', 34, 14, 2)),
  flat('magic+', stroke('M0 0 Q-6 14 -16 16', 12, 2)),
];

/**
 * A small flame, placed once through the shared `cape` part and therefore on the same side in both
 * views.
 */
const wisp = [
  form('magic', 'M0 8 C-12 8 -11 -4 -5 -9 Q-3 -16 3 -20 Q2 -12 7 -7 C12 0 9 8 0 8Z'),
  lit('white', oval(0, 1, 3.6, 4.2)),
];

/**
 * The staff joint (32, 14) repeats the centre of the hand oval in `arm`. On the back of the hood a
 * glowing eye sits at y -30, the height of the real eyes in front, and the stitches skip from y
 * -48 to -10 to leave room for it.
 */
export default new Outfit('sk_fuchouzhihun', 'role06', {
  palette: { skin: '#e6ecf5', robe: '#6a44b4', trim: '#3c2a70', magic: '#54f2c0', eye: '#54f2c0' },
  backdrop: '#1f8a80',
  motions: floating,
  joints: { torso: ['root', 0, -26], staff: ['armR', 32, 14, 10] },
  shared: {
    arm: [
      form('robe', 'M-4 -8 Q12 -8 28 2 L27 18 L21 16 L18 32 L11 20 L5 24 L-6 8Z'),
      form('skin', oval(32, 14, 7.5)),
      line('M33 11 L38 11', 1.6),
      line('M33 16 L38 16', 1.6),
    ],
    staff: [
      form('trim', stroke('M0 38 Q-6 -30 2 -96', 6, 7, 8)),
      form('steel', 'M2 -102 C26 -108 48 -88 46 -52 C36 -72 22 -82 2 -80Z'),
      lit('magic', 'M10 -82 C24 -82 37 -72 45 -57 C40 -76 26 -88 10 -86Z'),
      form('skin', 'M-8 -92 C-8 -106 12 -106 12 -92 L8 -86 L8 -81 L-4 -81 L-4 -86Z'),
      [-2, 6].map((x) => flat('ink', oval(x, -92, 2.5))),
    ],
    cape: put([-58, -12, -8], wisp),
  },
  front: {
    tail: mirrored(vapour),
    torso: [shroud, chain, form('trim', whole('M0 -52 L28 -50 L30 -36 L18 -39 L12 -30 L0 -36'))],
    head: [
      hood,
      trim('#241a48', whole('M0 -66 Q32 -56 35 -24 Q30 1 0 2')),
      form('skin', whole('M0 -54 Q27 -50 28 -27 Q28 -17 17 -14 L15 -5 L0 -3')),
      flat('ink', whole('M0 -21 L3.5 -14 L0 -15')),
      [-8, 0, 8].map((x) => line(`M${x} -10 L${x} -4`, 1.8)),
      line('M9 -52 L6 -46 L10 -43', 1.6),
    ],
    ...face({ x: 13.5, y: -30, r: 8, ball: 'ink', pupil: 0.55, lid: 0.55, slant: 0.5, brow: null }),
  },
  back: {
    torso: [
      put([0, -4], vapour),
      shroud,
      mirrored(chain),
      form('trim', whole('M0 -52 L28 -50 L31 -34 L18 -37 L11 -28 L0 -33')),
    ],
    head: [
      mirrored(hood),
      line('M-6 -76 Q4 -40 0 2', 2.2, 'robe-'),
      [-60, -48, -10].map((y) => line(`M-5 ${y} L6 ${y - 1}`, 2, 'trim')),
      lit('magic', 'M-13 -30 Q0 -42 13 -30 Q0 -18 -13 -30Z'),
      flat('ink', oval(0, -30, 2.6, 5)),
    ],
  },
});
