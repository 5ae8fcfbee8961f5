/*
 * Builds the art of the castle screens as two tables that map a picture name to a function, so a
 * picture is made when its function is called. In uiPictures the names come from row numbers or
 * attribute values, while in pictures they are written out. Panels, headers and landscapes are
 * stacks of layers listed from back to front. Icons, covers and seals are vector drawings around a
 * central origin, which iconOf or pictureOf turns into pictures.
 */
import { hoop } from '#bundles/art/bursts';
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  oval,
  pictureOf,
  puff,
  put,
  star,
  stroke,
  trim,
} from '#bundles/art/pen';
import { hammer, hornedSkull, sword, target } from '#bundles/icons/arms';
import { alarmClock } from '#bundles/icons/city';
import { bolt, burst, flame, turns } from '#bundles/icons/elements';
import { book, scroll, sealedScroll } from '#bundles/icons/goods';
import { iconOf } from '#bundles/icons/icon';
import { arrowUp, plumpStar } from '#bundles/icons/signs';
import { plate } from '#bundles/kit/pictures';
import { crown, flask, gatehouse, tome } from '#bundles/screens/castle/drawings';
import type { Pictures } from '#bundles/screens/index';
import { type Colors, type Layer, OUTLINE, type Picture } from '#engine/Picture';
import { EAttrName } from '#main/player/equipment/AttrStruct';

/**
 * bookNode sizes its cover button from this and TOME_FRAME frames the drawing with it, so picture
 * and button keep the same proportions.
 */
export const TOME = { w: 250, h: 320 };
export const HEADER = { w: 900, h: 290 };
export const MONSTER_CARD = { w: 320, h: 420 };
export const MONSTER_STAGE = { w: 820, h: 560 };

/**
 * The face has a radius 7 smaller and sits 7 in from each side, which leaves an even ring of the
 * rim: a size of 150 gives radii of 75 and 68.
 */
const disc = (size: number, rim: Colors, face: Colors): Picture => ({
  width: size,
  height: size,
  bleed: 10,
  layers: [
    { radius: size / 2, fill: rim, outline: 5, drop: 5 },
    { radius: size / 2 - 7, fill: face, inset: [7, 7, 7, 7] },
  ],
});

/**
 * Shared by the headers, the monster stages and the medal and stud discs, so a change here
 * recolours all of them.
 */
const BRASS = ['#ffd98a', '#b9772e'];

/** The leather of single-target, area and control skills: the cover, and the header from light to dark. */
const LEATHERS = [
  ['#4a7cf0', '#5f8cf5', '#27307e'],
  ['#e04a58', '#ef6a5e', '#6e1f4a'],
  ['#35ad72', '#3fb894', '#174a5c'],
] as const;

function header(light: string, dark: string): Picture {
  const { w, h } = HEADER;
  const sparkle = ([x, y, r]: number[]) =>
    `M${x} ${y - r}Q${x} ${y} ${x + r} ${y}Q${x} ${y} ${x} ${y + r}Q${x} ${y} ${x - r} ${y}Q${x} ${y} ${x} ${y - r}Z`;
  // Centre x, centre y and reach, in pixels of the header. The curves of sparkle use the centre as
  // control point, which pulls the sides in to a four-pointed star: [330, 34, 10] has its top at
  // (330, 24) and its right tip at (340, 34).
  const sparkles = [
    [330, 34, 10],
    [610, 44, 14],
    [700, 96, 8],
    [560, 110, 7],
    [40, 250, 10],
    [846, 130, 11],
  ];
  return {
    width: w,
    height: h,
    bleed: 10,
    layers: [
      { radius: 28, fill: BRASS, outline: 5, drop: 6 },
      { radius: 22, fill: [light, dark], inset: [7, 7, 7, 7], outline: 3, shine: 0.3 },
      { path: sparkles.map(sparkle).join(''), fill: ['#ffffff'], alpha: 0.4 },
    ],
  };
}

/**
 * The lists are gradients; hills, trees and moon are single colours that landscape wraps in a
 * list. The moon's colour also tints its glow.
 */
interface Habitat {
  sky: Colors;
  hills: string;
  trees: string;
  ground: Colors;
  moon: string;
}

/** Basic monsters and bosses live in the meadow, elites at dusk, and the rest among embers. */
const HABITATS: readonly Habitat[] = [
  {
    sky: ['#6fb4f0', '#d4f0e8'],
    hills: '#8fcab4',
    trees: '#4a9a7a',
    ground: ['#7cc45e', '#3f8a4a'],
    moon: '#fffbd8',
  },
  {
    sky: ['#3a2a86', '#c878d8'],
    hills: '#7a52b4',
    trees: '#43307e',
    ground: ['#6a4aa8', '#3a2a6a'],
    moon: '#ffe6fa',
  },
  {
    sky: ['#6e1f3a', '#ffa04a'],
    hills: '#b84a3e',
    trees: '#6e2436',
    ground: ['#7a3a3a', '#452030'],
    moon: '#ffe277',
  },
];

/** Where the trees stand, as a share of the width, and how tall, as a share of the height. */
const PINES = [
  [0.11, 0.22],
  [0.22, 0.15],
  [0.78, 0.14],
  [0.9, 0.2],
];

/** The dark line around a landscape. */
const FRAME = 4;

/** A landscape in a window of the picture; `below` is the room under the window. */
function landscape(
  { sky, hills, trees, ground, moon }: Habitat,
  w: number,
  h: number,
  edge: number,
  below: number,
): Layer[] {
  // Hills and ground start inside the window's dark line so that they don't paint over it. A
  // monster card, 320 by 420 with edge 16 and below 86, gets left 20, right 300 and bottom 330.
  const [left, right, bottom] = [edge + FRAME, w - edge - FRAME, h - below - FRAME];
  // The horizon lies 70% of the way down the window, on the card at 16 + 314 * 0.7 = 235.8.
  const horizon = edge + (bottom - edge) * 0.7;
  // A share for x is of the window's inner width, but one for y is of the whole picture's height,
  // counted upwards from the horizon, so a negative share lies below it. On the card x(0.5) is 160
  // and y(0.1) is 235.8 - 42 = 193.8.
  const [x, y] = [(share: number) => left + (right - left) * share, (share: number) => horizon - h * share];
  // Sets the size of the moon and, scaled down, of the clouds: 25.2 on the card and 33.6 on the
  // stage.
  const r = h * 0.06;
  // The blades are drawn in fixed pixels, 14 wide at the foot, so a tuft is as big on the card as
  // on the stage and just its place scales.
  const tuft = (at: number, down: number) => `M${x(at)} ${y(-down)}l-5 -14l8 8l4 -16l4 16l8 -8l-5 14Z`;
  const pine = ([at, size]: number[]) =>
    [0, 1, 2].map((tier) => {
      // Each tier loses 22% of the lowest one's width: a pine of size 0.22 on the card has half
      // widths of 27.7, 21.6 and 15.5.
      const half = size * (1 - tier * 0.22) * h * 0.3;
      // Tiers start 0.28 of the size apart but are 0.52 of it tall, so they overlap into one tree.
      // The 0.01 sinks the foot a little below the horizon, where the ground, painted later,
      // covers it.
      return `M${x(at) - half} ${y(tier * size * 0.28 - 0.01)}h${2 * half}l${-half} ${-size * h * 0.52}Z`;
    });
  // Three arcs over a flat base that starts at the given point and is 4.3 times `size` wide, about
  // 65 for the left cloud on the card.
  const cloud = (at: number, up: number, size: number) =>
    `M${x(at)} ${y(up)}a${size} ${size} 0 0 1 ${size} ${-size}a${size * 1.2} ${size * 1.2} 0 0 1 ${size * 2.3} 0a${size} ${size} 0 0 1 ${size} ${size}Z`;
  // The order runs from far to near, so hills hide the foot of the sky and the ground hides the
  // foot of hills and pines. The moon's arc ends 0.1 beside its start because an SVG arc whose
  // ends coincide draws nothing. The ground's corners of 14 are the window's radius of 18 less
  // FRAME, which lets them follow the rounded window.
  return [
    { radius: 18, fill: sky, inset: [edge, edge, edge, below], outline: FRAME },
    { path: `M${x(0.82)} ${edge + r}a${r} ${r} 0 1 0 0.1 0Z`, fill: [moon], glow: moon, glowSize: 12 },
    { path: cloud(0.06, 0.34, r * 0.6) + cloud(0.68, 0.36, r * 0.5), fill: ['#ffffff'], alpha: 0.45 },
    {
      path: `M${left} ${horizon}V${y(0.1)}Q${x(0.16)} ${y(0.24)} ${x(0.36)} ${y(0.08)}Q${x(0.5)} ${y(0.02)} ${x(0.62)} ${y(0.1)}Q${x(0.84)} ${y(0.26)} ${right} ${y(0.08)}V${horizon}Z`,
      fill: [hills],
    },
    { path: PINES.flatMap(pine).join(''), fill: [trees] },
    {
      path: `M${left} ${horizon}Q${x(0.5)} ${y(0.05)} ${right} ${horizon}V${bottom - 14}q0 14 -14 14H${left + 14}q-14 0 -14 -14Z`,
      fill: ground,
      span: [horizon - 10, bottom],
    },
    { path: tuft(0.08, 0.09) + tuft(0.88, 0.07) + tuft(0.78, 0.15), fill: [OUTLINE], alpha: 0.22 },
  ];
}

/**
 * The window stops 86 above the card's lower edge, against 16 on the other sides, which leaves a
 * strip of bare paper at the foot.
 */
function monsterCard(habitat: Habitat): Picture {
  const { w, h } = MONSTER_CARD;
  const paper = { radius: 26, fill: ['#fff6dc', '#ecd4a2'], outline: 5, shine: 0.6, lip: 9, drop: 8 };
  return { width: w, height: h, bleed: 12, layers: [paper, ...landscape(habitat, w, h, 16, 86)] };
}

function monsterStage(habitat: Habitat): Picture {
  const { w, h } = MONSTER_STAGE;
  const frame = { radius: 28, fill: BRASS, outline: 5, drop: 6 };
  return { width: w, height: h, bleed: 10, layers: [frame, ...landscape(habitat, w, h, 12, 12)] };
}

/**
 * The wooden bars come last to cover the ends of the glass: centred on 44 and 14 thick, they reach
 * in to 37, while the glass runs to 40.
 */
const hourglass: Drawing = [
  form('ice', 'M-30 -40 L30 -40 Q30 -12 7 0 Q30 12 30 40 L-30 40 Q-30 12 -7 0 Q-30 -12 -30 -40Z'),
  flat('orange', 'M-20 -22 L20 -22 L0 -2Z'),
  flat('orange', 'M-25 38 Q0 8 25 38Z'),
  [-44, 44].map((y) => form('wood', box(0, y, 78, 14, 6))),
];

/**
 * The Record type makes a missing attribute a compile error, so a new member of EAttrName needs an
 * icon here. The member's value becomes part of the picture's name.
 */
const attributeIcons: Readonly<Record<EAttrName, Drawing>> = {
  [EAttrName.Damage]: put([0, 0, 42], sword),
  [EAttrName.RangeDamageValue]: burst('orange', 50),
  [EAttrName.ContinuousDamage]: flame,
  [EAttrName.PenetrationCount]: put(
    [0, 0, 90],
    form('red', oval(0, 14, 40, 16)),
    put([0, 0, 0, 0.9], arrowUp('sky')),
  ),
  [EAttrName.DamageRangeRadius]: target('red'),
  [EAttrName.DamageCount]: [-26, 0, 26].map((x) =>
    form('rose', stroke(`M${x + 16} -40 Q${x + 8} 4 ${x - 16} 40`, 4, 30, 4)),
  ),
  [EAttrName.DamageInterval]: alarmClock,
  [EAttrName.Catapult]: bolt(),
  [EAttrName.CDTime]: hourglass,
};

/**
 * The small stars sit at 174, midway between the rings at 190 and 158. The triangle's corners are
 * all about 156 from the centre, the root of 135 * 135 + 78 * 78, so they end just inside the
 * inner ring.
 */
const sigil: Drawing = [
  flat('white', hoop(190, 7)),
  flat('white', hoop(158, 4)),
  turns(12, flat('white', star(0, -174, 11, 4, 0.4))),
  turns(2, flat('white', stroke('M0 -156 L135 78 L-135 78 L0 -156', 4))),
];

/**
 * The ribbon tails come first so that the wax hides their upper ends.
 */
const waxSeal: Drawing = [
  both(form('gold-', 'M6 20 L34 16 L44 66 L28 56 L18 70Z')),
  form('gold', puff(0, 0, 50, 50, 12, 0.12)),
  trim('night', oval(0, 0, 37)),
];

/**
 * Names the rows by counting up from `first` and wraps each drawing in a function, so nothing is
 * drawn while the table is built.
 */
const each = <T>(rows: readonly T[], path: (n: number) => string, draw: (row: T) => Picture, first: number) =>
  Object.fromEntries(rows.map((row, i) => [path(first + i), () => draw(row)]));

const TOME_FRAME = { left: -TOME.w / 2, top: -TOME.h / 2, width: TOME.w, height: TOME.h };

/**
 * The last argument of `each` is the first number: leathers become Book/card4 to card6 and
 * Skill/bg4 to bg6, habitats 1 to 3, and bars 0 and 1. Layouts ask for these names as text, as
 * bookNode does with ui/Book/card4, so moving a start or reordering rows changes which picture
 * they get.
 */
export const uiPictures: Pictures = {
  ...each(
    LEATHERS,
    (n) => `Book/card${n}`,
    ([cover]) => pictureOf(tome, { palette: { cover }, weight: 1.2, frame: TOME_FRAME }),
    4,
  ),
  ...each(
    LEATHERS,
    (n) => `Skill/bg${n}`,
    ([, light, dark]) => header(light, dark),
    4,
  ),
  ...each(HABITATS, (n) => `MonsterList/card${n}`, monsterCard, 1),
  ...each(HABITATS, (n) => `MonsterList/stage${n}`, monsterStage, 1),
  ...each(
    [
      ['#8db4ff', '#4262d6'],
      ['#b8f58f', '#3aa748'],
    ],
    (n) => `Book/bar${n}`,
    (fill) => ({ width: 232, height: 30, layers: [{ radius: 11, fill, shine: 0.5, lip: 4 }] }),
    0,
  ),
  ...Object.fromEntries(
    Object.entries(attributeIcons).map(([attr, drawing]) => [
      `Skill/${attr}`,
      () => iconOf(drawing, 72, 1.4),
    ]),
  ),
};

/**
 * Insets are left, top, right, bottom, so the height of a stripe is what they leave over. In
 * Castle/book/plank, 120 high, the light upper face runs from 4 to 24 and the front from 27 to 85.
 * The outline colour behind them ends at 90, and the soft shadow, which starts at 50, shows below
 * that.
 */
export const pictures: Pictures = {
  'Castle/tab/btn_magic': () => iconOf(book('violet')),
  'Castle/tab/btn_wallNew': () => iconOf(gatehouse),
  'Castle/tab/btn_workshop': () => iconOf(hammer),
  'Castle/tab/btn_monsterGuide': () => iconOf(hornedSkull),
  'Castle/strip': () => ({
    width: 16,
    height: 130,
    layers: [
      { radius: 0, fill: [OUTLINE] },
      { radius: 0, fill: ['#5a3a34', '#2f1c2a'], inset: [0, 6, 0, 0] },
      { radius: 0, fill: ['#c9864a'], inset: [0, 6, 0, 119] },
    ],
  }),
  'Castle/tabPlate': () =>
    plate(30, { radius: 22, fill: ['#6a5a9e', '#43386f'], outline: 5, shine: 0.35, lip: 8 }),
  'Castle/book/research': () => iconOf(flask('violet')),
  'Castle/book/scripts': () => iconOf(scroll('red', put([0, 0, 0, 0.8], plumpStar()))),
  'Castle/book/packs': () =>
    iconOf([put([-14, 0, -20], sealedScroll('blue')), put([14, 6, 14], sealedScroll('red'))]),
  'Castle/book/scroll': () => iconOf(sealedScroll('red'), 72, 1.4),
  'Castle/book/pages': () => iconOf(scroll('violet', put([0, 0, 0, 0.7], plumpStar())), 72, 1.4),
  'Castle/book/medal': () => disc(150, BRASS, ['#5a4c94', '#2f2650']),
  'Castle/book/stud': () => disc(72, BRASS, ['#453d66', '#261f40']),
  'Castle/book/seal': () => iconOf(waxSeal, 112, 1.3),
  'Castle/book/up': () => iconOf(arrowUp('green'), 80, 1.5),
  'Castle/book/next': () => iconOf(put([0, 0, 90], arrowUp('gold')), 96, 1.4),
  'Castle/book/sigil': () => pictureOf(sigil),
  /** The back wall of the bookcase, one board wide. */
  'Castle/book/board': () => ({
    width: 120,
    height: 16,
    layers: [
      { radius: 0, fill: ['#2a1726'] },
      { radius: 0, fill: ['#4a2a30'], inset: [3, 0, 3, 0] },
      { radius: 0, fill: ['#52303460'], inset: [24, 0, 70, 0] },
    ],
  }),
  'Castle/book/plank': () => ({
    width: 16,
    height: 120,
    layers: [
      { radius: 0, fill: ['#150d2800', '#150d2890', '#150d2800'], inset: [0, 50, 0, 0] },
      { radius: 0, fill: [OUTLINE], inset: [0, 0, 0, 30] },
      { radius: 0, fill: ['#b5703c', '#e0a060'], inset: [0, 4, 0, 96] },
      { radius: 0, fill: ['#a86436', '#7a4634'], inset: [0, 27, 0, 35] },
    ],
  }),
  'Castle/book/post': () => plate(10, { radius: 4, fill: ['#a86436', '#7a4634'], outline: 5, shine: 0.3 }),
  'Castle/book/dusk': () => ({
    width: 8,
    height: 64,
    layers: [{ radius: 0, fill: ['#150d28b0', '#150d2800'] }],
  }),
  'Castle/book/gain': () =>
    plate(24, { radius: 18, fill: ['#e9f8cf', '#c9e8a0'], outline: 4, outlineColor: '#6aa84a' }),
  'Castle/book/line': () =>
    plate(26, { radius: 18, fill: ['#7460c4', '#514096'], outline: 4, shine: 0.3, lip: 5 }),
  'Castle/book/cover': () =>
    plate(26, { radius: 18, fill: ['#4c4766', '#3a3552'], outline: 4, shine: 0.2, lip: 5 }),
  'Castle/book/glass': () => plate(24, { radius: 18, fill: ['#150d2878'] }),
  'Castle/monsters/crown': () => iconOf(crown, 96, 1.3),
  'Castle/monsters/ledge': () =>
    plate(30, { radius: 20, fill: ['#3d6066', '#1c3038'], outline: 5, shine: 0.35 }),
};
