/** The hosts of the two fairs. Each head is centred on (0, 0), and each body hangs from that point. */
import {
  both,
  box,
  type Drawing,
  face,
  flat,
  form,
  gloss,
  line,
  oval,
  type Palette,
  puff,
  put,
  scatter,
  star,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { palette } from '#bundles/icons/icon';
import { coin } from '#bundles/icons/money';

/**
 * Adds the hosts' own colours to the icons' palette; a name found in both takes the value given
 * here. The icons' names have to stay, since the hosts also hold coins and wear gold.
 */
export const HOSTS: Palette = {
  ...palette,
  coat: '#2fb85a',
  beard: '#ff8a2a',
  chalk: '#fdf4ff',
  eye: '#39b8e8',
};

/**
 * The stalk end is at the origin and the leaf grows upwards from there, so that turning it about
 * (0, 0) fans leaves round a common centre.
 */
const leaf = 'M0 0 C-22 -12 -20 -32 -8 -30 Q-2 -29 0 -23 Q2 -29 8 -30 C20 -32 22 -12 0 0Z';

/**
 * `paint` gets the slot and the outline for each of the four leaves, so a caller can choose
 * another finish: the body passes `trim` for the pot, and the meadow a nearly transparent `flat`.
 */
export const clover = (slot: string, paint = form): Drawing =>
  [45, 135, 225, 315].map((angle) => put([0, 0, angle], paint(slot, leaf)));

/**
 * The brim follows the crown and the band in order to cover their lower edges. The clover is
 * placed inside the hat's own `put`, so it tilts with it: 14 + 7 = 21 degrees in total.
 */
const topHat: Drawing = put(
  [2, -30, 7],
  form('coat', 'M-40 -58 Q0 -68 40 -58 L33 0 L-33 0Z'),
  trim('night', 'M-36 -24 Q0 -19 36 -24 L33 -2 L-33 -2Z'),
  trim('gold', box(0, -12, 26, 24, 4)),
  flat('night', box(0, -12, 12, 11, 2)),
  form('coat', 'M-58 -2 Q0 -8 58 -2 Q62 6 54 9 Q0 4 -54 9 Q-62 6 -58 -2Z'),
  put([32, -38, 14, 0.55], clover('#b8f56a')),
);

/**
 * The beard is painted before the face, which covers its middle and leaves a fringe round the
 * chin; the hat comes last, over the top of the head. From `face` just the eyes are taken, as the
 * mouth and nose are drawn here.
 */
export const leprechaunHead: Drawing = [
  both(form('skin', 'M38 -12 L66 -24 Q62 8 40 12Z')),
  form('beard', puff(0, 20, 54, 44, 11, 0.16)),
  form('skin', whole('M0 -36 C30 -36 42 -22 42 0 C42 24 24 38 0 38')),
  both(flat('rose', oval(29, 12, 9, 6), 0.55)),
  trim('maw', 'M-19 16 Q0 21 19 16 Q15 34 0 34 Q-15 34 -19 16Z'),
  flat('white', 'M-16 18 Q0 22 16 18 L14 23 Q0 26 -14 23Z'),
  flat('gold', box(7, 22, 5, 5, 1)),
  face(
    { x: 17, y: -5, r: 9.5, lid: 1.2, slant: -0.1, cheek: 0.8, pupil: 0.7, brow: 'beard-', arch: 2 },
    { lid: 0.55 },
  ).eyes,
  trim('#ffab8a', oval(0, 8, 8.5, 7)),
  topHat,
];

/** He sits in his pot of gold and holds up a coin. */
export const leprechaunBody: Drawing = [
  form('coat', stroke('M34 62 Q68 58 76 30', 22, 18)),
  put([82, 2, 14, 0.42], coin),
  form('skin', oval(77, 25, 12, 11)),
  form('coat', oval(0, 76, 48, 40)),
  scatter(
    [
      [-62, 90, -20, 0.34],
      [62, 90, 24, 0.34],
      [-38, 88, 10, 0.36],
      [38, 88, -12, 0.36],
      [-13, 92, 0, 0.34],
      [13, 90, 18, 0.34],
    ],
    coin,
  ),
  both(form('slate', stroke('M48 168 L56 184', 20, 16))),
  form('slate', whole('M0 104 L72 104 C98 126 90 180 0 182')),
  form('iron', box(0, 104, 170, 20, 10)),
  gloss('M-68 126 Q-70 150 -50 162', 5),
  put([0, 146, 0, 0.8], clover('green', trim)),
  form('skin', oval(-52, 96, 13, 10)),
];

/**
 * The slit runs from y + 2 to y + 8, which keeps it inside the radius of 9.
 */
const bell = (x: number, y: number): Drawing => [
  form('gold', oval(x, y, 9)),
  line(`M${x} ${y + 2} L${x} ${y + 8}`, 2),
];

/**
 * The cap's three horns lie behind the face, and the gold band is painted last to hide where they
 * meet it. The diamond and the star have to precede the eyes, which look out from on top of them.
 * A bell sits at the tip of each horn, so reshaping a horn means moving its bell: the middle one
 * ends at (26, -96) and its bell is at (30, -98).
 */
export const jesterHead: Drawing = [
  form('teal', 'M-22 -30 Q-20 -84 26 -96 Q10 -66 22 -30Z'),
  bell(30, -98),
  form('violet', 'M-42 -14 Q-54 -40 -84 -20 Q-84 -72 -38 -66 Q-10 -60 0 -32Z'),
  form('rose', 'M42 -14 Q54 -44 84 -30 Q78 -76 36 -68 Q10 -60 0 -32Z'),
  bell(-85, -12),
  bell(87, -22),
  form('chalk', whole('M0 -38 C30 -38 44 -24 44 0 C44 26 20 44 0 46')),
  flat('violet', 'M-19 -26 L-6 -4 L-19 22 L-33 -4Z'),
  flat('rose', star(19, -3, 22, 4, 0.5)),
  trim('maw', 'M-24 17 Q0 26 24 17 Q18 39 0 39 Q-18 39 -24 17Z'),
  flat('white', 'M-21 19 Q0 27 21 19 L19 25 Q0 31 -19 25Z'),
  flat('pink', oval(0, 35, 9, 3.5)),
  both(flat('red', oval(30, 17, 6), 0.6)),
  face({ x: 19, y: -4, r: 9.5, lid: 0.95, slant: -0.1, cheek: 0.9, pupil: 0.76, brow: null }, { lid: 1.2 })
    .eyes,
  form('red', oval(0, 11, 8.5)),
  form('gold', 'M-46 -22 Q-22 -44 0 -38 Q22 -44 46 -22 L43 -13 Q20 -32 0 -20 Q-20 -32 -43 -13Z'),
];

/**
 * Drawn for the right side alone; `both` in the body adds the left one.
 */
const glove: Drawing = [form('white', oval(92, 52, 15, 11)), form('white', stroke('M84 46 L80 38', 9))];

/**
 * The sleeves come first, behind the trunk, and the gloves then cover their ends near (88, 62).
 * The colours are crossed: the violet sleeve is on the right, while the violet half of the trunk
 * is on the left. The two halves share the edge x = 0, and the ruff, painted last, covers the top
 * of that seam.
 */
export const jesterBody: Drawing = [
  form('violet', stroke('M30 70 Q66 98 88 62', 24, 18)),
  form('rose', stroke('M-30 70 Q-66 98 -88 62', 24, 18)),
  both(glove),
  form('violet', 'M0 50 L-32 54 Q-52 100 -50 150 L0 150Z'),
  form('rose', 'M0 50 L32 54 Q52 100 50 150 L0 150Z'),
  scatter(
    [
      [-24, 112],
      [24, 112],
    ],
    flat('white', 'M0 -16 L10 0 L0 16 L-10 0Z', 0.45),
  ),
  [92, 118].map((y) => trim('gold', oval(0, y, 6.5))),
  form('white', puff(0, 54, 58, 22, 12, 0.24)),
];

/**
 * `slot` may be a palette name or a colour, as for the other shapes here.
 */
export const ball = (slot: string): Drawing => [form(slot, oval(0, 0, 13)), flat('white', star(0, 0, 8))];
