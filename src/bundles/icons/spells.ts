/*
 * Holds the vector drawings of the battle skill icons and can set one of them on a coloured tile.
 * A drawing is a nested list of painted shapes laid out around (0, 0) with y growing downwards,
 * and later shapes cover earlier ones, so the order inside a list matters. The pieces ahead of the
 * table are combined by its entries, which place, turn and scale them. `spellTile` takes one
 * entry, makes the tile's layers from its sky and passes them with the drawing to `withIcon`. A
 * lookup with an id that the table lacks gives undefined, although its type also accepts plain
 * strings.
 */
import {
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
  stroke,
  trim,
} from '#bundles/art/pen';
import { hammer } from '#bundles/icons/arms';
import { bolt, boulder, burst, snowflake, turns, whirl } from '#bundles/icons/elements';
import { diamond } from '#bundles/icons/gems';
import { withIcon } from '#bundles/icons/icon';
import { glint } from '#bundles/icons/signs';
import type { Colors, Picture } from '#engine/Picture';
import type { SkillId } from '#main/player/skills/skillIds';

/**
 * Keeps the drawing apart from its background, so that other icons can embed the drawing without
 * the tile.
 */
export interface Spell {
  drawing: Drawing;
  /** The tile's radial gradient, from the centre to the corners. */
  sky: Colors;
}

/**
 * Several entries hold the same array of a palette, so a change to its contents at run time would
 * recolour all of them. The order is centre first, corner second.
 */
const ARCANE = ['#b878ff', '#6434c0'];
const FIRE = ['#ff7448', '#a8243c'];
const ICE = ['#52bcff', '#2458cc'];
const ELECTRIC = ['#8088ff', '#3838a8'];
const WIND = ['#3cd0a0', '#14787a'];
const PHYSICAL = ['#ffdc78', '#d88434'];

/**
 * The round head lies on the origin and the tail runs to the upper right. The positions in a
 * `scatter` therefore say where the heads land, whatever the scale.
 */
const missile: Drawing = [
  form('magenta', 'M44 -44 Q26 -8 13 12 C0 28 -28 0 -12 -13 Q8 -26 44 -44Z'),
  flat('#ffd0ff', 'M24 -24 L8 8 C-2 18 -18 2 -8 -8Z'),
  flat('white', oval(0, 0, 8)),
];

/** Flames that stream to the upper right of a ball. */
const blaze: Drawing = [
  form(
    '#ff6a22',
    'M54 -54 Q46 -26 34 -8 L48 -12 Q34 24 10 42 C-26 66 -66 26 -42 -10 Q-28 -32 6 -48 L2 -32 Q26 -48 54 -54Z',
  ),
  flat(
    '#ffb428',
    'M36 -36 Q28 -14 18 2 L30 0 Q20 24 6 35 C-22 54 -54 22 -35 -6 Q-24 -22 -8 -32 L-10 -18 Q10 -30 36 -36Z',
  ),
];

/**
 * The last facet is a part of the `sky` facet before it, so it has to come later to show as the
 * darker lower tip.
 */
const icicle: Drawing = [
  form('ice', 'M0 -62 L19 22 L0 46 L-19 22Z'),
  flat('white', 'M0 -62 L-19 22 L-2 16Z'),
  flat('sky', 'M0 -62 L19 22 L0 46 L5 16Z'),
  flat('sky-', 'M19 22 L0 46 L5 16Z'),
];

/**
 * The spikes come first so that the trunk hides their bases. The trunk spans y from -24 to 24 and
 * the upper bases sit at -20, which leaves tips at -40 and no gap at the bark. The lower row is
 * the same spike turned by 180 degrees.
 */
const log: Drawing = [
  scatter(
    [
      [-30, -20],
      [-2, -20],
      [26, -20],
      [-30, 20, 180],
      [-2, 20, 180],
      [26, 20, 180],
    ],
    form('steel', 'M-9 0 L0 -20 L9 0Z'),
  ),
  form('wood', box(0, 0, 104, 48, 16)),
  line('M-16 -9 L38 -9', 2.6, 'wood--'),
  line('M-8 7 L24 7', 2.6, 'wood--'),
  form('#ffd9a0', oval(-40, 0, 17, 24)),
  line('M-40 1 C-34 -4 -42 -11 -46 -4 C-52 12 -32 18 -31 0 Q-32 -14 -40 -16', 2.6, 'bronze-'),
];

export const fuse: Drawing = [
  form('paper', stroke('M14 -22 Q22 -44 36 -36', 6)),
  put([39, -37], burst('gold', 18, 7)),
];

/**
 * The ball must come last, because it covers the lower half of the neck, and the neck covers the
 * start of the fuse. The neck's centre (12, -18) is 20 right of and 32 above the ball's centre, a
 * distance of about 38, which is the ball's radius. The tilt of 32 degrees follows that same
 * direction, so moving the neck means changing its angle too.
 */
export const bomb = (slot: string): Drawing => [
  fuse,
  put([12, -18, 32], form('steel', box(0, 0, 26, 20, 4))),
  form(slot, oval(-8, 14, 38)),
  gloss('M-35 4 Q-30 -12 -14 -16', 5),
];

/**
 * Gives six threads, one upright and one level for each offset. The control point at 0.6 of the
 * offset bends the outer threads inwards: the one at 22 passes the middle at 17.6.
 */
const netLines = [-22, 0, 22].flatMap((at) => [
  `M${at} -42 Q${at * 0.6} 0 ${at} 42`,
  `M-42 ${at} Q0 ${at * 0.6} 42 ${at}`,
]);

/**
 * One ring of the whirlwind. The height grows with the radius, from 8.7 at a radius of 10 to about
 * 13.6 at 39, so that wide rings don't look flat.
 */
const gust = (y: number, rx: number, x: number): Drawing => [
  form('#d2fbe6', oval(x, y, rx, 7 + rx * 0.17)),
  line(`M${x - rx * 0.5} ${y + 3} Q${x} ${y + 7} ${x + rx * 0.6} ${y + 1}`, 2.6, 'teal'),
];

/** Battle skill icons by id. Scrolls and glyphs reuse them. */
export const spells: Readonly<Record<SkillId, Spell> & Record<string, Spell>> = {
  101: {
    sky: ARCANE,
    drawing: scatter(
      [
        [-34, -14, 0, 0.74],
        [18, 36, 0, 0.74],
        [-16, 18, 0, 1.2],
      ],
      missile,
    ),
  },
  105: { sky: FIRE, drawing: [blaze, flat('yellow', oval(-13, 14, 24)), flat('white', oval(-15, 16, 15))] },
  110: {
    sky: ICE,
    drawing: [
      put(
        [0, 0, 45],
        scatter(
          [
            [-38, 8, -10, 0.6],
            [38, 8, 10, 0.6],
            [0, -2, 0, 1.25],
          ],
          icicle,
        ),
      ),
      glint(-38, 2, 8),
    ],
  },
  115: {
    sky: ELECTRIC,
    drawing: [
      put([0, 14, 0, 0.95], bolt()),
      form('#b8b4e8', puff(0, -30, 52, 24, 8, 0.24)),
      glint(-32, 26, 10, 'yellow'),
      glint(34, 30, 8, 'yellow'),
    ],
  },
  121: { sky: PHYSICAL, drawing: put([0, 0, -24], log) },
  127: {
    sky: ARCANE,
    drawing: put(
      [0, 0, 45],
      form('sky', box(0, 10, 30, 108, 15)),
      flat('white', box(0, 8, 13, 102, 6)),
      [44, 19].map((y) => form('ice', stroke(`M-27 ${y - 4} Q0 ${y + 10} 27 ${y - 4}`, 5, 15, 5))),
      put([0, -32], burst('sky', 39)),
    ),
  },
  133: {
    sky: ARCANE,
    drawing: put(
      [0, 0, 45],
      form('rose', 'M-30 26 L-5 -44 L5 -44 L30 26Z'),
      flat('#ffc0dc', 'M-19 26 L-3 -44 L3 -44 L19 26Z'),
      flat('white', 'M-9 26 L-1 -44 L1 -44 L9 26Z'),
      put([0, -42], burst('rose', 27)),
      put([0, 36, 0, 0.72], diamond('red')),
    ),
  },
  137: {
    sky: ICE,
    drawing: [put([0, 0, 30], turns(6, form('sky', 'M0 -50 L9 -34 L0 -16 L-9 -34Z'))), snowflake],
  },
  141: {
    sky: ELECTRIC,
    drawing: [
      scatter(
        [
          [-32, -30],
          [32, -6],
          [-22, 32],
        ],
        form('sky', oval(0, 0, 19)),
      ),
      form(
        'yellow',
        'M-36 -36 L4 -46 L2 -32 L42 -12 L38 4 L14 12 L22 26 L-26 38 L-2 22 L-10 6 L18 -6 L-16 -18 L-14 -28Z',
      ),
      scatter(
        [
          [-33, -31],
          [34, -5],
          [-23, 33],
        ],
        glint(0, 0, 16),
      ),
    ],
  },
  146: {
    sky: PHYSICAL,
    drawing: put(
      [0, 0, -90],
      blaze,
      put([-14, 15, 90, 0.7], boulder, line('M-4 -26 L4 -8 L-6 6 L6 26', 5, 'orange')),
    ),
  },
  149: {
    sky: WIND,
    drawing: [
      gust(44, 10, -6),
      gust(30, 18, 4),
      gust(12, 28, 6),
      gust(-9, 39, -2),
      form('#d2fbe6', oval(0, -33, 51, 17)),
      trim('teal-', oval(0, -35, 35, 7)),
    ],
  },
  152: {
    sky: ELECTRIC,
    drawing: put(
      [0, 0, 8],
      form('night', 'M-42 -42 Q0 -30 42 -42 Q30 0 42 42 Q0 30 -42 42 Q-30 0 -42 -42Z'),
      put(
        [0, 0, 0, 0.84],
        netLines.map((path) => flat('sky+', stroke(path, 6))),
      ),
      turns(4, put([37, 37], burst('yellow', 18, 6))),
    ),
  },
  154: { sky: PHYSICAL, drawing: bomb('slate') },
  157: { sky: WIND, drawing: whirl('#a8f5d0') },
  164: {
    sky: ELECTRIC,
    drawing: [
      turns(6, form('yellow', 'M-12 -28 L-5 -42 L-14 -44 L12 -62 L8 -49 L19 -47 L11 -28Z')),
      form('sky', oval(0, 0, 35)),
      flat('ice', oval(-1, -1, 25)),
      put([0, 0, 0, 0.44], bolt()),
    ],
  },
  169: { sky: ['#6ccc58', '#1f6e48'], drawing: hammer },
};

/**
 * Four triangles from the tile's centre (64, 64) towards the middle of each side. They end 8 units
 * before the edge of the 128 unit tile.
 */
const RAYS = 'M64 64L44 8H84ZM64 64L120 44V84ZM64 64L84 120H44ZM64 64L8 84V44Z';

/** A spell on its tile. */
export function spellTile({ drawing, sky }: Spell): Picture {
  // The centre colour is listed twice to give it more of the gradient than the corner colour. Just
  // the first two entries of `sky` are read.
  const layers = [
    { fill: [sky[0], sky[0], sky[1]], radial: true, radius: 26, outline: 5, shine: 0.35, lip: 5 },
    { path: RAYS, fill: ['#ffffff'], alpha: 0.1 },
  ];
  return withIcon({ width: 128, height: 128, layers }, drawing, 98, 0.95);
}
