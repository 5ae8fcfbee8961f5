/** The workshop's buildings. Each stands on (0, 0) and smokes from `CHIMNEY`. */
import {
  arch,
  both,
  box,
  type Drawing,
  flat,
  form,
  gloss,
  line,
  oval,
  type Palette,
  put,
  scatter,
  star,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { hammer, sword } from '#bundles/icons/arms';
import { diamond, gems, shard } from '#bundles/icons/gems';
import { blueprint, sealedScroll } from '#bundles/icons/goods';
import { palette } from '#bundles/icons/icon';
import { coin } from '#bundles/icons/money';
import { glint, padlock, plumpStar } from '#bundles/icons/signs';
import { times } from '#bundles/scenes/backdrop';
import { TOWN, tipOf, tower } from '#bundles/scenes/buildings';
import { flag } from '#bundles/scenes/props';

/**
 * One building's looks, from which its pictures are made.
 */
export interface Trade {
  /**
   * Drawn upwards from the ground at y = 0, so its heights are negative.
   */
  house: Drawing;
  /** What it makes, about 100 units across. */
  good: Drawing;
  /**
   * Resolves the colour names in the drawings, such as 'roof'. The same drawing of a wing or stall
   * can thus take each building's colours.
   */
  palette: Palette;
}

/**
 * Tied to `chimney` below: its cap is centred on x = 74 and ends at -258, and the smoke begins 4
 * above that. Move both together.
 */
export const CHIMNEY = [74, -262] as const;

/**
 * The wooden arch is smaller than the stone one, 27 against 36 to each side, and so leaves a frame
 * of 9. The step comes last and covers the foot of the door.
 */
const door: Drawing = [
  form('stone', arch(36, 92)),
  trim('wood', arch(27, 82)),
  [-9, 9].map((x) => line(`M${x} -78 L${x} -2`, 2, 'wood-')),
  trim('gold', oval(16, -38, 4.5)),
  form('stone+', box(0, 2, 84, 12, 5)),
];

/**
 * Stands on its own (0, 0) with the sill there, so `put` sets where the sill goes. The lean-to
 * reuses it at 0.7.
 */
const window: Drawing = [
  trim('wood', arch(22, 54)),
  trim('lamp', arch(16, 47)),
  flat('lamp+', oval(-5, -30, 6, 9)),
  line('M0 -46 L0 0', 2.4, 'wood-'),
  form('roof', box(0, 3, 54, 11, 4)),
];

/**
 * Half outlines and `both` keep the front symmetric around the door at x = 0. The door is last,
 * because the stone footing runs across the whole front and would otherwise cut through it.
 */
const timbered: Drawing = [
  form('plaster', whole('M0 -170 L98 -150 L104 0 L0 0')),
  both(flat('wood', 'M90 -150 L98 -150 L104 0 L92 0Z'), flat('wood', stroke('M44 -106 L84 -142', 8))),
  flat('wood', box(0, -104, 198, 9)),
  trim('stone', box(0, -10, 212, 22, 6)),
  both(put([68, -38], window)),
  door,
];

/**
 * Nearly the same size as `timbered`, 106 wide to each side at the ground instead of 104, so the
 * shared shadow, door and windows fit either. The loose stones are placed by hand to keep off the
 * windows and the door.
 */
const walled: Drawing = [
  form('stone', whole('M0 -160 L96 -150 L106 0 L0 0')),
  scatter(
    [
      [-70, -116],
      [-30, -104],
      [52, -112],
      [84, -18],
      [-82, -14],
      [-52, -24],
    ],
    flat('stone-', box(0, 0, 30, 15, 5), 0.6),
  ),
  both(put([68, -38], window)),
  door,
];

/**
 * Belongs after the walls and before the roof. It reaches from -143 to -113: the roof covers the
 * upper part, and what is left reads as shade under the eaves.
 */
const eavesShadow = flat('dark', box(0, -128, 196, 30), 0.2);

/**
 * Comes first in each house, so that the roof and walls hide the lower end of the shaft, which
 * stops at -152 and doesn't reach the ground.
 */
const chimney: Drawing = [form('stone-', box(74, -200, 32, 96, 4)), form('stone+', box(74, -250, 44, 16, 5))];

/**
 * A row of `count` hanging arcs from -half to half, for roof tiles. `y` is where the arcs meet;
 * their middles sag 9 below it, half the 18 of the control point.
 */
const scallops = (y: number, half: number, count: number): Drawing =>
  times(count, (i) => {
    // Turns edge numbers into x. With half 74 and count 5, the first arc runs from -74 to 74 ×
    // (2/5 - 1) = -44.4. Each arc ends where the next one starts.
    const [from, to] = [i, i + 1].map((edge) => half * ((2 * edge) / count - 1));
    return line(`M${from} ${y} Q${(from + to) / 2} ${y + 18} ${to} ${y}`, 2.8, 'roof-');
  });

/** A huge retort sits on the roof and drips gold into the chimney. */
const alchemy: Drawing = [
  chimney,
  timbered,
  eavesShadow,
  form('roof', whole('M0 -214 L66 -212 Q92 -166 130 -140 Q126 -124 108 -126 Q50 -140 0 -136')),
  scallops(-186, 74, 5),
  scallops(-162, 96, 6),
  form('bronze', stroke('M-22 -300 C-20 -336 60 -330 46 -282 Q40 -264 58 -236', 11)),
  put(
    [-22, -226],
    form('ice', whole('M0 -76 L16 -76 L16 -44 C74 -22 66 50 0 50')),
    flat('gold', whole('M0 -4 L45 -4 C58 24 36 45 0 45')),
    flat('yellow+', oval(0, -4, 45, 7)),
    flat('white', oval(16, 20, 6), 0.8),
    flat('white', oval(-4, 30, 4), 0.8),
    gloss('M-30 -20 Q-46 4 -32 28', 6),
    form('bronze', box(0, -76, 44, 15, 6)),
    form('bronze', box(0, 50, 76, 16, 6)),
  ),
  put([0, -116, 0, 0.44], coin),
];

/** Its roof is an open book, with a quill behind it. */
const scriptorium: Drawing = [
  chimney,
  put(
    [-62, -190, -24],
    form('white', 'M0 0 C-40 -40 -34 -104 6 -142 C34 -104 22 -84 28 -76 L14 -70 L28 -58 Q22 -24 0 0Z'),
    flat('sky', 'M6 -142 C-10 -126 -18 -112 -21 -96 L0 -102 L22 -106 Q18 -126 6 -142Z'),
    line('M0 10 Q-4 -60 5 -124', 3),
  ),
  form('plaster', whole('M0 -230 L96 -140 L0 -140')),
  timbered,
  both(
    form('paper', 'M0 -232 Q56 -186 124 -146 L112 -120 Q50 -150 0 -198Z'),
    line('M8 -213 Q56 -170 116 -135', 2, 'bronze'),
    form('roof', 'M0 -262 Q62 -208 140 -164 L128 -140 Q56 -180 0 -230Z'),
    trim('gold', 'M116 -178 L140 -164 L128 -140 L106 -152Z'),
  ),
  form('roof+', oval(0, -246, 24, 22)),
  trim('gold', star(0, -246, 14, 4, 0.42)),
  form('red', 'M72 -158 L92 -148 L92 -96 L82 -106 L72 -96Z'),
  put([0, -136, 20, 0.6], sealedScroll('roof')),
];

/** Crystals have grown through its roof, around the master's best stone. */
const gemCutter: Drawing = [
  chimney,
  scatter(
    [
      [-74, -160, -26, 1.2],
      [-100, -136, -52, 0.8],
      [104, -136, 44, 0.8],
    ],
    shard('magenta'),
  ),
  walled,
  eavesShadow,
  form('roof', whole('M0 -222 C70 -222 110 -184 116 -140 Q60 -126 0 -128')),
  both(line('M30 -218 Q56 -180 58 -132', 3, 'roof-'), line('M60 -210 Q90 -182 94 -138', 3, 'roof-')),
  form('gold', stroke('M-116 -138 Q0 -114 116 -138', 13)),
  form('gold', whole('M0 -234 L20 -240 L38 -262 L34 -228 L22 -210 L0 -208')),
  put([0, -274, 0, 1.05], diamond()),
  glint(52, -316, 14),
  put([0, -166, 0, 0.46], gems[5]),
];

/**
 * The eight teeth are one box turned around the centre in steps of 45 degrees. Their inner ends,
 * 27 from the centre, lie under the disc of radius 34, which therefore has to come after them.
 */
const cog: Drawing = [
  scatter(
    times(8, (i) => [0, 0, i * 45]),
    form('bronze', box(0, -38, 18, 22, 4)),
  ),
  form('bronze', oval(0, 0, 34)),
  trim('dark', oval(0, 0, 11)),
];

/** A blueprint is unrolled over it, and a pencil props it up. */
const drawingRoom: Drawing = [
  chimney,
  put([-52, -256, 12, 1.05], cog),
  timbered,
  eavesShadow,
  form('roof', 'M-96 -238 L92 -238 L122 -136 L-126 -136Z'),
  [-2, -1, 0, 1, 2].map((i) => flat('white', stroke(`M${i * 34} -232 L${i * 44} -142`, 2), 0.35)),
  [-212, -186, -162].map((y) => flat('white', box(0, y, 190 + (y + 212) * 0.6, 2), 0.35)),
  put([0, -188, 68, 0.86], sword),
  form('roof+', box(-2, -238, 204, 22, 11)),
  form('roof+', box(-2, -136, 262, 26, 13)),
  trim('ice', oval(118, -136, 9, 12)),
  put(
    [-122, -2, 7],
    form('paper', 'M-12 -28 L12 -28 L0 2Z'),
    flat('ink', 'M-4 -8 L4 -8 L0 2Z'),
    form('gold', box(0, -76, 25, 98, 2)),
    line('M-3 -120 L-3 -32', 2, 'gold-'),
  ),
];

/**
 * Later entries win, so `roof` replaces whatever the shared palettes hold. `cloth` gets the same
 * colour, and with it the flag on the largest wing matches the roof.
 */
const colors = (roof: string): Palette => ({ ...palette, ...TOWN, roof, cloth: roof });

/** By building id, from 1. */
export const trades: readonly Trade[] = [
  { house: alchemy, good: coin, palette: colors('#f0603e') },
  { house: scriptorium, good: sealedScroll('roof'), palette: colors('#9655ee') },
  { house: gemCutter, good: gems[3], palette: colors('#22b5a8') },
  { house: drawingRoom, good: blueprint(put([0, 0, 45], sword)), palette: colors('#3f7ff5') },
];

/**
 * Starts at x = 90, inside the house's wall, which ends near 104 at the ground. As it stands
 * behind the house, the overlap hides its open left side.
 */
const leanTo: Drawing = [
  form('plaster', 'M90 -104 L166 -76 L168 0 L90 0Z'),
  flat('wood', box(162, -38, 9, 76)),
  put([132, -26, 0, 0.7], window),
  form('roof', 'M90 -128 L184 -84 Q184 -68 172 -68 L90 -100Z'),
];

/**
 * Shared by the two helpers below, so that towers and the things on top of them stay in step.
 */
const TOWER = { half: 50, scale: 0.66 };
/**
 * Stands 4 above the ground line, a little farther back than the house.
 */
const towerAt = (x: number, height: number) => put([x, -4, 0, TOWER.scale], tower(TOWER.half, height));
/**
 * Finds the tip of the tower at the same `x` and `height`: the tip's height is scaled like the
 * tower and added to the same 4. Pass exactly the values given to `towerAt`, as the last wing does
 * with -128 and 290, or the ornament floats or sinks.
 */
const onTower = (x: number, height: number, drawing: Drawing) =>
  put([x, -4 - tipOf(TOWER.half, height) * TOWER.scale, 0, 0.5], drawing);

/** What stands behind a building as it grows. */
export const wings: readonly Drawing[] = [
  leanTo,
  [towerAt(-128, 200), leanTo],
  [towerAt(-128, 260), towerAt(130, 230), leanTo],
  [
    towerAt(-128, 290),
    towerAt(130, 260),
    onTower(-128, 290, plumpStar()),
    onTower(130, 260, flag(0.2)),
    leanTo,
  ],
];

/** A crate that spills over with goods. */
export const heapOf = (good: Drawing): Drawing => [
  scatter(
    [
      [0, -68, 8, 0.44],
      [-21, -50, -16, 0.44],
      [21, -50, 18, 0.44],
    ],
    good,
  ),
  form('wood', box(0, -21, 84, 44, 5)),
  line('M-40 -21 L40 -21', 2, 'wood-'),
  both(trim('wood+', box(36, -21, 12, 44, 3))),
];

/**
 * Drawn from back to front: braces, poles, planks, then the ties where planks and outer poles
 * cross at x = 140 on both sides. The pole at -66 ends at -128, just above the lower plank at
 * -112, while the others pass the upper one at -200.
 */
export const scaffold: Drawing = [
  form('wood+', stroke('M-140 -20 L-70 -110', 8)),
  form('wood+', stroke('M140 -110 L70 -196', 8)),
  [-140, -66, 140].map((x) => form('wood', stroke(`M${x} 4 L${x} ${x === -66 ? -128 : -226}`, 11))),
  [-112, -200].map((y) => form('wood+', box(0, y, 316, 14, 4))),
  both([-112, -200].map((y) => trim('bone', box(140, y, 16, 20, 5)))),
];

/** Swings around the end of its handle. */
export const mallet: Drawing = put([28, -36, 0, 0.8], hammer);

/**
 * Two planks crossed at -17 and 14 degrees around a point 52 above the ground, each with a nail
 * near both ends. The padlock comes last, over the crossing.
 */
export const boards: Drawing = [
  [-17, 14].map((angle) =>
    put([0, -52, angle], form('wood', box(0, 0, 190, 26, 4)), both(flat('ink', oval(80, 0, 3)))),
  ),
  put([0, -54, 0, 0.66], padlock),
];
