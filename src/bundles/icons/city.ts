/** The tabs of the main screen and the buttons around the city. */
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  gloss,
  line,
  oval,
  puff,
  put,
  scatter,
  star,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { tick } from '#bundles/icons/signs';

/**
 * The strips are 20 wide at the foot and stand 20 apart, so they meet exactly. At the top the
 * factor 0.78 brings them 15.6 apart at a width of 16, which leaves a slight overlap and no gap.
 * Even indexes are red, so both outer strips are.
 */
const awning = [-40, -20, 0, 20, 40].map((x, i) =>
  form(
    i % 2 ? 'white' : 'red',
    `M${x * 0.78 - 8} -46 L${x * 0.78 + 8} -46 L${x + 10} -16 C${x + 10} 0 ${x - 10} 0 ${x - 10} -16Z`,
  ),
);

/**
 * The bronze ledge is painted after the goods and hides their lower edges, which makes them stand
 * behind it. The awning comes last, over the tops of the posts.
 */
export const stall: Drawing = [
  form('leather-', box(0, 0, 78, 50)),
  both(form('wood', box(38, 4, 10, 56))),
  form('green', oval(-18, 14, 10)),
  form('gold', oval(2, 11, 13)),
  form('sky', 'M22 2 L32 14 L22 26 L12 14Z'),
  form('wood', box(0, 36, 86, 26, 4)),
  line('M-36 38 L36 38', 2.2, 'wood--'),
  form('bronze', box(0, 23, 100, 11, 5)),
  awning,
];

/**
 * The wall begins at y -4, under the roof, which is painted later and has its eaves at y 0.
 */
const turret = (roof: string): Drawing => [
  form('stone', box(0, 24, 28, 56, 2)),
  form(roof, 'M0 -36 Q8 -14 20 0 Q0 6 -20 0 Q-8 -14 0 -36Z'),
  trim('yellow', whole('M0 13 Q4 13 4 18 L4 25 L0 25')),
];

/**
 * The middle turret comes first so that the wall covers its foot. The side turrets come after the
 * wall and hide its ends at x 30, since they reach inwards to about x 24.
 */
export const castle: Drawing = [
  form('red', 'M0 -66 L26 -59 L0 -50Z'),
  form('gold', stroke('M0 -67 L0 -44', 3)),
  put([0, -12, 0, 1.12], turret('blue')),
  form('stone+', whole('M0 18 L5 18 L5 12 L15 12 L15 18 L30 18 L30 50 L0 50')),
  both(put([37, 1, 0, 0.95], turret('blue'))),
  trim('wood', whole('M0 26 Q13 26 13 40 L13 50 L0 50')),
  line('M0 27 L0 49', 2),
];

/** A wall tower with the book of spells before it. */
export const keep: Drawing = [
  form('stone', 'M-28 -20 L28 -20 L34 44 L-34 44Z'),
  form('stone+', whole('M0 -54 L9 -54 L9 -42 L20 -42 L20 -54 L38 -54 L38 -26 L30 -16 L0 -16')),
  trim('magenta', whole('M0 -9 Q8 -9 8 0 L8 10 L0 10')),
  form('violet', whole('M0 28 L54 20 L54 52 Q24 48 0 58')),
  both(
    form('paper', 'M0 22 Q20 6 47 14 L47 44 Q20 38 0 51Z'),
    line('M10 27 Q24 19 38 22', 2.6, 'bronze'),
    line('M10 37 Q24 29 38 32', 2.6, 'bronze'),
  ),
];

/**
 * The handles are painted first, so the cup covers their ends. The `--` star lies 1 right and 2
 * down of the white one and serves as its shadow.
 */
export const trophy = (metal = 'gold'): Drawing => [
  both(form(metal, stroke('M28 -34 C60 -42 54 2 20 4', 9))),
  form(metal, whole('M0 10 L8 10 Q6 28 20 34 L0 34')),
  form(metal, whole('M0 -44 L34 -44 C36 0 18 16 0 17')),
  form(metal, box(0, -45, 76, 11, 5)),
  form('leather', box(0, 42, 60, 19, 5)),
  flat(metal, box(0, 42, 26, 7, 2)),
  flat(`${metal}--`, star(1, -14, 16)),
  flat('white', star(0, -16, 16)),
];

/**
 * The flap covers the upper ends of the two fold lines, and the seal covers the flap's tip at y
 * 12.
 */
export const letter: Drawing = put(
  [0, 0, -8],
  form('paper', box(0, 0, 102, 72, 9)),
  both(line('M47 32 L14 2', 2.4, 'bronze')),
  form('bone', 'M-50 -31 Q-48 -36 -42 -36 L42 -36 Q48 -36 50 -31 L0 12Z'),
  form('red', puff(0, 8, 17, 17, 8, 0.14)),
  flat('red++', star(0, 8, 9)),
);

/**
 * Painted from back to front: the shoulders, then the head over them, then the hair over the
 * forehead.
 */
const person = (clothes: string, hair: string): Drawing => [
  form(clothes, whole('M0 10 Q30 10 31 46 L0 46')),
  form('skin', oval(0, -10, 25, 24)),
  form(hair, 'M-27 -8 C-34 -48 34 -48 27 -8 Q16 -12 8 -22 Q-6 -10 -27 -8Z'),
  both(flat('ink', oval(9, -4, 3, 4.5)), flat('pink', oval(16, 3, 4, 2.6))),
  line('M-5 5 Q0 10 5 5', 2.4),
];

/**
 * The smaller figure comes first, so that the larger one stands before it.
 */
export const friends: Drawing = [
  put([25, -6, 0, 0.9], person('green', 'gold')),
  put([-18, 4], person('blue', 'wood')),
];

/**
 * The three lines of text are 22 apart. The first two have ticks at y -16 and 6, and the third has
 * an empty box at y 29, so a new row needs an entry in both places.
 */
export const checklist = (board = 'wood'): Drawing => [
  form(board, box(0, 2, 82, 98, 10)),
  trim('paper', box(0, 4, 62, 78, 4)),
  form('steel', whole('M0 -56 Q10 -56 11 -47 L21 -47 L21 -32 L0 -32')),
  [-15, 7, 29].map((y) => flat('bronze', stroke(`M0 ${y} L22 ${y}`, 6))),
  scatter(
    [
      [-16, -16, 0, 0.21],
      [-16, 6, 0, 0.21],
    ],
    tick(),
  ),
  trim('white', box(-17, 29, 12, 12, 3)),
];

/**
 * The red header ends at y -14 and the page at y 47, so y 16 is about the middle of the space left
 * for the tick.
 */
export const calendar: Drawing = [
  form('white', box(0, 4, 90, 86, 12)),
  form('red', whole('M0 -40 L33 -40 Q45 -40 45 -28 L45 -14 L0 -14')),
  both(form('steel', box(22, -41, 11, 24, 5))),
  put([0, 16, 0, 0.5], tick()),
];

/**
 * The loop and the side pockets precede the body, which hides their inner edges: a pocket starts
 * at x 32 and the body ends at x 40.
 */
export const backpack: Drawing = [
  form('leather', stroke('M-15 -36 C-15 -58 15 -58 15 -36', 8)),
  both(form('wood-', box(42, 22, 20, 36, 8))),
  form('wood', box(0, 6, 80, 86, 22)),
  form('bronze', whole('M0 -40 L22 -40 Q42 -38 42 -8 Q38 8 0 10')),
  both(form('leather', box(19, 4, 11, 40, 4)), form('gold', box(19, 10, 17, 14, 4))),
];

/**
 * Each bar is 100 long and crosses the centre, so it makes two opposite teeth; four bars 45
 * degrees apart give eight. An angle of 180 would only repeat the first bar. The discs cover the
 * crossing.
 */
export const cog: Drawing = [
  [0, 45, 90, 135].map((angle) => put([0, 0, angle], form('steel', box(0, 0, 21, 100, 6)))),
  flat('steel', oval(0, 0, 39)),
  form('iron', oval(0, 0, 26)),
  trim('night', oval(0, 0, 13)),
];

/**
 * The clapper is painted before the rim, so that only its lower part shows.
 */
export const bell: Drawing = put(
  [0, 0, 12],
  form('bronze', oval(0, 39, 12)),
  form('red', oval(0, -44, 10)),
  form('gold', whole('M0 -40 C34 -40 26 6 42 24 L0 24')),
  form('gold', box(0, 28, 92, 14, 7)),
  gloss('M-21 4 Q-21 -22 -10 -29'),
);

/**
 * The bells and legs come before the case, which hides where they join it. Both hands start at the
 * centre of the dial, (0, 6), and not at the origin. The short one points about 120 degrees
 * clockwise from the top, so the clock reads four.
 */
export const alarmClock: Drawing = [
  both(
    form('gold', stroke('M22 36 L32 49', 9)),
    put([28, -34, 38], form('gold', 'M-19 6 C-19 -18 19 -18 19 6Z')),
  ),
  form('red', oval(0, 6, 43)),
  trim('white', oval(0, 6, 31)),
  flat('ink', stroke('M0 6 L0 -15', 5.5)),
  flat('ink', stroke('M0 6 L14 14', 5.5)),
  flat('red', oval(0, 6, 5)),
];

/**
 * One star of radius 52 serves all three places; a scale of 0.22 brings it to about 11.
 */
export const wishTree: Drawing = [
  form('wood', whole('M0 0 L10 0 Q8 38 24 50 L0 50')),
  form('green', puff(0, -16, 52, 40, 9, 0.17)),
  scatter(
    [
      [-27, -12, -10, 0.22],
      [2, -32, 8, 0.24],
      [26, -8, 14, 0.22],
    ],
    trim('yellow', star(0, 0, 52, 5, 0.55)),
  ),
  trim('red', box(-4, 16, 10, 24, 2)),
];

/**
 * The inner turn of -35 cancels the outer 35, so the percent sign stands upright on a tilted tag.
 */
export const priceTag: Drawing = put(
  [0, 0, 35],
  form('red', whole('M0 -56 L33 -26 L33 44 Q33 52 25 52 L0 52')),
  trim('paper', oval(0, -32, 7)),
  put(
    [0, 14, -35],
    flat('white', stroke('M13 -18 L-13 18', 7)),
    flat('white', oval(-13, -11, 7.5)),
    flat('white', oval(13, 11, 7.5)),
  ),
);

/**
 * The corners of the shaded middle panel are those of the outline at x -17 and 17, so the folds
 * must move in both paths. The cross is one stroke and its mirror image; `both` has to stay inside
 * `put`, or the mirror image would land on the other side of the map.
 */
export const treasureMap: Drawing = [
  form('paper', 'M-50 -34 L-17 -44 L17 -34 L50 -44 L50 34 L17 44 L-17 34 L-50 44Z'),
  flat('paper-', 'M-17 -44 L17 -34 L17 44 L-17 34Z', 0.7),
  scatter(
    [
      [-36, 24],
      [-29, 11],
      [-16, 6],
      [-3, 12],
      [10, 9],
    ],
    flat('leather', oval(0, 0, 3.6)),
  ),
  flat('green', 'M-42 -10 L-32 -28 L-22 -10Z'),
  put([27, -10], both(flat('red', stroke('M-11 -11 L11 11', 8)))),
];

/**
 * The cone's open edge runs from (-20, -20) to (20, 20), about 57 long with its middle on the
 * origin. The ellipse turned by 45 degrees, 58 long, therefore closes it exactly. The streamers
 * come first, so that the cone and its mouth cover their lower ends.
 */
export const partyPopper: Drawing = [
  form('sky', stroke('M0 -6 C-14 -26 12 -30 0 -50', 7)),
  form('green', stroke('M8 2 C26 -12 32 14 52 2', 7)),
  form('gold', 'M-48 48 L-20 -20 L20 20Z'),
  trim('red', 'M-36 19 L-29 2 L-2 29 L-19 36Z'),
  put([0, 0, 45], form('orange', oval(0, 0, 29, 11)), flat('maw', oval(0, 0, 21, 5))),
  form('rose', star(30, -30, 20, 5, 0.55)),
  form('violet', oval(-26, -40, 6)),
  form('red', oval(42, 28, 6)),
];
