/** The icons of what strengthens or weakens monsters in the abyss and the boss modes. */
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  gloss,
  line,
  mirrored,
  oval,
  puff,
  put,
  scatter,
  star,
  stroke,
  swell,
  trim,
  whole,
} from '#bundles/art/pen';
import { crossedSwords, shield } from '#bundles/icons/arms';
import { bolt, burst, leaf, schools } from '#bundles/icons/elements';
import { swirl } from '#bundles/icons/goods';
import { glint, heart, plumpStar, plus } from '#bundles/icons/signs';

/**
 * Bound by position: reordering `schools` would put the wrong symbols on the wards and weaknesses
 * below. `stone` serves the physical ones.
 */
const [arcane, fire, ice, lightning, wind, stone] = schools;

const HEALING = '#9cf060';

/**
 * The right half of a body, from (0, -38) to (0, 38), which `whole` completes. The calm and the
 * frightened monster share it, and their faces sit at fixed coordinates inside it, so a new
 * outline has to suit both.
 */
const SLIME = whole('M0 -38 C26 -38 38 -14 42 10 Q54 34 30 36 L0 38');

/** Stands for any monster. */
const slime = (slot: string): Drawing => [
  form(slot, SLIME),
  both(
    trim('white', 'M5 -2 L29 -12 Q33 11 18 11 Q7 11 5 -2Z'),
    flat('ink', oval(15, 2, 5, 6)),
    line('M3 -2 L31 -14', 5),
  ),
  trim('maw', 'M-13 18 Q0 21 13 18 Q10 31 0 31 Q-10 31 -13 18Z'),
  flat('white', 'M-9 19 L-1 20 L-5 27Z'),
];

/**
 * The eye and the gap between teeth are drawn on the right and doubled by `both`. The nose stays
 * outside it, as its triangle is symmetric already.
 */
const skull: Drawing = [
  form('bone', whole('M0 -38 C48 -38 48 12 24 20 L22 38 L0 38')),
  both(flat('ink', oval(16, -2, 11, 12)), flat('sky', oval(15, -1, 4)), line('M8 27 L8 37', 3.4)),
  flat('ink', 'M0 9 L6 20 L-6 20Z'),
];

/**
 * Points up, with the tip at y = -54. Icons that turn it have to place the tip by that length
 * times their scale.
 */
const arrow: Drawing = [
  form('wood', stroke('M0 -30 L0 42', 8)),
  both(form('red', 'M2 22 L15 32 L15 52 L2 42Z')),
  form('steel', whole('M0 -54 L15 -24 L0 -29')),
];

const chevron = (slot: string): Drawing => form(slot, 'M-26 -40 L0 -40 L28 0 L0 40 L-26 40 L2 0Z');

/**
 * `x` and `y` are the right end, and the streak runs left from there: (-14, -28) with length 28
 * ends at x = -42.
 */
const streak = (x: number, y: number, length: number): Drawing =>
  form('white', stroke(`M${x} ${y} L${x - length} ${y}`, 12, 6));

/**
 * The two iron lines start at the notches in the wing's edge, near (-54, -10) and (-38, 10), and
 * have to move with them.
 */
const wingedBoot: Drawing = put(
  [0, 0, 12],
  form('bronze', 'M-20 -32 L18 -32 L18 2 C44 4 54 16 52 34 L-24 34Z'),
  form('leather', box(14, 38, 82, 14, 6)),
  form('red', box(-1, -34, 50, 18, 6)),
  line('M8 -8 L18 -8', 4),
  line('M16 12 L23 4', 4),
  form('white', 'M-4 12 Q-26 26 -38 10 Q-54 8 -54 -10 Q-66 -18 -62 -46 Q-40 -26 -16 -18 Q4 -10 -4 12Z'),
  line('M-53 -10 Q-40 -4 -28 -5', 3, 'iron'),
  line('M-38 10 Q-30 10 -22 6', 3, 'iron'),
  trim('gold', oval(-7, 3, 8)),
);

/**
 * The gloss and the glint come after the slime, so that it looks enclosed. At scale 0.74 its
 * lowest point is about 5 + 38 * 0.74 = 33, within the inner circle's radius of 44.
 */
const bubble: Drawing = [
  form('sky', oval(0, 0, 54)),
  flat('ice', oval(0, 0, 44)),
  put([0, 5, 0, 0.74], slime('green')),
  gloss('M-43 -14 Q-36 -38 -12 -44', 7),
  glint(36, -34, 17),
];

const ward = (field: string, school: Drawing): Drawing =>
  shield(field, put([0, -1, 0, 0.66], school), 'steel');

/**
 * The pupils sit 5 above the centres of the eyes, so that the monster looks up at the symbol that
 * `weakness` puts over it.
 */
const frightened: Drawing = [
  form('#c8a4ff', SLIME),
  both(trim('white', oval(16, -3, 14, 16)), flat('ink', oval(16, -8, 5))),
  trim('maw', 'M-13 31 Q-12 16 0 16 Q12 16 13 31Z'),
];

/** A monster cowers under a school's symbol. */
const weakness = (school: Drawing): Drawing => [
  put([14, -12, 0, 0.92], school),
  put([-26, 27, -12, 0.68], frightened),
];

/** A prohibition sign; its bar is thin so that the thing behind it still reads. */
const immunity = (thing: Drawing): Drawing => [
  form('red', oval(0, 0, 54)),
  trim('paper', oval(0, 0, 43)),
  put([0, 0, 0, 0.74], thing),
  trim('red', stroke('M-33 -33 L33 33', 8)),
  flat('red', oval(-34, -34, 5.5)),
  flat('red-', oval(34, 34, 5.5)),
];

/**
 * Three faces meet at (0, -3). The left one is what the other two leave uncovered of the base.
 */
const iceCube: Drawing = [
  form('sky', 'M0 -48 L44 -26 L44 24 L0 50 L-44 24 L-44 -26Z'),
  flat('ice', 'M0 -48 L44 -26 L0 -3 L-44 -26Z'),
  flat('blue', 'M44 -26 L44 24 L0 50 L0 -3Z', 0.6),
  gloss('M-33 -8 L-33 18', 6),
];

/**
 * The inner oval sits 2 higher than the outer one. Before the turn, the ring is thus 13 thick at
 * the top and 17 at the bottom, which gives it depth.
 */
const dizziness: Drawing = [
  put([0, 0, -40], form('violet', oval(0, 0, 52, 36)), trim('paper', oval(0, -2, 38, 21))),
  scatter(
    [
      [24, -24, 14, 0.58],
      [-25, 25, -14, 0.54],
    ],
    plumpStar(),
  ),
];

const snail: Drawing = [
  line('M32 -12 L26 -32', 5),
  line('M40 -12 L44 -30', 5),
  form('green', 'M-50 32 Q-40 16 20 12 C16 -26 54 -24 52 2 Q50 34 26 34Z'),
  flat('ink', oval(39, -3, 4, 5)),
  form('orange', oval(-12, -6, 32)),
  put([-12, -6, 0, 0.72], swirl('leather', 7)),
];

/**
 * Turned by 172 degrees, the arrow points almost straight down. Its tip lands near (-27, 43), in
 * the dust, which is drawn first to stay behind it.
 */
const sidestep: Drawing = [
  put([-32, 38], form('paper', puff(0, 0, 24, 14, 6, 0.3))),
  put([-34, -6, 172, 0.92], arrow),
  put([22, -8, 24, 0.88], slime('teal')),
  form('white', stroke('M-4 44 Q18 48 30 36', 5, 12, 6)),
];

/**
 * The drop is outside `both`, so only the right fang, whose tip is at (25, 14), has one below it.
 */
const fangs: Drawing = [
  form('rose', whole('M0 -38 Q22 -52 56 -30 Q46 22 0 22')),
  trim('maw', whole('M0 -26 Q22 -34 44 -27 Q34 10 0 10')),
  trim('white', box(0, -21, 34, 14, 4)),
  both(form('white', 'M13 -29 L38 -29 Q36 -2 25 14 Q15 -4 13 -29Z')),
  put([25, 38], form('red', whole('M0 -22 Q17 0 17 8 Q15 23 0 23')), gloss('M-9 10 Q-9 3 -5 -2', 4)),
];

/**
 * Drawn from the bottom up, so that each plate overlaps the one below: the middle one reaches down
 * to y = 38, while the lowest begins at 20.
 */
const plates: Drawing = [
  form('iron', whole('M0 20 L29 20 L34 44 Q16 54 0 54')),
  form('steel', whole('M0 0 L33 0 L31 26 Q16 36 0 38')),
  form('steel', whole('M0 -32 Q14 -32 17 -44 L38 -38 L36 6 Q18 18 0 20')),
  both(
    form('bone', 'M36 -40 L56 -60 L54 -32Z'),
    form('iron', 'M26 -42 C48 -52 62 -34 60 -12 Q34 -10 26 -42Z'),
    trim('gold', oval(44, -29, 4.5)),
  ),
  form('gold', whole('M0 -22 L13 -7 L0 9')),
  gloss('M-24 -14 L-23 2', 4),
];

/**
 * The leaves come first, so that the heart covers their lower ends.
 */
const sprout: Drawing = [
  put([19, -42, 10, 0.42], leaf),
  mirrored(put([15, -38, 16, 0.32], leaf)),
  put([0, 8, 0, 0.9], heart('green')),
  put([0, 12, 0, 0.44], plus()),
];

const grave: Drawing = [
  form('stone', whole('M0 -50 Q36 -50 36 -12 L36 40 L0 40')),
  put([0, -10, 0, 0.48], heart('red')),
  form('green-', box(0, 43, 92, 17, 8)),
  scatter(
    [
      [-40, 14, 0, 0.44],
      [41, -32, 0, 0.44],
      [40, 18, 0, 0.3],
    ],
    plus(HEALING),
  ),
];

const claw: Drawing = [
  form('bone', 'M-12 -8 Q-14 -40 10 -60 Q7 -32 13 -8Z'),
  form('red', stroke('M0 22 L0 -4', 28)),
];

/**
 * The pad follows the claws to hide the lower ends of the toes. The outer two lean outwards by 26
 * degrees, and the middle one stands 10 higher.
 */
const paw: Drawing = put(
  [0, 0, 20],
  form('slate', box(0, 46, 50, 20, 6)),
  scatter(
    [
      [-26, 2, -26],
      [26, 2, 26],
      [0, -8],
    ],
    claw,
  ),
  swell('red', oval(0, 20, 35, 23)),
  trim('pink', oval(0, 19, 17, 13)),
);

const charge: Drawing = [
  streak(-14, -28, 28),
  streak(-20, -6, 36),
  form('paper', puff(-34, 30, 24, 18, 6, 0.26)),
  put([18, 0, 18, 0.94], both(form('bone', stroke('M22 -24 Q42 -30 36 -52', 17, 12, 3))), slime('orange')),
];

/**
 * At scale 0.52 a chevron is about 28 wide, and the two are 25 apart, so the second one's back
 * edge just enters the first one's tip.
 */
const stopwatch: Drawing = [
  form('steel', box(0, -42, 12, 16)),
  form('red', box(0, -51, 28, 13, 5)),
  put([0, 8, 44], form('steel', box(0, -49, 16, 14, 3))),
  form('gold', oval(0, 8, 46)),
  trim('white', oval(0, 8, 35)),
  scatter(
    [
      [-12, 8, 0, 0.52],
      [13, 8, 0, 0.52],
    ],
    chevron('orange'),
  ),
];

/**
 * The arrow's tip is 54 * 0.56 = 30 from its origin. Turned by 135 degrees, it ends near (-21,
 * -15), the centre of the burst. Moving one means moving the other.
 */
const deflection: Drawing = [
  put([10, 6, 8, 0.92], shield('blue', trim('ice', star(0, 0, 24, 4, 0.4)))),
  put([-20, -14], burst('yellow', 32)),
  put([-42, -36, 135, 0.56], arrow),
];

/**
 * The white sliver covers the seam where the two slimes meet, so that they read as one body coming
 * apart.
 */
const droplets: Drawing = [
  both(put([30, 12, 18, 0.72], slime('sky'))),
  form('white', whole('M0 -58 Q14 -20 0 54')),
  both(put([34, -36, 30], form('sky', whole('M0 12 Q10 -2 9 -6 Q7 -14 0 -14')))),
];

/** By the names that the tables' `icon` columns use. */
export const affixes: Readonly<Record<string, Drawing>> = {
  hardy: [heart('red'), put([0, 2, 0, 0.5], plus())],
  swift: wingedBoot,
  shielded: bubble,
  flurry: [put([0, -6], burst('orange', 46)), crossedSwords],
  arcaneWard: ward('#5a30b0', arcane),
  fireWard: ward('#a8243c', fire),
  iceWard: ward('blue', ice),
  lightningWard: ward('#4848c0', lightning),
  windWard: ward('#14888a', wind),
  physicalWard: ward('#e8a848', stone),
  freezeProof: immunity(iceCube),
  paralysisProof: immunity(put([0, 0, 14, 1.1], bolt('gold'))),
  stunProof: immunity(dizziness),
  slowProof: immunity(snail),
  nimble: sidestep,
  bloodthirsty: fangs,
  hardening: plates,
  lastGift: [put([0, -18, 0, 0.94], skull), both(put([32, 28, 12, 0.52], shield('sky', glint(0, 0, 24))))],
  lifeBond: grave,
  relentless: paw,
  dash: charge,
  forcedMarch: stopwatch,
  reflexShield: deflection,
  splitting: droplets,
  regrowth: sprout,
  arcaneWeakness: weakness(arcane),
  fireWeakness: weakness(fire),
  iceWeakness: weakness(ice),
  lightningWeakness: weakness(lightning),
  windWeakness: weakness(wind),
  physicalWeakness: weakness(stone),
};
