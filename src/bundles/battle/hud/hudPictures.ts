/*
 * Draws the pictures of the battle's controls and bars in code. Small helpers give the shared
 * shapes, the drawings above the table give the symbols, and the table joins them under short
 * names. Its entries are functions, so a picture is made only when its entry is called. The last
 * statement puts the folder in front of each name; hudArt asks for the same path, so renaming an
 * entry here means renaming it at its users too.
 */
import { both, box, type Drawing, flat, form, line, oval, put, star, stroke, trim } from '#bundles/art/pen';
import type { Pictures } from '#bundles/battle/index';
import { hornedSkull } from '#bundles/icons/arms';
import { chest, openChest } from '#bundles/icons/chests';
import { burst } from '#bundles/icons/elements';
import { book } from '#bundles/icons/goods';
import { iconOf, withIcon } from '#bundles/icons/icon';
import { coins } from '#bundles/icons/money';
import { tones } from '#bundles/kit/colors';
import type { BoxLayer, Colors, Picture } from '#engine/Picture';

/**
 * Kept as six hex digits because scrim, glass and tray append two more for the alpha.
 */
const NIGHT = '#1b1730';
const AMBER = ['#ffe06a', '#f7a028'];

/**
 * For pictures with an outline, which get a bleed of 10 around their nominal size. Those without
 * an outline state their size directly.
 */
const plate = (width: number, height: number, ...layers: Picture['layers']): Picture => ({
  width,
  height,
  bleed: 10,
  layers,
});

const key = (width: number, fill: Colors) =>
  plate(width, 96, { fill, radius: 24, outline: 5, shine: 0.55, lip: 9, drop: 7 });

const inset = (by: number): BoxLayer['inset'] => [by, by, by, by];

/** The filling of a bar, which is cropped to its value. */
const filling = (width: number, height: number, fill: Colors, shine = 0.5): Picture => ({
  width,
  height,
  layers: [{ fill, radius: height / 2, shine, lip: shine ? height / 7 : 0 }],
});

/**
 * Tracks are 8 wider and higher than their fillings, as croppedBar takes 8 off the bar's size: 690
 * by 42 here goes with 682 by 34 there. Change one and the other has to follow.
 */
const track = (width: number, height: number) =>
  plate(width, height, { fill: ['#2c2448', '#3d3360'], radius: height / 2, outline: 5 });

const slot = (fill: Colors) => plate(98, 98, { fill, radius: 23, outline: 4 });

/**
 * Only the right bar is given, at x 20; both adds its mirror image at -20.
 */
const pauseBars: Drawing = both(form('white', box(20, 0, 22, 66, 7)));

const clock: Drawing = [trim('bone', oval(0, 0, 46)), flat('ink', stroke('M0 -26 L0 2 L20 13', 11))];

/**
 * Boxes are placed by their centres and y grows downwards, so the three centres differ to give one
 * common base: 22 + 22, 12 + 32 and 0 + 44 all end at 44.
 */
const chart: Drawing = [
  form('sky', box(-32, 22, 28, 44, 6)),
  form('red', box(32, 12, 28, 64, 6)),
  form('gold', box(0, 0, 28, 88, 6)),
];

const levelBadge: Drawing = [form('gold', star(0, 0, 54, 8, 0.86)), trim('#3a3070', oval(0, 0, 36))];

const hitNumber: Drawing = [burst('orange', 54), line('M-9 -12 L3 -21 L3 20', 9)];

const art: Pictures = {
  pause: () => withIcon(key(96, tones.blue), pauseBars, 46),
  speed: () => key(124, tones.blue),
  speedRaised: () => key(124, tones.gold),
  // Each alpha is appended to the colour. Three equal stops hold the upper part at an even shade
  // before it fades to nothing at the lower edge.
  scrim: () => ({
    width: 16,
    height: 280,
    layers: [{ fill: ['90', '90', '90', '88', '70', '00'].map((alpha) => NIGHT + alpha), radius: 0 }],
  }),
  glass: () => ({
    width: 96,
    height: 56,
    slice: [28, 26, 28, 26],
    layers: [{ fill: [`${NIGHT}c0`], radius: 28 }],
  }),
  // The slices of 30 are larger than the radius of 26, so the round corners stay out of the part
  // that stretches.
  tray: () => ({
    width: 96,
    height: 96,
    slice: [30, 30, 30, 30],
    layers: [{ fill: [`${NIGHT}a0`], radius: 26 }],
  }),
  clock: () => iconOf(clock, 38, 1.6),
  // Eight points stand 45 degrees apart; turning by half of that puts a flat side at the top
  // instead of a point.
  level: () => iconOf(put([0, 0, 22.5], levelBadge), 112),
  expTrack: () => track(690, 42),
  exp: () => filling(682, 34, ['#7cf0ff', '#2f8cf0']),
  expFull: () => filling(682, 34, ['#ffd95a', '#e8962a']),
  bossTrack: () => track(420, 32),
  bossHealth: () => filling(412, 24, ['#ff8a80', '#e03048']),
  // A shine of 0 also removes the lip, which leaves a flat pale strip.
  bossTrail: () => filling(412, 24, ['#fff3d9'], 0),
  giantTrack: () => track(860, 54),
  giantHealth: () => filling(852, 46, ['#ff8a80', '#e03048', '#b01f58']),
  // The inner disc is inset by 6 and its radius is smaller by the same 6, so an even amber ring
  // remains around the face.
  bossFace: () =>
    plate(
      84,
      84,
      { fill: AMBER, radius: 42, outline: 4 },
      { fill: ['#8e2f56', '#4a1838'], radius: 36, inset: inset(6) },
    ),
  book: () => iconOf(book('violet'), 76, 1.4),
  chart: () => iconOf(chart, 64, 1.5),
  numbers: () => iconOf(hitNumber, 72, 1.4),
  off: () => iconOf(form('red', stroke('M-40 40 L40 -40', 17)), 68, 1.4),
  chest: () => iconOf(chest('wood', 'gold'), 88, 1.3),
  // The coins are shrunk to 0.6 and raised by 18 to lie in the open lid.
  chestOpen: () => iconOf(openChest('wood', 'gold', put([0, -18, 0, 0.6], coins)), 100, 1.3),
  skull: () => iconOf(hornedSkull, 64, 1.5),
  socket: () => plate(90, 90, { fill: ['#0d082070'], radius: 20, outline: 3, outlineColor: '#8a80b860' }),
  slot: () => slot(['#c4bedf', '#8f88b4']),
  slotReady: () => slot(['#fff08a', '#ffb62e']),
  cooling: () => ({ width: 86, height: 86, layers: [{ fill: ['#120c2888'], radius: 18 }] }),
  count: () => plate(38, 34, { fill: ['#4a3f86', '#2b2450'], radius: 14, outline: 3 }),
};

export const pictures: Pictures = Object.fromEntries(
  Object.entries(art).map(([name, picture]) => [`Battle/hud/${name}`, picture]),
);
