/*
 * Builds a floating hero outfit that rests on clouds and has no legs among its parts. One leaf
 * shape is scattered into the wreath for both views, and one cloud of hair serves both heads. The
 * draped robe is lopsided, so the back view mirrors it. The finished drawings go into a single
 * Outfit together with the palette, joints and floating motions.
 */
import {
  both,
  face,
  flat,
  form,
  line,
  lit,
  mirrored,
  oval,
  puff,
  put,
  scatter,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { floating } from '#bundles/creature/heroes/motions';
import { Outfit } from '#bundles/creature/heroes/Outfit';
import { bareArm } from '#bundles/creature/heroes/wardrobe';

/**
 * The stem is at (0, 0) and the tip at (0, -19), so a scattered position says where the leaf is
 * attached and its angle turns it about the stem.
 */
const leaf = form('trim', whole('M0 0 Q8 -8 0 -19'));
/**
 * Entries are x, y, angle and an optional scale. Five leaves on one side become ten through
 * `both`.
 */
const laurel = both(
  scatter(
    [
      [38, -46, 32],
      [32, -55, 8],
      [22, -60, -16],
      [36, -48, -40, 0.8],
      [26, -57, -66, 0.8],
    ],
    leaf,
  ),
);

/**
 * Comes first in the front head, so the face covers its middle, but after the lower curls in the
 * back head, where it should cover them.
 */
const cloudHair = form('hair', puff(0, -40, 52, 44, 11, 0.17));

/**
 * The cloth runs over the shoulder at positive x and leaves the other one bare, so its outline is
 * written in full instead of with `whole`. Any use from behind needs `mirrored`, or the robe would
 * change shoulders as the hero turns.
 */
const toga = [
  form('skin', whole('M0 -52 L26 -50 Q28 -30 26 -16 L0 -16')),
  form('robe', 'M10 -52 L27 -50 Q32 -20 35 4 Q0 12 -35 4 L-27 -22 Q-4 -28 10 -52Z'),
  line('M-22 -6 Q4 -8 22 -30', 2, 'robe-'),
  form('trim', stroke('M-33 3 Q0 11 33 3', 5)),
];

/**
 * The arms hang from the torso, so they follow when it floats. `brow: null` leaves out the face's
 * own brows; the thick strokes in the front `hat`, from (6, -40) to (28, -48), take their place
 * just above eyes centred at y -33 with radius 8. The back wreath doesn't reuse `laurel` but
 * scatters six leaves a side on a lower path.
 */
export default new Outfit('sk_zhousi', 'role10', {
  palette: {
    skin: '#e8a670',
    hair: '#eef0ff',
    robe: '#7a55e0',
    trim: '#ffc83a',
    magic: '#ffe84a',
    cloud: '#a8b8ec',
    eye: '#45e6ff',
  },
  backdrop: '#3f5fd0',
  motions: floating,
  joints: { torso: ['root', 0, -26], armL: ['torso', -25, -38, -12], armR: ['torso', 27, -38] },
  shared: {
    arm: bareArm(17),
    mount: [
      both(form('cloud', oval(43, -12, 13, 11)), form('cloud', oval(24, -13, 18, 16))),
      form('cloud', oval(0, -11, 20, 16)),
    ],
    staff: [
      form('magic', 'M-3 42 L-3 -18 L-14 -16 L-3 -58 L-15 -56 L14 -116 L10 -74 L23 -76 L10 -34 L20 -36Z'),
      lit('white', 'M9 -98 L-5 -63 L4 -64 L-4 -26 L3 -27 L1 4 L10 -29 L4 -29 L14 -69 L5 -68Z'),
    ],
  },
  front: {
    torso: [toga, form('trim', oval(21, -44, 6))],
    head: [
      cloudHair,
      form('skin', whole('M0 -58 C22 -58 33 -50 33 -30 Q33 0 0 2')),
      form('hair', puff(0, 0, 36, 25, 9, 0.24)),
      line('M-20 6 Q-14 13 -8 9', 2, 'hair-'),
      line('M6 13 Q13 16 18 9', 2, 'hair-'),
      trim('maw', 'M-10 -8 L10 -8 Q9 4 0 4 Q-9 4 -10 -8Z'),
      flat('white', 'M-8 -7 L8 -7 L7 -3 L-7 -3Z'),
      both(form('hair', stroke('M3 -14 Q16 -6 26 -16', 11, 13, 3))),
      form('skin', whole('M0 -32 L3 -32 L8 -19 Q4 -14 0 -14')),
    ],
    ...face({ x: 16, y: -33, r: 8, lid: 0.7, slant: 0.3, pupil: 0.72, brow: null }),
    hat: [
      both(trim('hair', stroke('M6 -40 L28 -48', 7, 10, 3))),
      put([0, -4], laurel),
      form('magic', 'M4 -84 L-8 -66 L-1 -66 L-4 -54 L9 -72 L2 -72Z'),
    ],
  },
  back: {
    torso: mirrored(toga),
    head: [
      form('hair', puff(0, -12, 38, 22, 8, 0.24)),
      cloudHair,
      scatter(
        [
          [-20, -56],
          [14, -64],
          [-4, -16],
          [28, -24],
          [-30, -22],
        ],
        line('M-7 0 Q0 8 7 0', 2.2, 'hair-'),
      ),
    ],
    hat: both(
      scatter(
        [
          [40, -46, 36],
          [29, -41, 52],
          [16, -37, 64],
          [3, -36, 74],
          [26, -40, 104, 0.8],
          [10, -36, 118, 0.8],
        ],
        leaf,
      ),
    ),
  },
});
