/** Each chapter as a floating island, for the level list and the world map. */
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  line,
  lit,
  type Outline,
  oval,
  type Palette,
  puff,
  put,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { blossoms, bone, cobbles, starfish, tuft } from '#bundles/Map/scenery/litter';
import {
  bush,
  cactus,
  deadTree,
  elder,
  oak,
  palm,
  pine,
  snowyPine,
  toadstools,
} from '#bundles/Map/scenery/plants';
import * as relics from '#bundles/Map/scenery/relics';
import { crag, glowingCrag, menhir, mesa, rock, snowyCrag, spires } from '#bundles/Map/scenery/stones';
import { backdrop, dice, type Painting, stamps, times, wash } from '#bundles/scenes/backdrop';
import { castle, cottage, TOWN } from '#bundles/scenes/buildings';
import type { Pictures } from '#bundles/screens/index';
import type { Colors, Picture } from '#engine/Picture';

/**
 * The drawing has to fit in here: the cliff hangs 184 below the middle of the top, and 290 + 184 =
 * 474 leaves only 6 to spare.
 */
export const ISLAND = { w: 860, h: 480 } as const;
/** The middle of the island's top, from the picture's upper left corner. */
const [X, Y] = [430, 290];

/** A prop's place is relative to the middle of the island's top. */
type Prop = readonly [thing: Drawing, x: number, y: number, scale?: number];

/**
 * One chapter's look. `paint` uses the palette, the litter and the props for the island, while
 * `skyOf` uses only `sky` for the window behind it.
 */
interface Land {
  sky: Colors;
  /** Must have the slots "turf", "cliff" and "trail". */
  palette: Palette;
  /** Lies on the ground. */
  litter: Drawing;
  /**
   * Their order matters only between props with the same y, since `paint` sorts them. Their number
   * is passed to `dice`, so adding or removing one can also strew the litter differently.
   */
  props: readonly Prop[];
}

/**
 * Drawn around the middle of the island's top. The upper edge is open to view here and is covered
 * by `turf`, which `paint` stamps after it. The facets use a shade of the same slot, so a palette
 * sets only `cliff`. The last two shapes are chips that float free of the body.
 */
const cliff: Drawing = [
  form(
    'cliff',
    'M-384 6 L-366 70 L-326 84 L-300 128 L-252 112 L-196 160 L-140 138 L-70 180 L-10 156 L56 184 L128 142 L186 164 L244 114 L296 130 L330 80 L368 66 L384 6Z',
  ),
  [
    'M-300 128 L-284 50 L-244 60 L-252 112Z',
    'M-196 160 L-180 70 L-128 80 L-140 138Z',
    'M-70 180 L-52 84 L4 86 L-10 156Z',
  ].map((facet) => flat('cliff-', facet)),
  [
    'M56 184 L72 84 L140 76 L128 142Z',
    'M186 164 L196 66 L258 54 L244 114Z',
    'M296 130 L306 40 L368 20 L330 80Z',
  ].map((facet) => flat('cliff-', facet)),
  form('cliff', 'M-372 120 L-340 116 L-352 152Z'),
  form('cliff', 'M330 140 L368 132 L354 172Z'),
];

/**
 * The darker shape lies 16 lower and shows as a rim below the lighter top.
 */
const turf: Drawing = [
  form('turf-', puff(0, 16, 404, 100, 26, 0.05)),
  trim('turf', puff(0, 0, 398, 90, 14, 0.03)),
  flat('turf+', oval(-30, -8, 300, 58), 0.3),
];

/**
 * Runs from the back edge, at -84, to the front edge, at 89, widening into a clearing in the
 * middle. It needs the same origin as `turf`, whose top it crosses.
 */
const TRAIL: Outline =
  'M-34 -84 L34 -84 Q50 -30 160 -6 Q230 30 120 66 Q70 78 60 89 L-60 89 Q-80 74 -140 62 Q-230 26 -150 -8 Q-50 -30 -34 -84Z';

/**
 * `slot` is the base name of a palette colour, and the shades are made by adding a suffix:
 * `pool('magic', true)` uses `magic-` for the rim, `magic` for the surface and `magic++` for the
 * ripples. `glows` changes only the surface, from flat to lit.
 */
const pool = (slot: string, glows = false): Drawing => [
  trim(`${slot}-`, oval(0, 0, 74, 24)),
  (glows ? lit : flat)(slot, oval(0, 3, 64, 17)),
  line('M-34 2 L-6 2', 3, `${slot}++`),
  line('M12 9 L34 9', 3, `${slot}++`),
];

/**
 * The cloth and the opening are given as one half, starting and ending on the middle line, and
 * `whole` completes them. The poles come first, so the cloth hides their lower ends.
 */
const tent: Drawing = [
  form('wood', stroke('M-16 -150 L20 -96', 8)),
  form('wood', stroke('M16 -150 L-20 -96', 8)),
  form('cloth', whole('M0 -126 Q30 -50 92 0 Q46 10 0 10')),
  both(flat('bone', 'M26 -76 L46 -46 L32 -34 L20 -52Z')),
  trim('maw', whole('M0 -70 Q10 -24 36 8 L0 10')),
  both(lit('#ffe65e', oval(8, -18, 4, 3))),
];

/**
 * Stands on its origin with the crater at -160. The lava follows the flanks, so a change to the
 * slopes needs the same change in its outline.
 */
const volcano: Drawing = [
  form('rock', 'M-170 0 Q-80 -50 -52 -160 L52 -160 Q80 -50 170 0 Q0 24 -170 0Z'),
  flat('rock-', 'M20 -160 L52 -160 Q80 -50 170 0 Q110 10 60 12 Q40 -60 20 -160Z'),
  lit(
    'magic',
    'M-52 -160 Q0 -180 52 -160 L56 -128 L36 -136 L30 -84 L12 -124 L-6 -110 L-26 -52 L-34 -126 L-58 -122Z',
  ),
  flat('magic++', oval(0, -159, 38, 7)),
];

/**
 * The lines between the courses are found by going the share `t` down two edges from the tip at
 * [0, -190]: the left one ends at [-160, -6] and the front one at [40, 14]. For 0.6 the line runs
 * from [-96, -79.6] to [24, -67.6].
 */
const pyramid: Drawing = [
  form('masonry', 'M0 -190 L170 -10 L40 14 L-160 -6Z'),
  flat('masonry-', 'M0 -190 L170 -10 L40 14Z'),
  [0.4, 0.6, 0.8].map((t) =>
    line(`M${-160 * t} ${184 * t - 190} L${40 * t} ${204 * t - 190}`, 2.6, 'masonry-'),
  ),
  trim('gold', 'M0 -190 L40 -148 L9 -142 L-38 -146Z'),
];

/**
 * The bolt comes first, so that the cloud covers its upper end.
 */
const storm: Drawing = [
  lit('#ffe65e', 'M6 -150 L-26 -84 L-4 -86 L-20 -20 L34 -104 L10 -102 L32 -150Z'),
  form('cloud', puff(0, -166, 110, 38, 9, 0.22)),
];

const bigTree: Drawing = [elder, both(lit('lamp', oval(12, -92, 6, 4)))];

/** In the order of the chapters. */
const lands: readonly Land[] = [
  {
    sky: ['#4a9cf5', '#8fd4ff', '#e4f8ff'],
    palette: {
      turf: '#7ed05a',
      cliff: '#b07a4c',
      trail: '#ecd096',
      leaf: '#3c9c62',
      shrub: '#52b44e',
      rock: '#aaa6c4',
      straw: '#f5c04e',
      cloth: '#e8604a',
    },
    litter: [tuft('#3f9a48'), put([26, 4], blossoms('#ffffff'))],
    props: [
      [pine, -190, -58, 0.8],
      [pine, 160, -62, 0.75],
      [tent, 0, -66, 1.05],
      [oak, -290, -22, 1.1],
      [pine, 250, -40, 1.05],
      [relics.standard, 100, -56, 0.75],
      [relics.haystack, 335, 14, 0.8],
      [relics.fence, 275, 52, 0.8],
      [bush, -335, 36, 0.75],
      [rock, -262, 58, 0.6],
    ],
  },
  {
    sky: ['#6a5490', '#c88c88', '#ffd8a0'],
    palette: {
      turf: '#b0a070',
      cliff: '#7c6260',
      trail: '#d8c498',
      wood: '#6e5048',
      rock: '#9a94a8',
      cloth: '#c04858',
      straw: '#d0a850',
    },
    litter: put([0, 0, 0, 0.6], bone),
    props: [
      [relics.ribs, -10, -56, 0.9],
      [deadTree, -200, -52, 0.9],
      [relics.standard, 150, -56, 0.9],
      [relics.skull, -300, 4, 1.15],
      [deadTree, 290, -26, 1.15],
      [relics.grave, 340, 24, 0.85],
      [relics.grave, 265, 52, 0.7],
      [relics.lostArms, -262, 58, 0.7],
    ],
  },
  {
    sky: ['#1e4a6c', '#3c8c94', '#b0ecd8'],
    palette: {
      turf: '#48a07c',
      cliff: '#565070',
      trail: '#8cc0a4',
      leaf: '#2f8878',
      shrub: '#5cb484',
      wood: '#6c5868',
      cap: '#7c78f0',
      magic: '#8cf0e0',
      lamp: '#ffd878',
      rock: '#7c94a0',
    },
    litter: tuft('#2a6c60'),
    props: [
      [pine, -150, -66, 0.85],
      [pine, 150, -66, 0.85],
      [bigTree, 0, -64, 0.8],
      [elder, -280, -20, 0.85],
      [pine, 300, -24, 1.15],
      [relics.lantern, 232, 10, 0.85],
      [toadstools, 318, 46, 0.95],
      [toadstools, -300, 50, 0.8],
    ],
  },
  {
    sky: ['#2f8ce0', '#6cd8f0', '#fff4c8'],
    palette: {
      turf: '#f5d890',
      cliff: '#8c7c8c',
      trail: '#fff0c0',
      leaf: '#44b060',
      rock: '#8c98b0',
      cloth: '#e0505c',
      straw: '#e8b848',
      coral: '#ff8068',
      water: '#48c0f8',
    },
    litter: put([0, 0, 0, 0.6], starfish),
    props: [
      [relics.wreck, 10, -52, 0.68],
      [palm, -268, -26, 1.05],
      [palm, 310, -20, 0.9],
      [pool('water'), -284, 34],
      [relics.anchor, 250, 40, 0.75],
      [relics.barrel, 334, 34, 0.7],
    ],
  },
  {
    sky: ['#3c58b8', '#84b4f0', '#e8f4ff'],
    palette: {
      turf: '#e8f2ff',
      cliff: '#6c88c8',
      trail: '#b4d4f8',
      leaf: '#3c8890',
      rock: '#8094cc',
      snow: '#ffffff',
      crystal: '#6cd0ff',
    },
    litter: cobbles('#b4c8ec'),
    props: [
      [snowyCrag, -110, -62, 0.9],
      [snowyCrag, 130, -62, 0.95],
      [snowyCrag, 16, -58, 1.2],
      [snowyPine, -260, -30, 1],
      [snowyPine, 290, -26, 1.05],
      [snowyPine, -335, 20, 0.7],
      [spires, 300, 48, 0.75],
      [spires, -262, 56, 0.5],
    ],
  },
  {
    sky: ['#e0604c', '#ffa858', '#ffe8a8'],
    palette: {
      turf: '#f0a05c',
      cliff: '#b85440',
      trail: '#ffd090',
      leaf: '#5cac58',
      rock: '#d06c4c',
      masonry: '#f0c488',
      straw: '#ffc83a',
      coral: '#ff6fa5',
    },
    litter: cobbles('#d07c48'),
    props: [
      [mesa, -220, -46, 0.9],
      [pyramid, 10, -60],
      [relics.obelisk, 240, -36, 0.9],
      [cactus, -325, 24, 0.9],
      [cactus, 335, 16, 0.7],
      [relics.brokenColumn, 270, 54, 0.6],
    ],
  },
  {
    sky: ['#262a5c', '#54589c', '#a8b0e0'],
    palette: {
      turf: '#7c9098',
      cliff: '#54587c',
      trail: '#a8b0c0',
      wood: '#54486c',
      rock: '#8088b0',
      crystal: '#ffd84c',
      magic: '#ffe65e',
      cloud: '#9c98cc',
    },
    litter: tuft('#54687c'),
    props: [
      [crag, -150, -58, 0.9],
      [crag, 170, -56, 0.8],
      [storm, 10, -52],
      [glowingCrag, -270, -20, 1.1],
      [menhir, 290, -10, 1.05],
      [spires, 300, 52, 0.55],
      [menhir, -325, 40, 0.55],
    ],
  },
  {
    sky: ['#38183c', '#9c2c3c', '#ff9040'],
    palette: {
      turf: '#6c4c5c',
      cliff: '#48344c',
      trail: '#94686c',
      rock: '#70506c',
      crystal: '#f04850',
      magic: '#ff8428',
    },
    litter: lit('magic', stroke('M-16 0 L-4 -4 L4 3 L18 -2', 1, 4, 1)),
    props: [
      [volcano, 0, -60, 1.1],
      [glowingCrag, -260, -28],
      [glowingCrag, 290, -22, 0.9],
      [pool('magic', true), 276, 38],
      [spires, -315, 42, 0.75],
    ],
  },
  {
    sky: ['#181238', '#482078', '#b048b8'],
    palette: {
      turf: '#5c4c90',
      cliff: '#382c60',
      trail: '#a83868',
      masonry: '#7c6cb4',
      cloth: '#b03468',
      straw: '#e0b050',
      bone: '#d0c4e8',
      magic: '#d070ff',
      crystal: '#a060f0',
    },
    litter: cobbles('#7868ac'),
    props: [
      [relics.throne, 0, -46, 0.62],
      [relics.column, -190, -50, 0.7],
      [relics.column, 190, -50, 0.7],
      [spires, -300, -14, 1.05],
      [spires, 305, -12],
      [relics.brazier, -270, 54, 0.7],
      [relics.brazier, 270, 54, 0.7],
    ],
  },
];

/** The player's own town. */
const home: Land = {
  ...lands[0],
  palette: { ...lands[0].palette, ...TOWN },
  props: [
    [pine, -200, -50, 0.8],
    [pine, 215, -48, 0.85],
    ...castle.map((wing, i): Prop => [wing, 0, 20 + i / 100, 0.37]),
    [cottage('thatch'), -275, 20, 0.62],
    [cottage('tile'), 280, 24, 0.58],
    [bush, -190, 62, 0.55],
  ],
};

function paint({ palette, litter, props }: Land): Painting {
  const roll = dice(props.length);
  // Stamps a drawing on the middle of the island's top, which is the origin shared by the cliff,
  // the turf and the trail.
  const here = (drawing: Drawing, weight = 1) => stamps(drawing, palette, [[X, Y]], weight);
  // Each piece turns 2.4 radians further, close to the golden angle, so 16 pieces spread around
  // without forming rows. The reach of 0.55 to 0.9 keeps them out of the middle and off the rim.
  // With i = 1 and a reach of 0.7, the place is about [234, 328].
  const strewn = times(16, (i) => {
    const [turn, reach] = [i * 2.4, roll(0.55, 0.9)];
    return [X + 380 * reach * Math.cos(turn), Y + 80 * reach * Math.sin(turn), roll(0.6, 0.9)] as const;
  });
  // Props are sorted by y, so one further down the picture covers those behind it; the castle
  // wings differ by hundredths to keep their listed order. `toSorted` copies, which leaves the
  // shared land as it is. Each shadow comes right before its own prop and can fall on earlier
  // ones. The weight rises as a prop shrinks, from 0.95 at scale 1 to about 1.19 at 0.64. Scales
  // must be positive here, because the square root of a negative one is NaN.
  return [
    here([cliff, turf], 1.2),
    here(flat('trail', TRAIL)),
    stamps(litter, palette, strewn),
    props
      .toSorted((a, b) => a[2] - b[2])
      .map(([thing, x, y, scale = 1]) => [
        wash('#1b173030', oval(X + x + 6, Y + y + 2, 56 * scale, 13 * scale)),
        stamps(thing, palette, [[X + x, Y + y, scale]], 0.95 / Math.sqrt(scale)),
      ]),
  ];
}

/**
 * The painting is passed as a function, with the island's own width as the last argument.
 */
const islandOf = (land: Land): Picture => backdrop(0, ISLAND.h, () => paint(land), ISLAND.w);

export const SKY = { w: 880, h: 430 } as const;

/**
 * Place and size of each cloud, in points of the sky picture. They sit near the left and right
 * sides, where the island leaves the window open.
 */
const CLOUDS = [
  [110, 130, 1],
  [770, 170, 0.8],
  [130, 372, 1.1],
  [750, 380, 1.1],
];

/** The window behind an island. */
function skyOf({ sky }: Land): Picture {
  // Each cloud is a long pill with a shorter, higher one set a little to the left. The corner
  // radius is half the height, which makes the ends round.
  const pills = CLOUDS.flatMap(([x, y, size]) => [
    box(x, y, 170 * size, 40 * size, 20 * size),
    box(x - 14, y - 24 * size, 96 * size, 56 * size, 28 * size),
  ]);
  // The glow's insets leave 880 - 460 = 420 by 430 - 10 = 420, so the radius of 210 makes it a
  // circle. All pills go into one path, so the transparency applies once and their overlaps do not
  // look denser.
  return {
    width: SKY.w,
    height: SKY.h,
    bleed: 6,
    layers: [
      { fill: sky, radius: 22, outline: 5 },
      { fill: ['#ffffff70', '#ffffff00'], radial: true, radius: 210, inset: [230, 10, 230, 0] },
      { path: pills.join(''), fill: ['#ffffff'], alpha: 0.35 },
    ],
  };
}

/**
 * The names count from 1, so the first land becomes `bg01`, and moving a land in the list changes
 * the chapter it belongs to. The fixed 0 before the number suits single digits, which the nine
 * lands keep to. The player's town has an island but no sky entry.
 */
export const pictures: Pictures = {
  ...Object.fromEntries(
    lands.flatMap((land, i) => [
      [`Sprite/Levelbg/bg0${i + 1}`, () => islandOf(land)],
      [`Sprite/Levelsky/bg0${i + 1}`, () => skyOf(land)],
    ]),
  ),
  'Sprite/Levelbg/home': () => islandOf(home),
};
