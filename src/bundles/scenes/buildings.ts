/** The castle and its village. Each building has its base at (0, 0) and uses the slots of `TOWN`. */
import {
  arch,
  both,
  box,
  type Drawing,
  flat,
  form,
  line,
  oval,
  type Palette,
  put,
  recolored,
  scatter,
  star,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { dice, times } from '#bundles/scenes/backdrop';

/**
 * The drawings below name these slots, with + or - behind the name for other shades. Slots such as
 * 'wood', 'gold' and 'steel' are used too but have no entry here. Keep both 'roof' and 'tile',
 * because `castle` swaps the one for the other on its outer towers.
 */
export const TOWN: Palette = {
  stone: '#d9d2ee',
  roof: '#4672f0',
  tile: '#ea5a50',
  thatch: '#f5b23e',
  plaster: '#fff0d2',
  lamp: '#ffd75e',
  dark: '#3a2c58',
};

/**
 * Later parts cover earlier ones: the lit arch, 12 to each side, leaves a rim of the stone arch,
 * 19 to each side, and the sill comes last to cover the foot of both.
 */
const litWindow: Drawing = [
  trim('stone+', arch(19, 56)),
  trim('lamp', arch(12, 48)),
  flat('lamp+', oval(-3, -32, 5, 9)),
  trim('stone+', box(0, 2, 44, 8, 3)),
];

/** A few stones that stand out from a wall. */
function masonry(half: number, height: number): Drawing {
  // The dice depend on the size alone, so the left and right tower of a pair get the same stones.
  const roll = dice(half + height);
  // Rows start at y = -16 and climb by 26. `tower(58, 200)` passes a height of 170, which gives 6
  // rows, the highest at -146, with 2 stones in each. The x of a stone is rolled without regard to
  // its neighbour, so two in a row may overlap.
  return times(Math.floor(height / 26), (row) =>
    times(Math.ceil(half / 40), () =>
      flat(
        roll(0, 1) < 0.7 ? 'stone-' : 'stone+',
        box(roll(22 - half, half - 28), -16 - row * 26, roll(22, 34), 14, 4),
        0.55,
      ),
    ),
  );
}

/**
 * The foot lies at y = 0 and the tip at -height; `tower` lifts the whole roof onto its collar.
 */
function cone(radius: number, height: number): Drawing {
  // These formulas are the quadratic curve of the roof's edge, solved at three points t on the way
  // from tip to foot. That is why each row ends at the edge, and why the path of the 'roof' form
  // and the formulas must change together. With radius 84 and t = 0.42, `half` is about 27 and the
  // row gets 2 shingles.
  const shingles = [0.42, 0.62, 0.82].map((t) => {
    const half = radius * (0.6 * t * (1 - t) + t * t);
    const y = -height * (1 - t) * (1 - 0.2 * t);
    const count = Math.round(half / 11);
    return times(count, (i) => {
      // Turns the edge numbers 0 to `count` into positions from -half to half. The factor 0.94
      // holds the row a little inside the roof's outline.
      const [from, to] = [i, i + 1].map((edge) => half * ((2 * edge) / count - 1) * 0.94);
      // Shingles near the middle hang lower than those at the sides, by up to 9 * t, which makes
      // the flat roof look round.
      const sag = y + 9 * t * (1 - ((from + to) / (2 * half)) ** 2);
      return line(`M${from} ${sag} Q${(from + to) / 2} ${sag + 14} ${to} ${sag}`, 2.6, 'roof-');
    });
  });
  // The rim comes after the shingles and hides the seam at the foot, and the ball covers the tip.
  return [
    form(
      'roof',
      whole(`M0 ${-height} Q${radius * 0.3} ${-height * 0.4} ${radius} 0 Q${radius * 0.6} 18 0 18`),
    ),
    shingles,
    form('gold', stroke(`M${-radius} 0 Q0 32 ${radius} 0`, 9)),
    form('gold', oval(0, -height, 9)),
  ];
}

/** The tip of a tower's roof, above its foot. */
export const tipOf = (half: number, height: number): number => height + 44 + half * 2.5;

/**
 * The roof stands at -height - 44 and is half * 2.5 tall. `tipOf` repeats these numbers to place
 * the flags, so change both together; the keep, 92 and 350, comes to 350 + 44 + 230 = 624. The
 * collar is painted after the wall and its stones, and the roof last.
 */
export const tower = (half: number, height: number): Drawing => [
  form('stone', whole(`M0 ${-height} L${half - 4} ${-height} L${half + 3} 0 Q${half / 2} 12 0 12`)),
  masonry(half, height - 30),
  flat('#5a48b0', box(half * 0.66, -height / 2, half * 0.58, height), 0.16),
  flat('dark', box(0, 18 - height, 2 * half - 8, 36), 0.22),
  put([0, 104 - height], litWindow),
  times(4, (i) => trim('stone', box(((i - 1.5) * half) / 2, 12 - height, half / 4, 24, 5))),
  form(
    'stone',
    whole(
      `M0 ${-height - 44} L${half + 12} ${-height - 44} L${half + 12} ${-height} Q${half / 2} ${12 - height} 0 ${12 - height}`,
    ),
  ),
  put([0, -height - 44], cone(half + 26, half * 2.5)),
];

/**
 * Merlons go first because they reach 8 below the top of the wall, whose front then hides their
 * lower ends.
 */
const curtain = (half: number, height: number, merlons: readonly number[]): Drawing => [
  merlons.map((x) => form('stone', box(x, -height - 14, 36, 44, 5))),
  form('stone', box(0, -height / 2, 2 * half, height, 4)),
  masonry(half, height - 24),
  flat('dark', box(0, 22 - height, 2 * half, 20), 0.18),
  form('stone+', box(0, 4 - height, 2 * half + 14, 18, 6)),
];

/** The height of the platform over the gate. */
export const GATEHOUSE = 232;

/**
 * The bars start higher near the middle, at -146.5 for x = 14 and -140 for x = 40, to follow the
 * curve of the arch. They end at -78 and leave the way below open.
 */
const gatehouse: Drawing = [
  curtain(122, GATEHOUSE, [-110, 110]),
  form('stone+', arch(86, 176)),
  both([-34, -72, -110].map((y) => line(`M62 ${y} L85 ${y - 4}`, 2.4, 'stone-'))),
  trim('dark', arch(62, 152)),
  flat('lamp', arch(40, 84), 0.9),
  flat('lamp+', arch(26, 60)),
  [-40, -14, 14, 40].map((x) => trim('steel', stroke(`M${x} ${Math.abs(x) / 4 - 150} L${x} -78`, 7, 7, 2))),
  trim('steel', box(0, -108, 120, 7, 2)),
  put([0, -186], form('roof', whole('M0 -26 L26 -22 Q28 14 0 32')), trim('gold', star(0, 0, 16, 4, 0.42))),
];

/** The towers of the castle's right half and its keep: x, y, half the width and height. */
export const TOWERS = {
  keep: [0, -150, 92, 350],
  inner: [168, -120, 58, 270],
  outer: [290, 10, 58, 200],
} as const;

/**
 * `side` mirrors the place only. The tower itself is not turned, so its shaded strip stays on the
 * right in both halves of the castle.
 */
const towerAt = ([x, y, half, height]: readonly number[], side = 1) =>
  put([side * x, y], tower(half, height));

/** From back to front; each gets a thick line of its own. */
export const castle: readonly Drawing[] = [
  [towerAt(TOWERS.inner, -1), towerAt(TOWERS.inner)],
  towerAt(TOWERS.keep),
  curtain(280, 150, [-212, -156, 156, 212]),
  put([0, 6], gatehouse),
  recolored({ roof: 'tile' }, towerAt(TOWERS.outer, -1), towerAt(TOWERS.outer)),
];

/**
 * `roof` must be the name of a slot, such as 'thatch', because the lines on the roof use the same
 * name with a minus. The chimney comes first so that the roof covers its foot; the smoke in the
 * city scene relies on its place at x = 44.
 */
export const cottage = (roof: string): Drawing => [
  form('stone', box(44, -158, 26, 64, 3)),
  form('stone+', box(44, -190, 36, 13, 4)),
  form('plaster', whole('M0 -160 L72 -84 L68 0 L0 0')),
  flat('wood', box(0, -80, 138, 9)),
  both(flat('wood', box(62, -40, 9, 78)), flat('wood', stroke('M40 -82 L24 -124', 7))),
  trim('lamp', oval(0, -110, 13)),
  put([-26, 0], trim('wood', arch(20, 62)), flat('gold', oval(10, -28, 3.5))),
  trim('lamp', box(28, -46, 32, 30, 4)),
  line('M28 -61 L28 -31', 2.4),
  trim('#58b050', box(28, -27, 42, 10, 5)),
  [14, 28, 42].map((x) => flat('pink', oval(x, -30, 4.5))),
  form(roof, whole('M0 -194 Q40 -134 100 -92 Q100 -72 82 -68 Q36 -106 0 -150')),
  both(
    [0, 1, 2].map((i) =>
      line(`M${24 + i * 22} ${-154 + i * 23} L${14 + i * 23} ${-140 + i * 23}`, 2.6, `${roof}-`),
    ),
  ),
];

/** Its sails turn around (0, -170). */
export const mill: Drawing = [
  form('plaster', whole('M0 -170 L40 -170 L62 0 Q30 10 0 10')),
  flat('wood', stroke('M-50 -76 Q0 -64 50 -76', 8)),
  put([0, 8], trim('wood', arch(19, 58))),
  form('tile', whole('M0 -228 Q44 -214 54 -162 Q28 -152 0 -152')),
];

/**
 * One sail is repeated at 0, 90, 180 and 270 degrees around its own (0, 0). It is kept apart from
 * `mill` so that a scene can turn it while the mill stands still.
 */
export const sails: Drawing = [
  scatter(
    times(4, (i) => [0, 0, i * 90]),
    form('bone', 'M2 -34 L32 -38 L40 -128 L2 -128Z'),
    [-60, -83, -106].map((y) => line(`M2 ${y} L35 ${y}`, 2, 'wood')),
    form('wood', stroke('M0 0 L0 -132', 8)),
  ),
  form('gold', oval(0, 0, 12)),
];

/** Seen along the road, which crosses it from (0, 0) towards the viewer. */
export const bridge: Drawing = [
  form('wood', whole('M0 -36 L64 -36 L96 168 L0 168')),
  times(9, (i) => line(`M${-66 - i * 3.3} ${21 * (i - 1)} L${66 + i * 3.3} ${21 * (i - 1)}`, 2.6, 'wood-')),
  both(
    form('wood+', stroke('M72 -22 Q88 30 98 130', 11)),
    scatter(
      [
        [72, 6, 0, 0.8],
        [87, 78, 0, 0.9],
        [98, 168],
      ],
      form('wood', box(0, -22, 20, 52, 7)),
    ),
  ),
];

/**
 * Posts are 56 apart. Two fences placed 224 apart, which is 4 * 56, therefore continue the same
 * spacing across the gap between their rails.
 */
export const fence: Drawing = [
  [-32, -14].map((y) => form('wood', box(0, y, 200, 9, 3))),
  [-84, -28, 28, 84].map((x) => put([x, 0], form('wood+', whole('M0 -54 L9 -44 L9 0 L0 0')))),
];
