/*
 * Draws the tier emblems, deck cards and table of the Morv screens. Small drawings such as `crown`
 * and `wing` are combined into emblems, while `plate`, `card` and `over` build framed pictures
 * from layers. The two exported maps hold functions, so nothing is drawn until a picture is asked
 * for. screens/index.ts finds both maps by their export names, and a renamed one would be dropped
 * without an error.
 */
import { both, type Drawing, flat, form, put, trim } from '#bundles/art/pen';
import { crossedSwords, shield } from '#bundles/icons/arms';
import { iconOf } from '#bundles/icons/icon';
import { arrowUp, plumpStar } from '#bundles/icons/signs';
import { ringPath } from '#bundles/kit/ringPath';
import type { Pictures } from '#bundles/screens/index';
import type { Colors, Picture } from '#engine/Picture';

/**
 * The insets in `card` are written for this height: the title band spans 12 to 116 and the
 * parchment 124 to 306. More than 8 points of extra height would make them overlap, because the
 * band's end is measured from the bottom.
 */
export const DECK_CARD = { w: 308, h: 324 };

const crown: Drawing = [
  form('gold', 'M-34 18 L-42 -24 L-18 -6 L0 -34 L18 -6 L42 -24 L34 18Z'),
  trim('red', 'M0 -8 L8 3 L0 13 L-8 3Z'),
];

/**
 * Counts down so that the lowest, smallest feather is drawn first and the full-sized top one lies
 * over the others. For `i` = 2 the feather is at y 22, turned by 36 and scaled to 0.68.
 */
const wing = (metal: string): Drawing =>
  [2, 1, 0].map((i) =>
    put([30, i * 14 - 6, i * 24 - 12, 1 - i * 0.16], form(metal, 'M0 -12 Q30 -14 56 -36 Q52 10 0 14Z')),
  );

const jewel: Drawing = [
  form('ice', 'M-18 -20 L18 -20 L30 -4 L0 30 L-30 -4Z'),
  flat('white', 'M-14 -4 L0 -18 L14 -4Z'),
  flat('sky', 'M-14 -4 L14 -4 L0 26Z'),
];

/** Silver, gold and diamond. */
const TIERS: readonly Drawing[] = [
  shield('blue', put([0, 0, 0, 0.44], plumpStar('steel')), 'steel'),
  [both(wing('gold')), shield('red', put([0, 0, 0, 0.44], plumpStar('yellow')))],
  [both(wing('ice')), put([0, -56, 0, 0.7], crown), shield('violet', put([0, 0, 0, 0.8], jewel), 'sky')],
];

const plate = (fill: Colors, radius: number, width: number, height: number): Picture => ({
  width,
  height,
  bleed: 12,
  layers: [{ fill, radius, outline: 5, shine: 0.5, lip: 7, drop: 6 }],
});

/** A rim around a dark title band and a parchment for the text. */
const card = (rim: Colors): Picture => ({
  width: DECK_CARD.w,
  height: DECK_CARD.h,
  bleed: 14,
  layers: [
    { fill: rim, radius: 28, outline: 5, shine: 0.7, lip: 8, drop: 8 },
    { fill: ['#554a88', '#2b2450'], radius: 18, inset: [12, 12, 12, 208], outline: 3 },
    { fill: ['#fffaea', '#fdf1d2', '#eed6a4'], radius: 18, inset: [12, 124, 12, 18], outline: 3 },
  ],
});

/**
 * Has the size of a deck card, so the "taken" ring and the veil fit when laid over one.
 */
const over = (...layers: Picture['layers']): Picture => ({
  width: DECK_CARD.w,
  height: DECK_CARD.h,
  bleed: 16,
  layers,
});

/**
 * Tier pictures are numbered from 1 while `TIERS` starts at 0, so the silver emblem is
 * `Morv/tier1`. Reordering `TIERS` changes what each number shows.
 */
export const pictures: Pictures = {
  'Morv/entry': () =>
    iconOf([
      put([0, 8, 0, 1.16], crossedSwords),
      put([0, 16, 0, 0.7], shield('red')),
      put([0, -26, 0, 0.8], crown),
    ]),
  ...Object.fromEntries(TIERS.map((emblem, i) => [`Morv/tier${i + 1}`, () => iconOf(emblem, 192)])),
  'Morv/better': () => iconOf(arrowUp('green'), 64, 1.6),
  'Morv/worse': () => iconOf(put([0, 0, 180], arrowUp('red')), 64, 1.6),
  'Morv/ownTier': () => plate(['#ff8078', '#e03c50', '#a82450'], 28, 316, 132),
  'Morv/otherTier': () => plate(['#5c4070', '#402c58'], 28, 316, 132),
  'Morv/table': () => ({
    width: 1040,
    height: 1800,
    bleed: 20,
    layers: [
      { fill: ['#ffe277', '#e8962c', '#b8622a'], radius: 44, outline: 6, shine: 0.6, lip: 10, drop: 12 },
      { fill: ['#8c2848', '#64204c', '#40183c'], radius: 32, inset: [14, 14, 14, 22], outline: 4 },
    ],
  }),
  'Morv/taken': () =>
    over(
      { fill: ['#8cff6a00', '#8cff6a10', '#8cff6a38'], radius: 28 },
      { path: ringPath(DECK_CARD, -3, 12, 30, 18), fill: ['#c8ff9c', '#58dc48'], outline: 4 },
    ),
  'Morv/veil': () => over({ fill: ['#140e2a'], radius: 28, alpha: 0.6 }),
};

export const uiPictures: Pictures = {
  'MorvSelect/bg0': () => card(['#eef3ff', '#a9b6dc', '#717cab']),
  'MorvSelect/bg1': () => card(['#fff6b8', '#ffc53c', '#e8841e']),
};
