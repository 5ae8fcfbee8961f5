import { palettes } from '#bundles/kit/palettes';
import { cityDay } from '#bundles/MorvBundle/cityScene';
import { drawings } from '#bundles/MorvBundle/drawings';
import { battlefield, nightWatch, rampart } from '#bundles/MorvBundle/scenery';
import { addDrawings, type Picture } from '#engine/Picture';

addDrawings(drawings);

const meadow = {
  earth: ['#3f6f4f', '#4d8455', '#68a05c'],
  path: ['#9b8a5e', '#c9b177'],
  things: ['pine-tree', 'fruit-tree', 'high-grass', 'stone-pile'],
  tint: ['#8ccb68', '#47874e'],
};
const forest = {
  earth: ['#31584a', '#3c6b50', '#4f8258'],
  path: ['#7d7458', '#a8996c'],
  things: ['pine-tree', 'birch-trees', 'super-mushroom', 'dead-wood'],
  tint: ['#6ba562', '#2f6247'],
};
const desert = {
  earth: ['#b98d50', '#d3a762', '#e6c07c'],
  path: ['#d8b477', '#f2d79b'],
  things: ['cactus', 'stone-pile', 'ribcage', 'palm-tree'],
  tint: ['#c9b05e', '#8b7238'],
};
const snow = {
  earth: ['#9db7d8', '#bdd1ea', '#dfeaf8'],
  path: ['#cfdcee', '#f4f8ff'],
  things: ['pine-tree', 'snowman', 'pine-tree', 'stone-pile'],
  tint: ['#dbeaff', '#7fa0cc'],
};
const fire = {
  earth: ['#3c2234', '#54303f', '#6e4148'],
  path: ['#7a4a42', '#a8674b'],
  things: ['volcano', 'burning-tree', 'stone-pile', 'skull-crack'],
  tint: ['#d0694a', '#6e2b38'],
};
const night = {
  earth: ['#2f2a57', '#413c70', '#55518a'],
  path: ['#5b5590', '#857dbb'],
  things: ['evil-tree', 'tombstone', 'dead-wood', 'stone-pile'],
  tint: ['#7a70b8', '#3b3468'],
};

const grounds = [meadow, forest, desert, snow, fire, night];

/** As large as what can be tapped, which is more than the drawing. */
const tab = (icon: string): Picture => ({
  width: 216,
  height: 230,
  layers: [{ icon, size: 112, fill: ['#f4f0ff', '#a7b4f2', '#7d84d8'], outline: 6, drop: 4 }],
});

const chosen = (icon: string): Picture => ({
  width: 150,
  height: 150,
  bleed: 12,
  layers: [
    { radius: 75, fill: ['#3b3459', '#2b2446'], outline: 6, outlineColor: '#ffcf3f' },
    { icon, size: 112, fill: ['#fff1a0', '#ffcf3f', '#f59a26'], outline: 5 },
  ],
});

const tabs = {
  shop: 'shop',
  equip: 'crossed-swords',
  city: 'castle',
  castle: 'spell-book',
  challenge: 'dragon-head',
};

const goods = {
  stamina: ['health-potion', '#ff8fa6', '#e0405f'],
  diamond: ['cut-diamond', '#c9f2ff', '#3fa4f2'],
  coin: ['two-coins', '#ffe98a', '#f0a21f'],
  scroll: ['tied-scroll', '#f7e4b8', '#b98a4c'],
  credit: ['medal', '#ffe98a', '#f0a21f'],
  box1: ['locked-chest', '#ffd27a', '#a65f2a'],
  box2: ['chest', '#c9a5ff', '#6c3fc0'],
};

/** A server's state by its number: under repair, open, new. */
const serverStates = [
  ['#c3c6d4', '#8a8fa3'],
  ['#b6f58f', '#4fb84a'],
  ['#ffe98a', '#f59a26'],
];

export const BATTLEFIELDS = 30;

/** A battlefield by its number, which levels write as "bg01" and maps as "bg1". Each is made when it is needed. */
export function battlefieldAt(path: string): Picture | undefined {
  const number = Number(/^Sprite\/Background\/bg(\d+)$/.exec(path)?.[1]);
  if (!(number >= 1 && number <= BATTLEFIELDS)) return undefined;
  return battlefield(grounds[(number - 1) % grounds.length], number + 10);
}

/** Pictures that belong to no other bundle: scenes, and the marks of the main screen. */
export const pictures: Record<string, Picture> = {
  'Sprite/Background/mainui': cityDay,
  'Sprite/Background/login': nightWatch,
  'Sprite/Background/wall': rampart,
  ...Object.fromEntries(
    Object.entries(tabs).flatMap(([name, icon]) => [
      [`Sprite/Tab/${name}`, tab(icon)],
      [`Sprite/Tab/${name}_on`, chosen(icon)],
    ]),
  ),
  ...Object.fromEntries(
    Object.entries(goods).map(([name, [icon, ...fill]]) => [
      `Sprite/Goods/${name}`,
      { width: 64, height: 64, bleed: 8, layers: [{ icon, fill, outline: 4, drop: 2 }] },
    ]),
  ),
  ...Object.fromEntries(
    serverStates.map((fill, i) => [
      `Sprite/Server/${i + 1}`,
      { width: 40, height: 40, bleed: 4, layers: [{ radius: 20, fill, outline: 4 }] },
    ]),
  ),
  'Sprite/Server/chosen': {
    width: 96,
    height: 140,
    bleed: 6,
    slice: [30, 30, 30, 30],
    layers: [
      { fill: ['#fff6d2', '#ffdf8f'], radius: 20, outline: 6, outlineColor: '#e08a1e', shine: 0.8, drop: 4 },
    ],
  },
  'Sprite/Tab/bar': {
    width: 96,
    height: 240,
    slice: [20, 20, 20, 20],
    layers: [{ radius: 0, fill: ['#3b3063', '#221b3a'], outline: 6 }],
  },
  'Sprite/Tab/head': {
    width: 128,
    height: 128,
    bleed: 8,
    layers: [
      { radius: 20, fill: ['#d8b65c', '#a07c30'], outline: 6, shine: 0.5, drop: 4 },
      { icon: 'wizard-face', size: 104, fill: palettes.wizard, outline: 5 },
    ],
  },
};
