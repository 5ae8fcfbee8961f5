/** The scenery of the two fairs; y runs downwards. */
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  type Outline,
  oval,
  put,
  recolored,
  star,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import { openChest } from '#bundles/icons/chests';
import { crystals } from '#bundles/icons/gems';
import { iconOf, palette, withIcon } from '#bundles/icons/icon';
import { plate } from '#bundles/kit/pictures';
import { ringPath } from '#bundles/kit/ringPath';
import {
  backdrop,
  band,
  dice,
  HEIGHT,
  type Painting,
  ridge,
  stamps,
  times,
  WIDTH,
  wash,
} from '#bundles/scenes/backdrop';
import { cloud, starField } from '#bundles/scenes/props';
import { clover } from '#bundles/screens/fairs/hosts';
import type { Pictures } from '#bundles/screens/index';
import type { Colors, Picture } from '#engine/Picture';

/**
 * The board and its bulbs are both made at this size, so that the bulb pictures can be laid over
 * it without an offset.
 */
export const BOARD = { w: 940, h: 940 } as const;
/**
 * Both sides of a card are made by `card` at this size, so turning one over does not change its
 * outline.
 */
export const CARD = { w: 168, h: 204 } as const;
/** The scenes go on below the design's height, for tall phones. */
export const SCENE = { w: WIDTH, h: HEIGHT + 240 } as const;

/** Where the banner ends and the pages begin. */
const HORIZON = 470;
const GOLD: Colors = ['#fff0a0', '#ffc83a', '#f09a26'];

/**
 * Gives one colour of the rainbow as a closed band: 41 points along the outer arc, then 41 along
 * the inner one.
 */
const bow =
  (radius: number, width: number): Outline =>
  () =>
    [radius, radius - width].flatMap((r, side) =>
      times(41, (i) => {
        // The inner arc (`side` 1) is walked backwards, from half a turn to 0, so it starts where
        // the outer one ended. Walked the same way as the outer, the outline would cross itself.
        const turn = (Math.PI * (side ? 40 - i : i)) / 40;
        // The centre is (860, 490) and y grows downwards, hence the minus. With a radius of 370
        // the arc starts at (490, 490) and peaks at (860, 120). Its feet end 20 below the horizon,
        // where the ground, painted later, covers them.
        return [860 - r * Math.cos(turn), HORIZON + 20 - r * Math.sin(turn)] as const;
      }),
    );

function meadow(): Painting {
  // From the outermost colour inwards. The radii fall by 24, from 370 to 250, while a band is 25
  // wide; the overlap of 1 keeps the sky from showing between them.
  const rainbow = ['#ff6b6b', '#ffa63c', '#ffe65e', '#7ee06a', '#55b8ff', '#a67cf5'];
  // Eleven rows of six, with odd rows shifted by half a step. For i = 7 the row is 1 and the
  // column 1, which gives x = 200 + 100 = 300 and y = 580 + 170 = 750. The last row is at 2280,
  // still inside the scene's height.
  const spots = times(
    66,
    (i) => [(i % 6) * 200 + (Math.floor(i / 6) % 2) * 100, 580 + Math.floor(i / 6) * 170, 1.3] as const,
  );
  // Painted from far to near. The ground band starts at the horizon and covers the lower ends of
  // the rainbow and the distant hills, which reach 20 below it. The near ridge comes after the
  // ground, and the row of ovals then softens its straight lower edge: they are 60 apart and 76
  // wide, so they overlap without gaps.
  return [
    wash(['#0f6f9c', '#28b4c0', '#c8f8d0'], band(0, HORIZON)),
    rainbow.map((color, i) => wash(`${color}d8`, bow(370 - i * 24, 25))),
    stamps(cloud, { cloud: '#ffffff', belly: '#dff4f4' }, [
      [1020, 200, 0.6],
      [560, 400, 0.7],
    ]),
    wash(
      '#5cc890',
      ridge((x) => 392 + 26 * Math.sin(x / 130 + 1), HORIZON + 20),
    ),
    wash(['#0e6a4c', '#0a4a44', '#0c2a38'], band(HORIZON, SCENE.h)),
    stamps(
      clover('#7ee06a', (slot, outline) => flat(slot, outline, 0.08)),
      {},
      spots,
    ),
    wash(
      ['#8ade58', '#3aa748'],
      ridge((x) => 440 + 10 * Math.sin(x / 90), HORIZON + 8),
    ),
    wash('#3aa748', ...times(19, (i) => oval(i * 60, HORIZON + 4, 38, 20))),
    stamps(clover('#9cec5c'), {}, [
      [640, 456, 0.7],
      [700, 468, 0.5],
      [24, 464, 0.6],
    ]),
  ];
}

/**
 * Stands on y = 0, so a stamp's y is the ground line. The colours `cloth` and `stripe` are left to
 * the user: the scene fills them with two violets, the icon recolours them to red and bone. The
 * roof comes after the walls and overhangs them by 15 on either side.
 */
const tent: Drawing = [
  form('cloth', box(0, -36, 150, 72)),
  [-50, 50].map((x) => flat('stripe', box(x, -36, 22, 70))),
  trim('#ffd86a', whole('M0 -62 Q8 -20 26 0 L0 0')),
  form('cloth', whole('M0 -160 Q30 -96 90 -70 L0 -70')),
  both(flat('stripe', 'M0 -158 Q12 -100 22 -71 L52 -71 Q20 -104 0 -158Z')),
  trim('gold', 'M0 -160 L0 -186 L28 -177 L3 -168Z'),
];

/**
 * The right-hand curtain, with x counted from the scene's middle: stamped at 540, it covers 980 to
 * 1100 at the top, past the screen's edge at 1080. It runs to 2420, below the scene's end at 2400.
 * The gold tie is painted last, over the narrowest part and the end of the fold.
 */
const curtain: Drawing = [
  form(
    '#a8245c',
    `M440 ${HORIZON} L560 ${HORIZON} L560 2420 L462 2420 Q474 1750 524 1500 Q450 1000 440 ${HORIZON}Z`,
  ),
  flat('#741a50', stroke(`M490 ${HORIZON} Q496 1000 536 1490`, 16, 4)),
  form('gold', box(536, 1500, 60, 26, 12)),
];

function bigTop(): Painting {
  const roll = dice(11);
  // A tab 90 wide with a rounded lower end, hung from a point near its top.
  const scallop = (slot: string) => form(slot, 'M-45 -20 L45 -20 L45 10 Q42 44 0 44 Q-42 44 -45 10Z');
  // Two sets make up the awning: `every(0)` gives x = 0, 180 and so on to 1080, and `every(90)`
  // fills the spaces between. At 90 wide the tabs meet edge to edge.
  const every = (first: number) => times(7, (i) => [first + i * 180, HORIZON - 4] as const);
  // The order makes the shapes. The moon is a crescent because a dark disc, shifted by (36, -18),
  // is painted over the bright one and covers its upper right. The two beams are mirror images
  // about x = 540 and need the floor beneath them. The awning hides the tops of the curtains, and
  // the gold rail, last, hides the tops of the awning's tabs.
  return [
    wash(['#120c3c', '#35207c', '#9440a8'], band(0, HORIZON)),
    wash('#fff6c8', ...starField(roll, 50, [10, 1070], [10, 360], [3, 9])),
    wash('#ffe9a81c', oval(790, 270, 240), oval(790, 270, 214)),
    wash(['#fff6c8', '#ffd070'], oval(790, 270, 190)),
    wash(['#2c1c70', '#4c2a8c'], oval(826, 252, 166)),
    stamps(
      tent,
      { cloth: '#5a34a0', stripe: '#8a5cd0' },
      [
        [560, 456, 0.7],
        [1030, 456, 1.05],
      ],
      0.7,
    ),
    wash(['#2a1458', '#3c1868', '#1c1038'], band(HORIZON, SCENE.h)),
    wash(
      ['#ffd8ff26', '#ffd8ff00'],
      `M90 ${HORIZON} L190 ${HORIZON} L900 1900 L240 1900Z`,
      `M890 ${HORIZON} L990 ${HORIZON} L840 1900 L180 1900Z`,
    ),
    stamps(both(curtain), palette, [[540, 0]]),
    stamps(scallop('#e83c6c'), palette, every(0)),
    stamps(scallop('#fff0dc'), palette, every(90)),
    stamps(form('gold', box(0, 0, 1120, 16, 6)), palette, [[540, HORIZON - 22]]),
  ];
}

/**
 * Nested layers from the outside in; the gold ones show as thin frames, since the layer after them
 * is inset a little further: 60 - 48 = 12 for the outer frame, 279 - 270 = 9 for the inner. The
 * green track between the frames is 270 - 60 = 210 wide.
 */
const board = (): Picture => ({
  width: BOARD.w,
  height: BOARD.h,
  bleed: 16,
  layers: [
    { fill: ['#f0505c', '#c02848'], radius: 70, outline: 6, shine: 0.5, lip: 12, drop: 10 },
    { fill: GOLD, radius: 40, inset: [48, 48, 48, 48], outline: 4 },
    { fill: ['#14805c', '#0c5448'], radius: 32, inset: [60, 60, 60, 60], outline: 3 },
    { fill: GOLD, radius: 34, inset: [270, 270, 270, 270], outline: 4 },
    { fill: ['#7a48c8', '#2c1c60'], radial: true, radius: 26, inset: [279, 279, 279, 279], outline: 3 },
  ],
});

/** Every second bulb round the board. */
function bulbs(first: number): Picture {
  // `edge` is the distance from the centre to a row of bulbs, 445, which sets them on the red rim;
  // `reach` is how far a row extends to either side, 385.
  const [edge, reach] = [BOARD.w / 2 - 25, BOARD.w / 2 - 85];
  // A row has twelve places, 70 apart, and a picture takes six of them. With `first` 0 they are
  // -385, -245, -105, 35, 175 and 315; with 1 they are -315, -175, -35, 105, 245 and 385. The four
  // points are quarter turns of one another, which keeps the alternation going round the corners,
  // so that the two pictures can take turns.
  const places = times(6, (i) => -reach + ((2 * i + first) * reach * 2) / 11).flatMap((along) => [
    [along, -edge],
    [edge, along],
    [-along, edge],
    [-edge, -along],
  ]);
  // Moves a place from the centre's coordinates to the picture's, which start at the upper left,
  // and draws a circle of radius 12 from two half arcs. The bulb at (-385, -445) starts at 470 -
  // 385 - 12 = 73 and 470 - 445 = 25.
  const path = places
    .map(([x, y]) => `M${BOARD.w / 2 + x - 12} ${BOARD.h / 2 + y}a12 12 0 1 0 24 0a12 12 0 1 0 -24 0Z`)
    .join('');
  return {
    width: BOARD.w,
    height: BOARD.h,
    layers: [{ path, fill: ['#fffbd0'], glow: '#ffe040', glowSize: 14 }],
  };
}

/**
 * The ring is a path of its own, over the orange field, and carries the glow; the bleed gives that
 * glow room outside the square.
 */
const light = (): Picture => ({
  width: 196,
  height: 196,
  bleed: 40,
  layers: [
    { fill: ['#ffc800', '#ff5a00'], radius: 30 },
    {
      path: ringPath({ w: 196, h: 196 }, -12, 2, 42, 28),
      fill: ['#ffffff', '#fff27a'],
      glow: '#ffd21e',
      glowSize: 22,
    },
  ],
});

/**
 * The field is inset by 10, so that much of the rim shows round it.
 */
const card = (rim: Colors, field: Colors): Picture => ({
  width: CARD.w,
  height: CARD.h,
  bleed: 12,
  layers: [
    { fill: rim, radius: 20, outline: 4, drop: 6, shine: 0.5 },
    { fill: field, radius: 12, inset: [10, 10, 10, 10], outline: 2 },
  ],
});

/**
 * The faint diamond is first, as a ground for the moon. The nested loops place small stars at the
 * four combinations of x = -38 or 38 and y = -52 or 52, outside the slanting sides of the diamond.
 */
const moonSeal: Drawing = [
  flat('white', 'M0 -62 L48 0 L0 62 L-48 0Z', 0.16),
  form('gold', 'M8 -32 C-44 -32 -44 34 6 33 Q22 32 30 18 C-8 26 -20 -14 8 -32Z'),
  trim('white', star(15, -5, 13)),
  [-1, 1].flatMap((x) => [-1, 1].map((y) => flat('yellow', star(38 * x, 52 * y, 8, 4, 0.4)))),
];

/**
 * The gold shows as a rim 7 wide; the fairs differ in `fill` alone.
 */
const tray = (fill: Colors): Picture =>
  plate(
    36,
    { fill: GOLD, radius: 28, outline: 4, drop: 6 },
    { fill, radius: 22, inset: [7, 7, 7, 7], outline: 2 },
  );

/** Continues the scene's top and bottom colours on a taller screen. */
const surround = (top: string, bottom: string): Picture => ({
  width: 8,
  height: 64,
  layers: [{ fill: [top, top, bottom, bottom], radius: 0 }],
});

/**
 * The part of a key after `Fairs/` must match what `fairArt` composes. `board` and `light` take no
 * arguments and are listed directly, while `bulbs` needs a wrapper to fix its half. The colours
 * given to `surround` repeat the first colour of the scene's sky and the last of its ground;
 * change them together, or a seam appears where the scene ends on a tall screen.
 */
export const pictures: Pictures = {
  'Fairs/treasure/scene': () => backdrop(0, SCENE.h, meadow),
  'Fairs/treasure/surround': () => surround('#0f6f9c', '#0c2a38'),
  'Fairs/treasure/tray': () => tray(['#127054', '#0a4440']),
  'Fairs/treasure/board': board,
  'Fairs/treasure/bulbs0': () => bulbs(0),
  'Fairs/treasure/bulbs1': () => bulbs(1),
  'Fairs/treasure/tile': () =>
    plate(34, { fill: ['#fff8e2', '#f0d090'], radius: 26, outline: 4, shine: 0.6, lip: 8 }),
  'Fairs/treasure/light': light,
  'Fairs/treasure/hoard': () =>
    iconOf(openChest('green', 'gold', put([0, -28, 0, 0.8], crystals('rose'))), 256, 0.8),
  'Fairs/treasure/icon': () => iconOf(clover('green'), 128, 0.7),
  'Fairs/darkmoon/scene': () => backdrop(0, SCENE.h, bigTop),
  'Fairs/darkmoon/surround': () => surround('#120c3c', '#1c1038'),
  'Fairs/darkmoon/tray': () => tray(['#54308c', '#2c1858']),
  'Fairs/darkmoon/back': () => withIcon(card(GOLD, ['#c83c8c', '#5c2ca8']), moonSeal, 164),
  'Fairs/darkmoon/face': () => card(['#ffffff', '#d8c8f0'], ['#fff8e2', '#f0d8a8']),
  'Fairs/darkmoon/icon': () => iconOf(recolored({ cloth: 'red', stripe: 'bone' }, tent), 128, 1.6),
};
