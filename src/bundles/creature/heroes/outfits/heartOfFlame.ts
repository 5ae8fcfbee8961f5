/*
 * Builds a fire hero from a single flame outline, reused at several sizes for hair, staff, tail
 * and the back of the head. It takes the floating motions and wraps idle and run so that mane and
 * tail flicker; attack and dead stay as they are. The flicker uses whole multiples of the phase, 3
 * and 5, so the clip can loop without a jump.
 */
import {
  both,
  face,
  fang,
  flat,
  form,
  line,
  lit,
  type Motion,
  mirrored,
  oval,
  put,
  squash,
  stroke,
  trim,
  wave,
  whole,
} from '#bundles/art/pen';
import { floating } from '#bundles/creature/heroes/motions';
import { Outfit } from '#bundles/creature/heroes/Outfit';
import { blush, smile } from '#bundles/creature/heroes/wardrobe';

/**
 * Starts and ends at 0, 4, close to the origin, so scaled copies keep their base nearly in place
 * and shrink from the tip, which is at y -116.
 */
const FLAME =
  'M0 4 C-34 4 -48 -18 -44 -42 Q-42 -60 -50 -72 Q-32 -70 -26 -58 Q-28 -92 6 -116 Q2 -92 18 -76 Q22 -88 34 -92 Q30 -76 40 -60 C54 -32 42 4 0 4Z';

/**
 * The inner flame is 0.84 of the outer one. Its tip falls to about -97 while the base moves by
 * less than one unit, so the darker rim is widest at the top.
 */
const blaze = [form('robe', FLAME), put([0, 0, 0, 0.84], flat('magic', FLAME))];

/**
 * The cracks are listed after the dark body and use the flame's colour, as if the fire shone
 * through.
 */
const coals = [
  form('coal', whole('M0 -50 L20 -50 L30 -34 L24 -12 L10 0 L0 2')),
  both(line('M26 -32 L18 -28 L19 -18', 1.8, 'magic'), line('M10 -3 L9 -10', 1.8, 'magic')),
];

/**
 * The bright inner heart spans y -28 to -15, inside the outer one's -32 to -10, which leaves a
 * border all round.
 */
const heart = [
  trim('robe', whole('M0 -32 C6 -42 18 -36 14 -24 Q10 -16 0 -10')),
  lit('trim', whole('M0 -28 C4 -35 11 -32 9 -25 Q6 -19 0 -15')),
];

/** The flames flicker in every clip. */
const flickering =
  (motion: Motion): Motion =>
  (phase) => ({
    ...motion(phase),
    mane: { angle: 4 * wave(3 * phase), ...squash(0.04 * wave(5 * phase)) },
    tail: { angle: 9 * wave(3 * phase, 0.3) },
  });

/**
 * The mane joint is 20 above the head joint and the drawing is shifted 20 down again. The flame
 * therefore stays where the head is but squashes and turns about a point higher up; change both
 * numbers together. The small flame under the body is the tail in front, turned by 172 degrees. In
 * the back view it belongs to the torso at 188, listed before the coals so that they cover its
 * root, and so it does not follow the tail's flicker.
 */
export default new Outfit('sk_huoqiu', 'role11', {
  palette: { robe: '#ff5226', magic: '#ffa028', trim: '#ffe25a', coal: '#5a3a58', eye: '#c8321c' },
  backdrop: '#7a2a5a',
  motions: { ...floating, idle: flickering(floating.idle), run: flickering(floating.run) },
  joints: { torso: ['root', 0, -26], mane: ['head', 0, -20] },
  shared: {
    mane: put([0, 20], blaze),
    arm: [
      form('robe', stroke('M0 0 Q14 2 28 12', 12, 9)),
      form('coal', 'M-4 -9 L8 -11 L15 -2 L9 8 L-4 6Z'),
      form('coal', 'M24 6 L35 3 L42 12 L38 23 L26 23 L22 15Z'),
    ],
    staff: put(
      [4, -8, -14, 0.42],
      form('robe', FLAME),
      put([0, -2, 0, 0.72], lit('trim', FLAME)),
      flat('white', oval(0, -22, 15, 19)),
    ),
  },
  front: {
    tail: put([0, -8, 172, 0.34], blaze),
    torso: [coals, heart],
    head: [
      flat(
        'trim',
        'M0 -1 C-26 -1 -35 -16 -32 -36 Q-30 -48 -18 -48 Q-14 -64 2 -76 Q2 -58 14 -50 Q30 -50 32 -34 C35 -16 26 -1 0 -1Z',
      ),
      blush(-16, 24),
      put([0, -15], smile(9)),
      fang(-4, -14, 2.4, 5),
    ],
    ...face({ x: 15, y: -31, r: 9.5, lid: 0.75, slant: 0.3, pupil: 0.76, brow: 'robe-' }),
  },
  back: {
    torso: [put([0, -12, 188, 0.34], blaze), coals, heart],
    head: put([0, -4, 0, 0.56], mirrored(flat('trim', FLAME)), flat('#fff8c8', oval(0, -26, 20, 24))),
  },
});
