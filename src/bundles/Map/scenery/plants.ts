/** Plants have their base at (0, 0). */
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  line,
  lit,
  oval,
  puff,
  put,
  type Spot,
  scatter,
  stroke,
  swell,
  whole,
} from '#bundles/art/pen';

/**
 * Listed from the bottom up, so that each smaller tier overlaps the one below. The lowest tip is
 * at y = -122, well above the foot of the second tier. Both pines share the list and keep the same
 * outline.
 */
const TIERS: Spot[] = [
  [0, -26],
  [0, -72, 0, 0.8],
  [0, -114, 0, 0.58],
];

/**
 * The darker shape follows the right edge of the first one exactly. If one path changes, the other
 * has to follow.
 */
const tier: Drawing = [
  form('leaf', 'M0 -96 Q26 -44 68 -8 Q54 4 38 -4 Q24 12 2 2 Q-20 12 -36 -3 Q-54 4 -68 -8 Q-26 -44 0 -96Z'),
  flat('leaf-', 'M0 -96 Q26 -44 68 -8 Q54 4 38 -4 Q24 12 2 2 Q22 -30 0 -96Z'),
];

/**
 * Goes first in both pines, where the lowest tier hides its upper end.
 */
const stem = form('wood', box(0, -16, 22, 36, 6));

export const pine: Drawing = [stem, scatter(TIERS, tier)];

/**
 * The snow belongs to the same scatter as the tier, so it takes on the same places and scales.
 */
export const snowyPine: Drawing = [
  stem,
  scatter(
    TIERS,
    tier,
    swell(
      'snow',
      'M0 -96 Q18 -58 48 -27 Q34 -18 24 -30 Q12 -12 -2 -26 Q-16 -12 -28 -28 Q-40 -18 -50 -25 Q-20 -56 0 -96Z',
    ),
  ),
];

/**
 * Takes the slot's name and adds + for the highlights and - for the crease, so one shape serves
 * for bushes, the oak and the elder.
 */
const clump = (slot: string): Drawing => [
  form(slot, puff(0, 0, 50, 38, 8, 0.16)),
  flat(`${slot}+`, oval(-16, -16, 12, 6), 0.6),
  flat(`${slot}+`, oval(6, -22, 6, 3.5), 0.6),
  line('M4 8 Q12 16 22 8', 3, `${slot}-`),
];

/**
 * The smaller clump is drawn first and stands behind the larger one.
 */
export const bush: Drawing = [put([30, -18, 0, 0.7], clump('shrub')), put([-12, -28], clump('shrub'))];

export const oak: Drawing = [
  form('wood', whole('M0 -90 L15 -90 Q12 -20 32 0 Q14 6 0 2')),
  scatter(
    [
      [-42, -92],
      [44, -96],
      [0, -140, 0, 1.2],
      [0, -88, 0, 0.95],
    ],
    clump('shrub'),
  ),
];

/**
 * The branches come before the trunk, which covers the places where they join it.
 */
export const deadTree: Drawing = [
  form('wood', stroke('M0 -64 Q-40 -70 -52 -122', 18, 12, 3)),
  form('wood', stroke('M-38 -88 Q-60 -84 -74 -96', 9, 3)),
  form('wood', stroke('M4 -90 Q46 -92 56 -142', 16, 11, 3)),
  form(
    'wood',
    'M-34 2 Q-10 -14 -14 -60 Q-16 -120 6 -176 Q6 -120 16 -70 Q14 -16 38 2 Q14 4 4 -4 Q-10 6 -34 2Z',
  ),
  flat('ink', oval(0, -48, 6, 11)),
];

/** An old tree with moss hanging from its crown. */
export const elder: Drawing = [
  form(
    'wood',
    'M-66 4 Q-24 -16 -30 -80 Q-34 -120 -50 -160 L50 -160 Q28 -110 30 -70 Q30 -14 70 4 Q36 10 20 -6 Q4 18 -16 -4 Q-36 10 -66 4Z',
  ),
  line('M-12 -24 Q-6 -70 -18 -116', 3.5, 'wood-'),
  flat('ink', oval(8, -66, 9, 15)),
  scatter(
    [
      [-78, -150],
      [-50, -140, 0, 0.7],
      [62, -146, 0, 1.1],
      [88, -156, 0, 0.7],
    ],
    form('shrub', stroke('M0 0 Q6 30 0 62', 16, 12, 4)),
  ),
  scatter(
    [
      [-56, -172, 0, 1.2],
      [58, -176, 0, 1.2],
      [0, -208, 0, 1.4],
      [0, -160, 0, 1],
    ],
    clump('leaf'),
  ),
];

/**
 * The cap follows the stalk and hides its top.
 */
const toadstool: Drawing = [
  form('bone', 'M-9 0 L-6 -34 L6 -34 L10 0 Q0 4 -9 0Z'),
  form('cap', 'M-32 -30 C-30 -68 30 -68 32 -30 Q0 -20 -32 -30Z'),
  lit('magic', oval(-12, -42, 5, 4)),
  lit('magic', oval(10, -48, 4, 3)),
  flat('magic', oval(18, -35, 3)),
];

/**
 * Two smaller copies lean away from the large one, by 14 degrees on the right and 16 on the left.
 */
export const toadstools: Drawing = scatter(
  [
    [0, -4, -4],
    [36, 4, 14, 0.6],
    [-30, 6, -16, 0.45],
  ],
  toadstool,
);

/**
 * The root is at (0, 0) and the leaf reaches to x = 96, so turning it swings it around the crown.
 */
const frond = form('leaf', 'M0 0 C20 -40 74 -34 96 14 L74 0 L70 12 L52 -4 L44 8 L28 -4Z');

/**
 * The rings on the trunk shift left by the square of their number, 0, 1, 4 and 9, to follow its
 * bend. The crown sits at (-22, -164), just above the trunk's end, and three fronds mirrored by
 * both() make six. It must be moved along with the trunk's end.
 */
export const palm: Drawing = [
  form('wood', stroke('M0 -6 Q6 -90 -22 -160', 30, 18, 16)),
  [-30, -58, -86, -114].map((y, i) =>
    line(`M${-10 - i * i} ${y} Q${-i * i} ${y + 6} ${10 - i * i} ${y}`, 3, 'wood-'),
  ),
  put(
    [-22, -164],
    both(put([0, 0, -48, 0.85], frond), put([0, 0, 30, 0.8], frond), put([0, 0, -8], frond)),
    both(form('wood-', oval(10, 10, 10))),
  ),
];

/**
 * The arms start on the centre line, and the trunk drawn after them covers their joints.
 */
export const cactus: Drawing = [
  form('leaf', stroke('M0 -46 C-44 -42 -42 -60 -42 -92', 23)),
  form('leaf', stroke('M0 -66 C42 -62 40 -80 40 -108', 21)),
  form('leaf', whole('M0 -146 Q19 -146 19 -124 L18 0 L0 3')),
  both(line('M6 -128 L6 -10', 2.6, 'leaf-')),
  form('coral', puff(4, -148, 11, 9, 5, 0.3)),
];
