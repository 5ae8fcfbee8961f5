/*
 * Draws the still pictures around the task pages: icons, the wall, the banner's frame, pack rows,
 * plates and the cards of the sign-in days. Two tables map a picture's name to a function that
 * builds it, so the drawing work waits until a picture is asked for. Tables of colours and icons
 * feed these maps, and their keys or positions end up in the names. The exported sizes are shared
 * with the layouts, which keeps a picture and its place equal.
 */
import { type Drawing, put } from '#bundles/art/shapes';
import { present } from '#bundles/icons/chests';
import { calendar, checklist, stall, trophy } from '#bundles/icons/city';
import { scroll } from '#bundles/icons/goods';
import { iconOf } from '#bundles/icons/icon';
import { diamondMound, medal, moonCard, sun } from '#bundles/icons/money';
import { plumpStar } from '#bundles/icons/signs';
import { tones } from '#bundles/kit/colors';
import { plate } from '#bundles/kit/pictures';
import { ringPath } from '#bundles/kit/ringPath';
import { times } from '#bundles/scenes/backdrop';
import type { Pictures } from '#bundles/screens/index';
import { type Colors, OUTLINE, type Picture } from '#engine/Picture';

export const FRAME = { w: 1000, h: 440 } as const;
/**
 * `wide` is two cards of 208 and a gap of 16, so a wide card lines up with two normal ones.
 */
export const DAY_CARD = { w: 208, wide: 432, h: 300 } as const;
export const PACK_ROW = { w: 880, h: 244 } as const;

/**
 * The keys give both the picture names and the `TaskIcon` type. In `quest` the star is shrunk to
 * 0.42 and set into the scroll before the whole is tilted, so the two turn together.
 */
const icons = {
  packs: stall,
  gifts: present('red'),
  sign: calendar,
  tasks: checklist(),
  recharge: diamondMound,
  cards: moonCard,
  daily: sun,
  weekly: medal('gold', 'blue'),
  levels: trophy(),
  quest: put([0, 0, -8], scroll('red', put([0, 0, 0, 0.42], plumpStar()))),
} satisfies Record<string, Drawing>;

export type TaskIcon = keyof typeof icons;

/** The wall of the hall in which the boards hang. */
const planks = (): Picture => ({
  width: 270,
  height: 540,
  layers: [
    { fill: ['#5c3a40', '#402a3c', '#281c34'], radius: 0 },
    { path: times(9, (i) => `M${i * 30 + 14} 0h1.5v540h-1.5Z`).join(''), fill: [OUTLINE], alpha: 0.45 },
  ],
});

/**
 * A ring 18 wide with a round stud in each corner. A stud is two half circles of radius 17: the
 * first starts at (1, 18), crosses to (35, 18) and comes back. The ring has to come first in the
 * layers, or it would cover the studs.
 */
function frame(): Picture {
  const { w, h } = FRAME;
  const studs = [18, w - 18].flatMap((x) =>
    [18, h - 18].map((y) => `M${x - 17} ${y}a17 17 0 1 0 34 0a17 17 0 1 0 -34 0Z`),
  );
  return {
    width: w,
    height: h,
    bleed: 14,
    layers: [
      { path: ringPath(FRAME, 0, 18, 26, 14), fill: ['#e8a860', '#b5703c', '#8a5030'], outline: 5 },
      { path: studs.join(''), fill: ['#fff6b8', '#ffc53c', '#f0a028'], outline: 4 },
    ],
  };
}

/**
 * The head lies 3 inside the card and is 62 deep; `span` repeats that depth, so change both
 * together. Without `glow` the spread adds nothing, and the card has no glow settings at all.
 */
const card = (width: number, height: number, fill: Colors, head: Colors, glow?: string): Picture => ({
  width,
  height,
  bleed: 16,
  layers: [
    { fill, radius: 22, outline: 5, drop: 6, shine: 0.6, ...(glow && { glow, glowSize: 10 }) },
    {
      path: `M3 62V22Q3 3 22 3H${width - 22}Q${width - 3} 3 ${width - 3} 22V62Z`,
      fill: head,
      span: [0, 62],
      outline: 2,
    },
  ],
});

/** By the day's state: to come, signable, signed. */
const dayLooks: readonly (readonly [fill: Colors, head: Colors, glow?: string])[] = [
  [['#fffaf0', '#efe0c0'], tones.blue],
  [['#fff6c0', '#ffcf58'], tones.red, '#ffd54a'],
  [['#f2f0e4', '#d8dcc0'], tones.green],
];

/**
 * Replaces only the first of the day looks, and only on wide cards.
 */
const bigDayLook = [['#f6dcff', '#c490f8'], tones.violet] as const;

/**
 * The position becomes the number in `Tasks/pack0` to `Tasks/pack3`, so reordering recolours the
 * packs.
 */
const packColors: readonly Colors[] = [
  ['#b4f0c0', '#58c48c'],
  ['#bcdcff', '#6c9cec'],
  ['#e4ccff', '#a47cec'],
  ['#ffeca8', '#f8b444'],
];

/**
 * Four slanted stripes start at x 470, 560, 650 and 740. Each runs from y 6 to 232 while moving 80
 * to the left, so they keep inside the row and leave its left part plain.
 */
function packRow(fill: Colors): Picture {
  const { w, h } = PACK_ROW;
  const stripes = times(4, (i) => `M${470 + i * 90} 6h44l-80 ${h - 18}h-44Z`).join('');
  return {
    width: w,
    height: h,
    bleed: 10,
    layers: [
      { fill, radius: 22, outline: 4, shine: 0.6, lip: 8, drop: 5 },
      { path: stripes, fill: ['#ffffff'], alpha: 0.16 },
    ],
  };
}

/**
 * The size of 280 hangs on the literal key `cards`; if that key were renamed, its icon would fall
 * back to 128.
 */
export const pictures: Pictures = {
  ...Object.fromEntries(
    Object.entries(icons).map(([name, icon]) => [
      `Tasks/icon_${name}`,
      () => iconOf(icon, name === 'cards' ? 280 : 128),
    ]),
  ),
  ...Object.fromEntries(packColors.map((fill, i) => [`Tasks/pack${i}`, () => packRow(fill)])),
  'Tasks/planks': planks,
  'Tasks/frame': frame,
  'Tasks/track': () => plate(30, { fill: ['#5a4890', '#3b3068'], radius: 22, outline: 4, shine: 0.3 }),
  'Tasks/offer': () =>
    plate(30, { fill: ['#f0607c', '#b83468'], radius: 22, outline: 4, shine: 0.5, lip: 7 }),
  'Tasks/strip': () =>
    plate(28, { fill: ['#7c62e0', '#4a3aa0'], radius: 26, outline: 5, shine: 0.5, lip: 6, drop: 5 }),
};

/**
 * Each state yields a normal and a wide card, and its index ends the name, so the order of
 * `dayLooks` matters. State 0 is falsy: `wide0` gets the violet look, while `wide1` and `wide2`
 * share the colours of their normal cards.
 */
export const uiPictures: Pictures = Object.fromEntries(
  dayLooks.flatMap((look, state) => [
    [`FourteenSign/normal${state}`, () => card(DAY_CARD.w, DAY_CARD.h, ...look)],
    [
      `FourteenSign/wide${state}`,
      () =>
        state ? card(DAY_CARD.wide, DAY_CARD.h, ...look) : card(DAY_CARD.wide, DAY_CARD.h, ...bigDayLook),
    ],
  ]),
);
