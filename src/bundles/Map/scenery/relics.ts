/** Ruins and remains. Each has its base at (0, 0). */
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  line,
  lit,
  oval,
  put,
  scatter,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';

/**
 * Reaches slightly below y = 0 at its middle, and is stamped three times along the fence.
 */
const post = form('wood', whole('M0 -62 L9 -52 L9 0 L0 2'));

/**
 * The rails go first, so that the posts stand in front of them.
 */
export const fence: Drawing = [
  form('wood', stroke('M-66 -42 L66 -36', 10)),
  form('wood', stroke('M-66 -18 L66 -16', 10)),
  scatter(
    [
      [-48, 0, -4],
      [0, 2],
      [48, 3, 6],
    ],
    post,
  ),
];

/**
 * The pole is drawn before the heap, so only its tip above y = -88 stays in sight. The short
 * strokes are a single line stamped at five places with small turns.
 */
export const haystack: Drawing = [
  form('wood', stroke('M2 -70 L4 -108', 7)),
  form('straw', whole('M0 -88 C36 -84 52 -36 54 0 L36 -3 L26 7 L10 2 L0 8')),
  line('M-42 -40 Q0 -26 42 -40', 5, 'wood'),
  scatter(
    [
      [-24, -14, 8],
      [4, -10],
      [28, -14, -8],
      [-10, -56, 10],
      [12, -56, -10],
    ],
    line('M0 -9 L0 7', 2.6, 'straw-'),
  ),
];

/** Tilted and with a broken horn, so it isn't mistaken for a monster. */
export const skull: Drawing = put(
  [0, 6, -24],
  form('bone', stroke('M30 -70 Q92 -62 84 -128', 26, 20, 3)),
  form('bone', 'M-30 -84 L-62 -92 L-58 -80 L-68 -70 L-34 -58Z'),
  form('bone', whole('M0 -96 C40 -96 50 -66 42 -46 Q24 -36 19 4 L8 -2 L0 6')),
  both(flat('bone---', oval(22, -58, 11, 12)), flat('bone---', oval(6, -18, 3, 9))),
  line('M-8 -95 L-2 -80 L-10 -70', 3),
);

/**
 * Four pairs of ribs, 44 apart from y = -132 to y = 0. The third pair has full size and the others
 * shrink from it. In each pair the vertebra comes last to cover the roots of the ribs.
 */
export const ribs: Drawing = [
  form('bone-', stroke('M0 -150 L0 0', 16)),
  [0.7, 0.86, 1, 0.94].map((scale, i) =>
    put(
      [0, i * 44 - 132, 0, scale],
      both(form('bone', stroke('M10 0 C84 10 104 -44 58 -92', 19, 19, 3))),
      form('bone', box(0, 0, 32, 22, 9)),
    ),
  ),
];

/**
 * The tilt of 6 degrees moves the stone's lower corners about 3 up or down. The level slab, 7
 * above and below the ground line, is drawn last and hides that.
 */
export const grave: Drawing = [
  put(
    [0, 0, -6],
    form('rock', whole('M0 -78 Q30 -78 30 -46 L30 0 L0 0')),
    flat('rock--', box(0, -42, 7, 36)),
    flat('rock--', box(0, -49, 25, 7)),
  ),
  form('rock-', box(0, 0, 76, 14, 6)),
];

/**
 * The sword stands on its blade: the flat end is at y = 0 and the grip points up, as if stuck in
 * the ground. The shield leans beside it and comes later, in front.
 */
export const lostArms: Drawing = [
  put(
    [-16, 0, -14],
    form('steel', 'M-9 0 L-9 -66 L9 -66 L9 0Z'),
    form('wood', stroke('M0 -72 L0 -94', 9)),
    form('straw', box(0, -68, 44, 10, 5)),
  ),
  form('cloth', oval(22, -20, 28, 25)),
  trim('steel', oval(22, -20, 8)),
  line('M32 -42 L28 -32 L36 -26', 3),
];

/**
 * The pole, tip and cloth are tilted together around the foot, so they can't come apart.
 */
export const standard: Drawing = put(
  [0, 0, 7],
  form('wood', stroke('M0 0 L0 -176', 9)),
  form('steel', whole('M0 -202 L9 -180 L0 -172')),
  form('cloth', 'M3 -168 Q40 -176 82 -156 L60 -144 L76 -126 L52 -124 L60 -102 Q30 -116 3 -108Z'),
  flat('bone', oval(30, -142, 11)),
  [26, 35].map((x) => flat('ink', oval(x, -142, 3))),
);

/**
 * The post's curve ends at (42, -126), where the short line takes over and carries the housing.
 * The glowing pane is smaller than the housing, which leaves a frame around it.
 */
export const lantern: Drawing = [
  form('wood', stroke('M0 0 C-10 -90 -6 -150 42 -126', 13, 9, 7)),
  line('M42 -126 L42 -108'),
  form('rock-', 'M42 -114 L60 -98 L55 -66 L29 -66 L24 -98Z'),
  lit('lamp', 'M31 -96 L53 -96 L50 -72 L34 -72Z'),
];

/**
 * The whole ship is drawn upright and then tilted by 9 degrees around its base. Mast and sails
 * come before the hull, which hides the mast's foot, and the dark hole follows the planks it
 * breaks through. The portholes rise with the deck: at x = 56 the height is about 74, at x = 102
 * about 80.
 */
export const wreck: Drawing = put(
  [0, 0, -9],
  form('wood', stroke('M-6 -80 L-6 -300', 17, 12)),
  form(
    'bone',
    'M-80 -262 L70 -262 Q88 -210 66 -160 L46 -186 L30 -150 L6 -194 L-20 -156 L-40 -190 L-70 -166 Q-58 -214 -80 -262Z',
  ),
  flat('cloth', 'M-28 -260 L18 -260 Q30 -216 20 -170 L6 -194 L-18 -160 Q-14 -214 -28 -260Z'),
  form('wood', stroke('M-90 -264 L80 -264', 11)),
  form('wood', stroke('M130 -116 L206 -158', 14, 7)),
  scatter(
    [
      [-150, 0],
      [-122, 0, 0, 1.15],
    ],
    form('wood-', stroke('M14 -4 Q-14 -40 -8 -92', 13, 9)),
  ),
  form('wood', 'M-104 -96 Q40 -84 160 -126 Q150 -24 84 8 L-122 8 L-96 -20 L-116 -40 L-88 -62Z'),
  ['M-90 -62 Q40 -52 148 -86', 'M-96 -24 Q30 -16 128 -44'].map((path) => line(path, 3.4, 'wood--')),
  form('wood+', stroke('M-104 -98 Q40 -86 160 -128', 14)),
  flat('ink', 'M-30 4 L-40 -26 L-18 -20 L-8 -48 L10 -26 L30 -34 L26 4Z'),
  [56, 102].map((x) => [trim('straw', oval(x, -66 - x * 0.14, 12)), flat('ink', oval(x, -66 - x * 0.14, 7))]),
);

/**
 * The hoops sag by 10 in their control points to look round. The lid is centred on the upper edge
 * at y = -64 and comes last to cover it.
 */
export const barrel: Drawing = [
  form('wood', whole('M0 -64 L24 -64 Q38 -32 24 0 Q12 6 0 6')),
  [-46, -16].map((y) => trim('steel', stroke(`M-28 ${y} Q0 ${y + 10} 28 ${y}`, 6))),
  form('wood+', oval(0, -64, 24, 9)),
];

/**
 * The shank follows the arms and covers the middle of their curve. A dark oval on the steel one
 * turns it into a ring.
 */
export const anchor: Drawing = put(
  [0, 0, 16],
  form('steel', stroke('M-46 -40 C-36 8 36 8 46 -40', 9, 20, 9)),
  both(form('steel', 'M48 -60 L60 -30 L32 -36Z')),
  form('steel', box(0, -56, 14, 100)),
  form('wood', box(0, -88, 62, 12, 5)),
  form('steel', oval(0, -114, 15)),
  flat('ink', oval(0, -114, 7)),
);

/**
 * The signs are centred at x = -6 to stay on the lit face, clear of the darker strip on the right.
 * Their widths alternate between 22 and 10.
 */
export const obelisk: Drawing = [
  form('masonry', whole('M0 -204 L22 -174 L32 -16 L0 -16')),
  flat('masonry-', 'M0 -204 L22 -174 L32 -16 L16 -16 L11 -172Z'),
  trim('straw', 'M0 -204 L22 -174 L-22 -174Z'),
  flat('masonry--', 'M-18 -140 Q-5 -154 8 -140 Q-5 -128 -18 -140Z'),
  [-112, -92, -72, -52].map((y, i) => flat('masonry--', box(-6, y, i % 2 ? 10 : 22, 7, 3))),
  form('masonry', box(0, -8, 86, 24, 4)),
];

/**
 * Shared by both columns. It covers y from -23 to 3 and so hides the foot of either shaft, and it
 * has to be drawn after them.
 */
const plinth = form('masonry', box(0, -10, 88, 26, 4));
/**
 * Three grooves that end at y = -28, just above the plinth. The caller gives a top that lies
 * inside its shaft.
 */
const flutes = (top: number): Drawing =>
  [-14, 0, 14].map((x) => line(`M${x} ${top} L${x} -28`, 3.4, 'masonry-'));

/**
 * The broken edge is lowest at about y = -80 on the right, and the grooves stop at -82 to stay
 * close below it.
 */
export const brokenColumn: Drawing = [
  form('masonry', 'M-29 -16 L-29 -112 L-12 -98 L2 -118 L14 -88 L29 -80 L29 -16Z'),
  flutes(-82),
  plinth,
];

/**
 * The shaft reaches from y = -205 to y = -15, so both ends lie under other parts, the capital
 * above and the plinth below. The cloth comes after the grooves and covers their upper part.
 */
export const column: Drawing = [
  form('masonry', box(0, -110, 60, 190)),
  flutes(-190),
  plinth,
  both(form('masonry', 'M24 -214 Q42 -226 44 -250 Q56 -226 42 -204Z')),
  form('masonry', box(0, -206, 88, 22, 4)),
  form('cloth', whole('M0 -196 L22 -196 L22 -84 L0 -104')),
  flat('straw', 'M0 -170 L11 -148 L0 -126 L-11 -148Z'),
];

/**
 * The bowl follows both flames and hides their lower edges. The inner flame uses a lighter shade
 * of the same slot, so the palette of the place decides the fire's colour.
 */
export const brazier: Drawing = [
  form('masonry', 'M-26 2 L-10 -36 L10 -36 L26 2 Q0 10 -26 2Z'),
  lit(
    'magic',
    'M-26 -58 Q-38 -86 -19 -106 L-13 -90 Q-13 -120 8 -138 Q6 -112 21 -102 L26 -112 Q40 -82 26 -58Z',
  ),
  flat('magic++', 'M-14 -58 Q-18 -80 2 -100 Q4 -84 15 -76 Q18 -66 13 -58Z'),
  form('masonry', 'M-36 -60 L36 -60 Q32 -28 0 -28 Q-32 -28 -36 -60Z'),
  form('straw', box(0, -60, 80, 11, 5)),
];

/**
 * The steps go from the widest and lowest to the narrowest: widths 410, 340 and 270 at y = -12,
 * -36 and -60. They are 26 high but 24 apart, so they overlap without gaps. The top one ends at y
 * = -73, and the seat is placed at -72 to rest on it.
 */
export const throne: Drawing = [
  [3, 2, 1].map((step) => [
    form('masonry', box(0, step * 24 - 84, 200 + step * 70, 26, 4)),
    trim('cloth', box(0, step * 24 - 84, 120 + step * 26, 26)),
  ]),
  put(
    [0, -72],
    both(form('bone', stroke('M50 -130 Q122 -140 108 -226', 30, 22, 3))),
    form('masonry', whole('M0 -250 L22 -196 L46 -222 L52 -170 L72 -180 L62 0 L0 0')),
    form('cloth', whole('M0 -176 Q40 -150 40 -110 L38 -40 L0 -40')),
    lit('magic', 'M0 -216 L9 -198 L0 -182 L-9 -198Z'),
    form('cloth+', box(0, -42, 96, 22, 8)),
    both(form('masonry', box(64, -38, 30, 76, 6)), form('bone', oval(64, -80, 16))),
  ),
];
