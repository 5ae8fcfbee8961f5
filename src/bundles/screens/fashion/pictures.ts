/*
 * Maps picture names to functions that describe how the outfit screens' panels, cards and icons
 * are drawn. Layout code asks for them with `ui/` in front, as in `ui/Dress/plaque`, so renaming a
 * key breaks those references. The values are functions, so a description is built when its
 * picture is asked for and not when the module loads.
 */
import { box, type Drawing, flat, form, oval, put, stroke } from '#bundles/art/pen';
import { iconOf, withIcon } from '#bundles/icons/icon';
import { arrowUp } from '#bundles/icons/signs';
import { qualityColors, shade, tones } from '#bundles/kit/colors';
import { plate } from '#bundles/kit/pictures';
import type { Pictures } from '#bundles/screens/index';
import type { Picture } from '#engine/Picture';

/**
 * The shoulders reach 70 to either side plus half of their 14 wide stroke, 154 in all. The last
 * box has opacity 0 and paints nothing; it only gives the drawing an extent of 160.
 */
const hanger: Drawing = [
  form('gold', stroke('M0 4 L0 -10 C20 -16 16 -42 0 -42 Q-12 -42 -14 -30', 7)),
  form('wood', stroke('M-70 26 Q0 -16 70 26', 14)),
  form('gold', oval(0, 4, 9)),
  flat('white', box(0, 0, 160, 10), 0),
];

/** A card in the colour of an outfit's quality. */
const card = (color: string): Picture => ({
  width: 230,
  height: 310,
  bleed: 12,
  layers: [
    { radius: 28, fill: [shade(color, 0.4), shade(color, -0.3)], outline: 5, shine: 0.5, drop: 8 },
    {
      radius: 20,
      fill: [shade(color, 0.1), shade(color, -0.3), shade(color, -0.62)],
      radial: true,
      inset: [9, 9, 9, 9],
    },
    { radius: 16, fill: ['#1b1730c0'], inset: [9, 218, 9, 9] },
  ],
});

/**
 * The index in `qualityColors` gives the card's number, from 1: the first colour becomes
 * `Dress/card1`. Reordering that list recolours the cards without an error. In `Dress/socket` the
 * radii are half the layer sizes, 64 of 128 and 53 of 128 - 2 * 11 = 106, which makes both layers
 * circles; a new size needs new radii.
 */
export const uiPictures: Pictures = {
  ...Object.fromEntries(qualityColors.map((color, i) => [`Dress/card${i + 1}`, () => card(color)])),
  'Dress/hanger': () => iconOf(hanger, 128),
  'Dress/back': () =>
    withIcon(
      {
        width: 150,
        height: 110,
        bleed: 12,
        layers: [{ fill: tones.red, radius: 24, outline: 5, shine: 0.5, lip: 9, drop: 8 }],
      },
      put([0, 0, -90], arrowUp('white')),
      66,
      1.4,
    ),
  'Dress/wardrobe': () =>
    plate(
      44,
      { radius: 0, fill: ['#b5703c', '#6a3a2e'], outline: 6, shine: 0.45 },
      { radius: 22, fill: ['#1c1230', '#37234e'], outline: 4, inset: [18, 18, 18, 12] },
    ),
  'Dress/rail': () => ({
    width: 1044,
    height: 14,
    bleed: 6,
    layers: [{ radius: 4, fill: tones.gold, outline: 4 }],
  }),
  /** A gold-rimmed plaque for texts. */
  'Dress/plaque': () =>
    plate(
      36,
      { radius: 26, fill: ['#ffe277', '#c9852e'], outline: 5, drop: 6 },
      { radius: 18, fill: ['#453d76', '#29214c'], inset: [9, 9, 9, 9] },
    ),
  'Dress/cardShade': () => plate(30, { radius: 26, fill: ['#120c2888'] }),
  'Dress/socket': () => ({
    width: 128,
    height: 128,
    bleed: 12,
    layers: [
      { radius: 64, fill: tones.gold, outline: 5, shine: 0.5, drop: 6 },
      { radius: 53, fill: ['#7a4ab8', '#3a2266'], outline: 3, inset: [11, 11, 11, 11] },
    ],
  }),
  'Dress/rowNow': () =>
    plate(30, { radius: 20, fill: ['#fff6b8', '#ffd76a'], outline: 5, outlineColor: '#d98a1e', drop: 4 }),
};
