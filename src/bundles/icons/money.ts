/*
 * Draws coins, diamonds, shop piles and other rewards. Single pieces are drawn at about 100 units
 * around the origin, then reused at smaller scales through lists of spots, each giving x, y, angle
 * and scale. Most drawings are constants built while the module loads, so a piece has to be
 * defined above the piles that use it. Within a drawing, later parts cover earlier ones.
 */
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
  type Spot,
  scatter,
  star,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { diamond } from '#bundles/icons/gems';
import { glint, plumpStar } from '#bundles/icons/signs';

/** A coin on its edge, with a stamp of about 40 units. */
export const token = (metal: string, stamp: Drawing, field = metal): Drawing => [
  form(`${metal}-`, oval(6, 3, 44, 46)),
  form(metal, oval(-2, 0, 44, 46)),
  flat(`${field}-`, oval(-2, 0, 32, 34)),
  flat(field, oval(0, 2.5, 29.5, 31)),
  put([-1, 1], stamp),
  gloss('M-38 -10 Q-33 -33 -13 -39', 4.5),
];

const CROWN = 'M-19 14 L-22 -13 L-10 -3 L0 -19 L10 -3 L22 -13 L19 14Z';

/**
 * The crown is stamped twice: a dark copy moved by (1.5, 3.5) lies under the light one and gives
 * it depth.
 */
export const coin: Drawing = token('gold', [put([1.5, 3.5], flat('#d9801e', CROWN)), flat('#fff3a8', CROWN)]);

/**
 * The face is centred on the origin and covers the straight upper edge of the rim, so it has to
 * follow the rim.
 */
const lyingCoin: Drawing = [
  form('#f0a028', 'M-30 0 L-30 10 C-30 26 30 26 30 10 L30 0Z'),
  form('gold', oval(0, 0, 30, 12)),
  flat('gold+', oval(0, 0, 18, 6)),
];

/**
 * Builds from the bottom up, so each coin covers the one below it. Coins lie 13 apart and every
 * second one is moved 3 to the right: stack(20, 22, 3) puts them at (20, 22), (23, 9) and (20,
 * -4). A count of 0 draws nothing.
 */
const stack = (x: number, y: number, count: number): Drawing =>
  Array.from({ length: count }, (_, i) => put([x + (i % 2) * 3, y - i * 13], lyingCoin));

/**
 * The stamped coin comes second so that it leans in front of the stack.
 */
export const coins: Drawing = [stack(20, 22, 5), put([-18, 14, -8, 0.74], coin)];

/** An open sack around its contents. */
const sack = (slot: string, contents: Drawing): Drawing => [
  form(`${slot}-`, oval(0, -30, 36, 11)),
  contents,
  form(slot, 'M-26 -14 C-62 10 -58 52 0 52 C58 52 62 10 26 -14Z'),
  form(slot, 'M-38 -30 Q0 -14 38 -30 Q38 -16 26 -10 L-26 -10 Q-38 -16 -38 -30Z'),
  form('paper', stroke('M-27 -11 Q0 -2 27 -11', 8)),
  flat(`${slot}+`, star(0, 24, 16)),
];

/**
 * Takes the spots as separate arguments after the piece, so that a shared list such as FEW can be
 * spread into it.
 */
const heap = (piece: Drawing, ...spots: Spot[]): Drawing => scatter(spots, piece);

/**
 * Places for three pieces in the mouth of a sack. The sack draws its contents after the dark
 * opening at y = -30 and before its front cloth, which hides their lower parts. Much lower spots
 * would vanish behind the cloth.
 */
const FEW: Spot[] = [
  [-18, -36, -18, 0.4],
  [18, -38, 16, 0.4],
  [0, -28, 0, 0.42],
];

/**
 * The gold puff fills the space beneath and between the three coins.
 */
export const coinMound: Drawing = [
  form('gold', puff(0, -14, 46, 24, 9, 0.16)),
  heap(coin, [-24, -20, -20, 0.3], [24, -20, 20, 0.3], [0, -28, 0, 0.34]),
];

export const diamondMound: Drawing = heap(
  diamond(),
  [-26, -18, -22, 0.42],
  [26, -18, 22, 0.42],
  [0, -24, 0, 0.52],
);

/** Shop offers from smallest to largest; the largest come in chests. */
export const coinPiles: readonly Drawing[] = [
  coins,
  [stack(0, 6, 6), stack(34, 28, 3), stack(-36, 24, 4), put([0, 28, 0, 0.56], coin)],
  [sack('wood', heap(coin, ...FEW)), put([42, 40, 10, 0.38], coin)],
];

/**
 * Two diamonds, then four, then a sack with three in its mouth and a loose one beside it.
 */
export const diamondPiles: readonly Drawing[] = [
  heap(diamond(), [24, -6, 18, 0.6], [-12, 8, -10, 0.82]),
  heap(diamond(), [0, -20, 0, 0.7], [-32, 16, -20, 0.56], [32, 16, 20, 0.56], [0, 28, 0, 0.52]),
  [sack('violet', heap(diamond(), ...FEW)), put([42, 40, 16, 0.38], diamond())],
];

/**
 * The lighter red stops short of the darker one on the right and below, which leaves a shaded rim.
 * The pale oval at y = 2 covers the upper edge of both as the liquid's surface.
 */
export const stamina: Drawing = put(
  [0, 0, 12],
  form('wood', box(0, -46, 22, 18, 5)),
  form('ice', whole('M0 -38 L13 -38 L13 -22 C52 -8 50 52 0 52')),
  flat('red-', 'M-31 2 Q0 -6 31 2 C40 26 22 46 0 46 C-22 46 -40 26 -31 2Z'),
  flat('red', 'M-31 2 L26 2 C32 22 16 40 -4 40 C-24 40 -38 22 -31 2Z'),
  flat('rose+', oval(0, 2, 31, 6)),
  form('ice', box(0, -35, 38, 11, 5)),
  trim('yellow', 'M6 -2 L-14 24 L-3 24 L-6 42 L14 16 L3 16Z'),
  gloss('M-27 22 Q-31 2 -18 -10'),
);

/**
 * Draws the same chevron at two heights, the lower at y = 14 in yellow and the upper at y = -6 in
 * white. The sign of y picks the colour, so moving the upper one to 0 or below the middle would
 * turn it yellow.
 */
export const experience = (slot: string): Drawing => [
  form(slot, star(0, 0, 54, 8, 0.84)),
  trim(`${slot}--`, oval(0, 0, 34)),
  [14, -6].map((y) =>
    trim(
      y < 0 ? 'white' : 'yellow',
      `M-19 ${y} L0 ${y - 17} L19 ${y} L19 ${y + 11} L0 ${y - 4} L-19 ${y + 11}Z`,
    ),
  ),
];

/**
 * The outline is the right half and includes one notch, which whole repeats on the left. The
 * perforation at x = 25 divides off a stub, so the stamp sits left of the middle, at -9.
 */
export const ticket = (slot: string, stamp: Drawing = plumpStar('yellow')): Drawing =>
  put(
    [0, 0, -20],
    form(slot, whole('M0 -30 L46 -30 Q52 -30 52 -24 L52 -10 C39 -10 39 10 52 10 L52 24 Q52 30 46 30 L0 30')),
    [-19, -6, 7, 20].map((y) => flat(`${slot}--`, box(25, y, 4, 8, 2))),
    put([-9, 0, 0, 0.42], stamp),
  );

/**
 * The ribbons, the loops and the knot all meet near (-20, 4). Both loops are written out because
 * that point isn't on the mirror axis at x = 0. The knot covers their ends.
 */
export const giftCard: Drawing = put(
  [0, 0, -10],
  form('rose', box(0, 6, 108, 70, 10)),
  flat('red', box(0, 33, 100, 12, 6)),
  trim('yellow', box(-20, 6, 15, 68)),
  trim('yellow', box(0, 4, 106, 13)),
  form('yellow', 'M-20 4 C-66 -6 -60 -50 -42 -44 Q-26 -36 -20 4Z'),
  form('yellow', 'M-20 4 C26 -6 20 -50 2 -44 Q-14 -36 -20 4Z'),
  form('gold', oval(-20, 4, 10)),
  flat('white', star(31, -14, 12)),
);

/**
 * The strap leans across the middle, so its mirrored copy crosses it. The disc reaches up to about
 * 18 - 38 = -20 and hides the straps' ends at y = -4.
 */
export const medal = (metal: string, ribbon = 'red'): Drawing => [
  both(form(ribbon, 'M12 -52 L38 -52 L14 -4 L-12 -4Z'), flat('paper', 'M22 -52 L29 -52 L5 -4 L-2 -4Z')),
  form(metal, puff(0, 18, 38, 38, 12, 0.1)),
  flat(`${metal}-`, oval(0, 18, 26)),
  flat(`${metal}++`, star(0, 19, 21)),
];

/**
 * The rays' inner radius is 54 * 0.68 = 36.72, so a ring of orange stays visible around the face
 * of radius 31.
 */
export const sun: Drawing = [
  form('orange', star(0, 0, 54, 10, 0.68)),
  form('yellow', oval(0, 0, 31)),
  both(flat('ink', oval(11, -4, 3.5, 5.5)), flat('orange', oval(19, 7, 5, 3.5), 0.6)),
  line('M-9 9 Q0 19 9 9'),
];

/**
 * The night field is 18 smaller than the card each way, which leaves a gold border of 9.
 */
export const moonCard: Drawing = put(
  [0, 0, -10],
  form('gold', box(0, 0, 76, 100, 11)),
  trim('night', box(0, 0, 58, 82, 6)),
  flat('yellow', 'M4 -25 C-32 -22 -30 28 6 25 Q16 23 21 14 C-4 20 -14 -10 4 -25Z'),
  glint(13, -8, 9),
);
