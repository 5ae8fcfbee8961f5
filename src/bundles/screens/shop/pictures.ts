/*
 * Maps picture paths to functions that draw the shop's art: scenery, signs, the merchant's parts,
 * ware cards and icons. Single pictures are listed by hand, while families that differ only in
 * colour or drawing come from a list through `numbered`, which makes the order of those lists part
 * of the paths. Scenery and the cat's drawings come from the neighbouring files, and cards are
 * stacked from plain layers here.
 */
import { both, box, type Drawing, form, pictureOf, put } from '#bundles/art/pen';
import { chest, openChest, present } from '#bundles/icons/chests';
import { trophy } from '#bundles/icons/city';
import { diamond } from '#bundles/icons/gems';
import { sealedScroll } from '#bundles/icons/goods';
import { iconOf } from '#bundles/icons/icon';
import {
  coinMound,
  coinPiles,
  coins,
  diamondMound,
  diamondPiles,
  moonCard,
  ticket,
} from '#bundles/icons/money';
import { glint } from '#bundles/icons/signs';
import { qualityColors, shade } from '#bundles/kit/colors';
import { plate } from '#bundles/kit/pictures';
import type { Pictures } from '#bundles/screens/index';
import { awning, backRoom, canopy, counter, hall, lantern } from '#bundles/screens/shop/bazaar';
import { body, head, MERCHANT, restingArm, wavingArm } from '#bundles/screens/shop/merchant';
import type { Layer, Picture } from '#engine/Picture';

/** The colour and the emblem of each section, by its number less one. */
const sections: readonly (readonly [color: string, emblem: Drawing])[] = [
  ['#e8484f', chest('wood', 'gold')],
  ['#23b3a4', present('rose')],
  ['#9655ee', sealedScroll('red')],
  ['#4cb84c', ticket('green')],
  ['#ff9a2e', coins],
  ['#3f8cf5', diamond()],
  ['#e8484f', trophy('gold')],
  ['#e05ab8', moonCard],
];

/**
 * The position in this list gives the number in the path, and the first three colours also serve
 * the gold-rimmed `cb` cards. Reordering it changes both sets.
 */
const cardColors = ['#3f8cf5', '#9a5cf0', '#ff9430', '#48b858', '#f0505f', '#23b3b8'];

/** The height of a card's parchment foot, which holds the limit and the button. */
const FOOT = 150;
export const CARD = { w: 316, h: 440 } as const;

/** The areas of the merchant's drawings. Each is centred on the point that it turns about. */
export const MERCHANT_SCALE = 2;
/**
 * Each key becomes the end of a picture path, such as `Shop/merchant_head`, so renaming a key
 * renames the picture.
 */
export const merchantParts = {
  body: { drawing: body, w: 230, h: 180 },
  head: { drawing: head, w: 160, h: 170 },
  resting: { drawing: restingArm, w: 170, h: 150 },
  waving: { drawing: wavingArm, w: 160, h: 190 },
} as const;

function rays(x: number, y: number, reach: number): string {
  // One unit of `turn` is 30 degrees, a twelfth of the circle.
  const point = (turn: number) =>
    `${(x + Math.cos((turn * Math.PI) / 6) * reach).toFixed(1)} ${(y + Math.sin((turn * Math.PI) / 6) * reach).toFixed(1)}`;
  // Each wedge covers half a unit, so twelve rays of 15 degrees alternate with equal gaps. For
  // `rays(158, 178, 142)` the first runs from the centre to (300.0, 178.0) and (295.2, 214.8).
  return Array.from({ length: 12 }, (_, i) => `M${x} ${y}L${point(i)}L${point(i + 0.5)}Z`).join('');
}

/** A ware's card: a lit window between a dark band for the name and a parchment foot. */
function card(color: string, rim = shade(color, 0.3)): Picture {
  const { w, h } = CARD;
  // Insets are left, top, right, bottom, and later layers cover earlier ones. On a card 440 high
  // the window ends at 310 and the foot starts at 290, so the foot hides the window's lower
  // corners and the tips of the rays, which reach 320. The name band runs from 10 to 68 and covers
  // the upper tips.
  const layers: Layer[] = [
    { fill: [rim, shade(color, -0.2)], radius: 26, outline: 5, shine: 0.5, drop: 7 },
    {
      fill: [shade(color, 0.45), color, shade(color, -0.2)],
      radial: true,
      radius: 18,
      inset: [10, 10, 10, FOOT - 20],
    },
    { path: rays(w / 2, 178, 142), fill: ['#ffffffb0', '#ffffff40', '#ffffff00'], radial: true },
    { fill: [shade(color, -0.55), shade(color, -0.42)], radius: 18, inset: [10, 10, 10, h - 68] },
    { fill: ['#fff8e6', '#efd9ac'], radius: 18, inset: [10, h - FOOT, 10, 10], outline: 3, lip: 5 },
  ];
  return { width: w, height: h, bleed: 12, layers };
}

function specialCard(color: string): Picture {
  const plain = card(color, '#fff6b0');
  const halo: Layer = { fill: ['#fff07a'], radius: 26, glow: '#ffc82e', glowSize: 12 };
  // A star with four points: every curve bends towards the centre, which pulls the sides in. For
  // [46, 108, 26] the tips are at (46, 82), (72, 108), (46, 134) and (20, 108).
  const sparkle = ([x, y, r]: number[]): Layer => ({
    path: `M${x} ${y - r}Q${x} ${y} ${x + r} ${y}Q${x} ${y} ${x} ${y + r}Q${x} ${y} ${x - r} ${y}Q${x} ${y} ${x} ${y - r}Z`,
    fill: ['#ffffff', '#fff07a'],
  });
  const sparkles = [
    [46, 108, 26],
    [272, 116, 20],
    [52, 244, 16],
  ].map(sparkle);
  // The halo goes under the card and the sparkles over it. The bleed grows from 12 to 20 to give
  // the glow room outside the card.
  return { ...plain, bleed: 20, layers: [halo, ...plain.layers, ...sparkles] };
}

export const GIFT_WINDOW = { w: 576, h: 222 } as const;

/** The part of a gift's row that shows its name and its contents, beside a present. */
function giftWindow(): Picture {
  const { w, h } = GIFT_WINDOW;
  // The frame is divided by 1.35 because the present is drawn at that scale below, which brings
  // its layers back to the window's full size. The left edge of -62 puts the present's origin at
  // 62 * 1.35 = 84, the centre of the rays. Change the scale in all of these places together.
  const frame = { left: -62, top: -96, width: w / 1.35, height: h / 1.35 };
  const layers: Layer[] = [
    { fill: ['#b884ff', '#7444cb'], radius: 18, outline: 4, shine: 0.4 },
    { path: rays(84, 136, 82), fill: ['#ffffffd0', '#ffffff60', '#ffffff00'], radial: true },
    { fill: ['#3c2470', '#4e2f90'], radius: 14, inset: [6, 6, 6, h - 54] },
    ...pictureOf(put([0, 10, -8, 0.82], present('rose')), { palette: MERCHANT, frame, scale: 1.35 }).layers,
  ];
  return { width: w, height: h, bleed: 6, layers };
}

/**
 * The brackets come first and start at 6, above the plank's lower edge at 10, so the plank covers
 * their tops.
 */
const board: Drawing = [
  both(form('leather', 'M86 6 L110 6 L106 30 L90 30Z')),
  form('wood', box(0, 0, 324, 20, 7)),
];

/**
 * Numbers count from 1, so `Shop/awning_#` starts with `Shop/awning_1`. `draw` gets the item
 * alone, never the index; passing `card` straight to `map` would hand it the index as its `rim`.
 */
const numbered = <T>(path: string, list: readonly T[], draw: (each: T) => Picture): Pictures =>
  Object.fromEntries(list.map((each, i) => [path.replace('#', String(i + 1)), () => draw(each)]));

const PILE = 220;
/**
 * Small piles take the first numbers and the three chests follow, so another small pile would
 * shift the number of every chest.
 */
const piles = (small: readonly Drawing[], mound: Drawing): Drawing[] => [
  ...small,
  openChest('wood', 'steel', mound),
  openChest('blue', 'gold', mound),
  openChest('red', 'gold', mound),
];
const sparkling = (pile: Drawing): Picture =>
  iconOf([pile, glint(-52, -34, 9), glint(54, -18, 7)], PILE, 0.85);

/**
 * Later entries replace earlier ones with the same path, so a generated path must not repeat one
 * written by hand.
 */
export const uiPictures: Pictures = {
  'Shop/hall': () => hall,
  'Shop/canopy': () => canopy,
  'Shop/backRoom': () => backRoom,
  'Shop/counter': () => counter,
  'Shop/lantern': () =>
    pictureOf(lantern, { palette: MERCHANT, frame: { left: -50, top: 0, width: 100, height: 160 } }),
  'Shop/shelf': () => pictureOf(board, { frame: { left: -176, top: -16, width: 352, height: 56 } }),
  'Shop/sign': () =>
    plate(
      36,
      { fill: ['#ffe277', '#e08a26'], radius: 28, outline: 5, shine: 0.6, drop: 8 },
      { fill: ['#5e3428', '#7e4830'], radius: 21, inset: [8, 8, 8, 8], outline: 3 },
    ),
  'Shop/speech': () => plate(30, { fill: ['#fffdf4', '#ffefc8'], radius: 28, outline: 5, drop: 6 }),
  'Shop/tabs': () =>
    plate(
      4,
      { fill: ['#e8a860'], radius: 0, outline: 5 },
      { fill: ['#3a1c30', '#2a1428'], radius: 0, inset: [0, 7, 0, 0] },
    ),
  'Shop/board': () =>
    plate(
      40,
      { fill: ['#f0b068', '#a8643a'], radius: 30, outline: 5, shine: 0.5, drop: 8 },
      { fill: ['#1f6a58', '#17484a'], radius: 22, inset: [12, 12, 12, 12], outline: 4 },
    ),
  'Shop/freeRow': () =>
    plate(30, {
      fill: ['#e6ffe0', '#b8e8b0'],
      radius: 20,
      outline: 4,
      outlineColor: '#4c9a50',
      shine: 0.8,
      drop: 4,
    }),
  'Shop/giftWindow': giftWindow,
  'Shop/coinHoard': () => sparkling(openChest('red', 'gold', coinMound)),
  ...Object.fromEntries(
    Object.entries(merchantParts).map(([name, { drawing, w, h }]) => {
      // The frame is centred on the drawing's origin, which keeps the turning point in the middle
      // of the picture. The head, 160 by 170, gets left -80 and top -85, and comes out at 320 by
      // 340 at a scale of 2.
      const frame = { left: -w / 2, top: -h / 2, width: w, height: h };
      return [
        `Shop/merchant_${name}`,
        () => pictureOf(drawing, { palette: MERCHANT, frame, scale: MERCHANT_SCALE, weight: 0.85 }),
      ];
    }),
  ),
  ...numbered('Shop/awning_#', sections, ([color]) => awning(color)),
  ...numbered('Shop/emblem_#', sections, ([, emblem]) => iconOf(emblem, 96, 1.3)),
  ...numbered('Activity/shangcheng/ziyuan/CardBg_#', cardColors, card),
  ...numbered('Activity/shangcheng/ziyuan/cb#', cardColors.slice(0, 3), (color) => card(color, '#ffe277')),
  ...numbered('Activity/shangcheng/ziyuan/Gold_#', piles(coinPiles, coinMound), sparkling),
  ...numbered('Activity/shangcheng/chongzhi/钻石#', piles(diamondPiles, diamondMound), sparkling),
  // The cells show the chests half as large again, so these have a wide margin.
  ...numbered('Activity/shangcheng/ziyuan/box#', [chest('blue', 'steel'), chest('wood', 'iron')], (drawing) =>
    pictureOf(drawing, {
      palette: MERCHANT,
      frame: { left: -110, top: -110, width: 220, height: 220 },
      scale: 1.5,
    }),
  ),
  ...numbered('exchangeShop/#', qualityColors, (color) => card(shade(color, -0.08))),
  ...numbered('exchangeShop/#s', qualityColors, (color) => specialCard(shade(color, -0.08))),
};
