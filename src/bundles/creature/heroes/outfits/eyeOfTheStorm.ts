/*
 * Builds a legless whirlwind hero: a cloud for a head, stacked rings for a body and a pinwheel on
 * a staff. It starts from the floating motions and wraps three of them, so that the pinwheel and
 * the drifting leaves get moves of their own. The wrapper spreads the original pose first and then
 * sets gun and tail, which discards whatever the clip had for those two joints.
 */
import {
  cross,
  eye,
  flat,
  form,
  line,
  type Motion,
  mirrored,
  oval,
  puff,
  put,
  scatter,
  stroke,
  trim,
  wave,
  whole,
} from '#bundles/art/pen';
import { floating } from '#bundles/creature/heroes/motions';
import { Outfit } from '#bundles/creature/heroes/Outfit';
import { blush } from '#bundles/creature/heroes/wardrobe';

/**
 * The tapering curl comes first, so the body of the cloud covers its thick root. The curl leans to
 * one side, which is why the back view mirrors the whole drawing.
 */
const cloud = [
  form('cloud', stroke('M-6 -66 C-8 -92 26 -98 28 -80 C28 -72 18 -70 16 -77', 20, 12, 8, 3)),
  form('cloud', puff(0, -33, 52, 40, 9, 0.2)),
];

/** Rings of wind, each narrower than the one above it. */
const funnel = [
  [5, 10, 8],
  [-1, -1, 14],
  [-4, -13, 20],
  [0, -26, 26],
  [2, -40, 31],
].map(([x, y, half], i) => [
  form(i % 2 ? 'robe+' : 'robe', oval(x, y, half, 6 + half * 0.14)),
  line(`M${x - half * 0.6} ${y + 1} Q${x} ${y + 6} ${x + half * 0.3} ${y + 3}`, 1.8, 'white'),
]);

/**
 * Its origin lies between stem and tip, so each scattered copy turns about its middle.
 */
const leaf = form('leaf', whole('M0 7 Q9 0 0 -10'));

/** The pinwheel spins in every clip. */
const blowing =
  (motion: Motion): Motion =>
  (phase) => ({
    ...motion(phase),
    gun: { angle: 720 * phase },
    tail: { angle: 10 * wave(2 * phase), x: 4 * wave(phase) },
  });

/**
 * The gun joint sits at y -74 on the staff, exactly where the pole ends, so the pinwheel turns
 * about the tip. Its angle runs to 720, two whole turns, so the last frame meets the first. The
 * staff joint matches the centre of the cloud hand at 32, 14; move one and the other must follow.
 * Funnel rings are listed from the bottom up, so wider rings overlap narrower ones: a half-width
 * of 8 gives a height radius of 7.12, and 31 gives 10.34.
 */
export default new Outfit('sk_jufeng', 'role12', {
  palette: { cloud: '#e8fbf6', robe: '#36c8a8', trim: '#ffc83a', leaf: '#9ad84a', eye: '#1a9ad0' },
  backdrop: '#2a8a9a',
  motions: {
    ...floating,
    idle: blowing(floating.idle),
    run: blowing(floating.run),
    attack: blowing(floating.attack),
  },
  joints: { torso: ['root', 0, -18], gun: ['staff', 0, -74], staff: ['armR', 32, 14, 24] },
  shared: {
    torso: funnel,
    tail: scatter(
      [
        [-42, -4, -50],
        [32, 4, 70, 0.8],
      ],
      leaf,
    ),
    arm: [form('robe', stroke('M4 0 Q16 0 28 12', 6, 11)), form('cloud', puff(32, 14, 11, 10, 5, 0.22))],
    staff: form('wood', stroke('M0 30 L0 -74', 6)),
    gun: [
      [0, 90, 180, 270].map((angle) =>
        put([0, 0, angle], form(angle % 180 ? 'trim' : 'robe', 'M0 0 L0 -27 Q18 -20 13 -7Z')),
      ),
      trim('cloud', oval(0, 0, 4)),
    ],
  },
  front: {
    head: [cloud, blush(-17, 31), line('M-6 -7 Q0 -2 6 -7', 2.4)],
    eyes: eye({ x: 0, y: -35, r: 18, lid: 0.45, slant: 0, pupil: 0.66, gaze: [0, 0.14], hood: 'robe+' }),
    crosses: put([0, -35], cross(17)),
  },
  back: {
    head: [
      mirrored(cloud),
      flat(
        'robe',
        stroke('M1 -32 C10 -34 8 -46 -2 -45 C-20 -42 -16 -18 2 -18 C22 -20 28 -42 14 -55', 3, 8, 7, 2),
      ),
    ],
  },
});
