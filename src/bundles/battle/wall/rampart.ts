/*
 * Draws the defended wall for each skin: a crown for each stage of damage, and one face that
 * damage doesn't change. A `Style` gives the colours and ornaments and a `Damage` says what is
 * broken; `crown` and `face` turn them into a list of drawings from back to front, and `painted`
 * makes the picture. The scatter comes from `noise` with fixed seeds instead of a random source,
 * so stones and cracks keep their places from one drawing to the next.
 */
import { dulled, type Palette, shadeOf } from '#bundles/art/colors';
import { coatsOf, framed } from '#bundles/art/paint';
import {
  box,
  type Drawing,
  flat,
  form,
  line,
  oval,
  type Point,
  pictureOf,
  put,
  star,
  stroke,
  swell,
  trim,
} from '#bundles/art/pen';
import type { Pictures } from '#bundles/battle/index';
import { flame } from '#bundles/icons/elements';
import { iconOf, palette as iconPalette } from '#bundles/icons/icon';
import { type Look, looks } from '#bundles/icons/wallSkins';
import { polygon, times, trail, WIDTH } from '#bundles/Map/Plot';
import type { Picture } from '#engine/Picture';

/** The crown is the battlements and the walk behind them; the face is the inner side, down to the screen's edge. */
export const CROWN_HEIGHT = 330;
export const FACE_HEIGHT = 260;
/**
 * 20 less than 330 + 260 = 590, so the crown and the face have to overlap by 20 to fit into it.
 */
export const WALL_HEIGHT = 570;
/** The crown overhangs the screen, so that it can shake. */
export const CROWN_WIDTH = WIDTH + 32;
/**
 * Has to equal the number of entries in `damages`, which become the pictures `crown1` to `crown5`.
 */
export const DAMAGE_STAGES = 5;

/** What a wall skin changes. */
interface Style {
  palette: Palette;
  /** A whole one. */
  merlon: Drawing;
  emblem: Drawing;
  /** Hangs from the ledge of the inner side. */
  trimming: Drawing;
}

/** A repeatable scatter from 0 to 1. */
const noise = (n: number) => Math.abs(Math.sin(n * 12.9898 + 4.1) * 43758.5453) % 1;

/**
 * Sticks out by 20 on each side, enough to cover the crown's overhang of 16.
 */
const band = (slot: string, top: number, height: number, alpha?: number) =>
  flat(slot, box(WIDTH / 2, top + height / 2, WIDTH + 40, height), alpha);

/** Rows of stones in their mortar. */
const courses = (slot: string, top: number, rows: number, height: number, width: number): Drawing => [
  band(`${slot}-`, top, rows * height),
  times(rows, (row) =>
    times(Math.ceil(WIDTH / width) + 2, (i) =>
      put(
        [i * width + ((row * 53 + top) % width) - width, top + (row + 0.5) * height],
        flat(slot, box(0, 0, width - 6, height - 6, 9)),
        flat('white', box(0, 9 - height / 2, width - 20, 5, 2), 0.16),
      ),
    ),
  ),
];

/** Damaged merlons, down to a stump. */
const brokenMerlons: readonly Drawing[] = [
  [
    form('stone', 'M-45 -28 Q-45 -38 -35 -38 L14 -38 L24 -22 L45 -12 L45 38 L-45 38Z'),
    swell('cap', 'M-45 -28 Q-45 -38 -35 -38 L14 -38 L24 -22 L20 -12 L-45 -12Z'),
    line('M-14 -37 L-4 -16 L-16 -2 L-6 18 L-11 32', 4),
  ],
  [
    form('stone', 'M-45 -30 L-24 -36 L-12 -10 L8 -14 L20 8 L45 12 L45 38 L-45 38Z'),
    swell('cap-', 'M-45 -30 L-24 -36 L-12 -10 L8 -14 L20 8 L4 -2 L-18 0 L-30 -20Z'),
    line('M-10 -8 L-20 10 L-10 20 L-16 34', 4),
  ],
  [
    form('stone', 'M-45 16 L-26 4 L-10 18 L12 8 L28 22 L45 18 L45 38 L-45 38Z'),
    line('M10 10 L3 24 L9 35', 3.5),
  ],
];

interface Damage {
  /** How broken each merlon is: 0 is whole, and beyond the last shape it is gone. */
  merlons: readonly number[];
  /** Stretches where the breastwork has fallen: centre and half width. */
  breaches: readonly Point[];
  /**
   * Counts serve as seeds from 0 up, so a worse stage keeps the cracks and stones of the milder
   * one and adds more.
   */
  cracks: number;
  rubble: number;
}

/**
 * From whole to ruined. Each has eight merlons, and the last one's breach runs from -100 to 1180,
 * past both ends of the wall.
 */
const damages: readonly Damage[] = [
  { merlons: [0, 0, 0, 0, 0, 0, 0, 0], breaches: [], cracks: 0, rubble: 0 },
  { merlons: [0, 1, 0, 1, 0, 2, 1, 0], breaches: [], cracks: 4, rubble: 5 },
  {
    merlons: [1, 2, 4, 3, 2, 3, 4, 2],
    breaches: [
      [327, 60],
      [895, 52],
    ],
    cracks: 7,
    rubble: 12,
  },
  {
    merlons: [2, 4, 4, 3, 4, 4, 4, 3],
    breaches: [
      [256, 150],
      [610, 80],
      [840, 130],
    ],
    cracks: 11,
    rubble: 22,
  },
  { merlons: [4, 4, 4, 4, 4, 4, 4, 4], breaches: [[540, 640]], cracks: 15, rubble: 36 },
];

/** The low wall between the merlons. Its upper edge dips raggedly into each breach. */
function breastwork({ breaches }: Damage): Drawing {
  const heightAt = (x: number) => {
    // How far x lies inside a breach, taking the largest if several overlap. The leading 0 covers
    // points outside and a wall without breaches.
    const inside = Math.max(0, ...breaches.map(([centre, half]) => half - Math.abs(x - centre)));
    // y grows downward: 100 is the intact edge, and a fallen stretch lies at 134 to 156. The slope
    // takes 36 units: at x = 280 in the breach [327, 60], 13 / 36 of the drop applies, which is 12
    // to 20 units.
    return 100 + Math.min(1, inside / 36) * (34 + 22 * noise(x));
  };
  const edge = times(57, (i): Point => [i * 20 - 20, heightAt(i * 20 - 20)]);
  // Runs backwards so that it closes the polygon begun by `edge`. The limit of 168 stays below the
  // deepest edge, 156, so the two never cross.
  const under = (depth: number) => edge.map(([x, y]): Point => [x, Math.min(168, y + depth)]).reverse();
  return [
    flat('ink', polygon([...edge.map(([x, y]): Point => [x, y - 5]), [WIDTH + 20, 172], [-20, 172]])),
    flat('face+', polygon([...edge, ...under(70)])),
    times(11, (i) => flat('face', box(50 + i * 108, 155, 5, 26))),
    flat('cap', polygon([...edge, ...under(18)])),
  ];
}

function crack(seed: number): Drawing {
  // Spreads the cracks over the width: seeds 0 to 3 land at 0.13, 0.511, 0.892 and 0.273 of it.
  const x = WIDTH * ((seed * 0.381 + 0.13) % 1);
  // The first point stays exactly at x, the second strays by up to 13 and the rest by up to 26.
  // The longest crack, seed 14, ends at 170 + 5 * 30 = 320, still within the crown's 330.
  const steps = times(
    6,
    (i): Point => [x + (noise(seed * 7 + i) - 0.5) * 26 * Math.min(i, 2), 170 + i * (16 + seed)],
  );
  const [forkX, forkY] = steps[2];
  const side = seed % 2 ? 1 : -1;
  const fork: Point[] = [steps[2], [forkX + side * 24, forkY + 8], [forkX + side * 36, forkY + 32]];
  return [flat('ink', stroke(trail(steps), 9, 5, 1), 0.85), flat('ink', stroke(trail(fork), 4, 1), 0.85)];
}

/**
 * Squaring the noise gathers the stones near the top: 0.5 gives 160 + 130 * 0.25 = 192.5, not 225.
 * The added seeds keep place, turn and size independent of each other.
 */
const stone = (seed: number): Drawing =>
  put(
    [
      WIDTH * noise(seed + 50),
      160 + 130 * noise(seed + 90) ** 2,
      360 * noise(seed),
      0.55 + 0.75 * noise(seed + 7),
    ],
    form(seed % 3 ? 'stone' : 'cap', 'M-20 -6 L-8 -16 L14 -13 L21 4 L8 15 L-14 13Z'),
  );

/** Each part gets a thick line of its own. */
function painted(parts: readonly Drawing[], palette: Palette, width: number, height: number): Picture {
  const coats = parts.flatMap((part) => coatsOf(part, palette));
  return framed(coats, { left: (WIDTH - width) / 2, top: 0, width, height });
}

function crown(damage: Damage, { merlon, palette }: Style): Picture {
  // The index is the merlon's damage. A 4 is past the end, so the `?? []` below draws nothing
  // there.
  const merlons = [merlon, ...brokenMerlons];
  // The four faint bands all end at 160 but start lower each time, so the shade deepens downward
  // to about 0.28. The stones are spread into the list to be outlined one by one.
  const parts = [
    times(4, (i) => band('ink', 20 + i * 20, 140 - i * 20, 0.08)),
    courses('stone', 166, 3, 52, 130),
    band('ink', 166, 26, 0.2),
    times(damage.cracks, crack),
    breastwork(damage),
    damage.merlons.map((broken, i) => put([43 + i * 142, 88], merlons[broken] ?? [])),
    ...times(damage.rubble, stone),
  ];
  return painted(parts, palette, CROWN_WIDTH, CROWN_HEIGHT);
}

const banner = (emblem: Drawing): Drawing => [
  form('cloth', 'M-48 0 L48 0 L48 176 L0 146 L-48 176Z'),
  [-35, 35].map((x) => flat('gold', box(x, 80, 4, 148))),
  put([0, 72], emblem),
  form('gold', box(0, 0, 120, 16, 8)),
];

function face({ palette, emblem, trimming }: Style): Picture {
  // The trimming starts at 44, the lower edge of the ledge, and comes before the ledge stones,
  // which therefore cover its upper end. The banners come last and hang over both.
  const parts = [
    courses('face', 30, 4, 60, 140),
    band('ink', 30, 44, 0.25),
    put([WIDTH / 2, 44], trimming),
    times(7, (i) => form('cap-', box(46 + i * 164, 26, 160, 36, 8))),
    [92, 988].map((x) => put([x, 36], banner(emblem))),
  ];
  return painted(parts, palette, WIDTH, FACE_HEIGHT);
}

const plain: Style = {
  palette: { stone: '#a59ec4', cap: '#dcd6ec', face: '#6f6894', cloth: '#3e62d8' },
  merlon: [form('stone', box(0, 0, 90, 76, 10)), swell('cap', box(0, -25, 90, 26, 9))],
  emblem: trim('gold', star(0, 0, 28, 4, 0.4)),
  trimming: [],
};

/**
 * Fits a skin's icon parts to the wall. The merlon is enlarged and its origin set at y 38, the
 * foot line of the broken shapes, so whole and broken ones stand level. The dulled stone and the
 * face shaded from it come last in the palette, so they replace the skin's own.
 */
function styleOf({ palette, merlon, emblem, ledge }: Look): Style {
  const stone = dulled(palette.stone);
  return {
    palette: { ...iconPalette, ...palette, stone, face: shadeOf(stone) },
    merlon: put([0, 38, 0, 1.75], merlon()),
    emblem: put([0, 0, 0, 0.5], emblem()),
    trimming: ledge?.(WIDTH) ?? [],
  };
}

/** The pictures of one wall skin, by path. Its style is made only when they are drawn: few skins are ever worn. */
function picturesOf(skin: string): Pictures {
  // `wallskin0` uses `plain` instead of its entry in `looks`, but still needs that key, since the
  // list of skins is made from the keys.
  const style = () => (skin === 'wallskin0' ? plain : styleOf(looks[skin]));
  return {
    ...Object.fromEntries(
      damages.map((damage, i) => [`Battle/wall/${skin}/crown${i + 1}`, () => crown(damage, style())]),
    ),
    [`Battle/wall/${skin}/face`]: () => face(style()),
  };
}

const brazier: Drawing = [
  flat('ink', oval(0, 8, 44, 13), 0.25),
  form('face-', 'M-22 6 L-9 -24 L9 -24 L22 6 Q0 13 -22 6Z'),
  form('face', 'M-38 -50 L38 -50 Q34 -18 0 -18 Q-34 -18 -38 -50Z'),
  form('gold', box(0, -49, 84, 12, 6)),
];

export const pictures: Pictures = {
  ...Object.assign({}, ...Object.keys(looks).map(picturesOf)),
  'Battle/wall/brazier': () => pictureOf(brazier, { palette: plain.palette }),
  'Battle/wall/flame': () => iconOf(flame, 96),
};
