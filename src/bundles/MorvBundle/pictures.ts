import { drawings } from '#bundles/MorvBundle/drawings';
import { battlefield, cityDay, nightWatch } from '#bundles/MorvBundle/scenery';
import { addDrawings, type Picture } from '#engine/Picture';

addDrawings(drawings);

const meadow = {
  sky: ['#6d92ec', '#b9d2fb'],
  earth: ['#9fcf78', '#79b464', '#5f9a58'],
  things: ['pine-tree', 'fruit-tree', 'high-grass', 'stone-pile'],
  tint: ['#8ccb68', '#47874e'],
};
const forest = {
  sky: ['#4b5f86', '#8fa8b8'],
  earth: ['#6f9a6a', '#527d5c', '#3f6550'],
  things: ['pine-tree', 'birch-trees', 'super-mushroom', 'dead-wood'],
  tint: ['#6ba562', '#2f6247'],
};
const desert = {
  sky: ['#f2b36a', '#fbe1a8'],
  earth: ['#eecb86', '#dcae68', '#c39153'],
  things: ['cactus', 'stone-pile', 'ribcage', 'palm-tree'],
  tint: ['#c9b05e', '#8b7238'],
};
const snow = {
  sky: ['#7f9fd6', '#dbe9fb'],
  earth: ['#eef5ff', '#cfdef2', '#b0c5e2'],
  things: ['pine-tree', 'snowing', 'ice-spear', 'stone-pile'],
  tint: ['#dbeaff', '#7fa0cc'],
};
const fire = {
  sky: ['#3a1a35', '#a33c34'],
  earth: ['#6e4148', '#54303f', '#3c2234'],
  things: ['volcano', 'burning-tree', 'stone-pile', 'skull-crack'],
  tint: ['#d0694a', '#6e2b38'],
};
const night = {
  sky: ['#211d4a', '#4a3f94'],
  earth: ['#55518a', '#413c70', '#2f2a57'],
  things: ['evil-tree', 'tombstone', 'dead-wood', 'stone-pile'],
  tint: ['#7a70b8', '#3b3468'],
};

const grounds = [meadow, forest, desert, snow, fire, night];

const tab = (icon: string): Picture => ({
  width: 120,
  height: 120,
  bleed: 10,
  layers: [{ icon, fill: ['#f4f0ff', '#a7b4f2', '#7d84d8'], outline: 6, drop: 4 }],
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

/** Pictures that belong to no other bundle: scenes, and the marks of the main screen. */
export const pictures: Record<string, Picture> = {
  'Sprite/Background/mainui': cityDay,
  'Sprite/Background/login': nightWatch,
  ...Object.fromEntries(
    Array.from({ length: 30 }, (_, i) => [
      `Sprite/Background/bg${String(i + 1).padStart(2, '0')}`,
      battlefield(grounds[i % grounds.length], i + 11),
    ]),
  ),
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
      { icon: 'wizard-face', size: 100, fill: ['#ffffff', '#dfe4f6'], outline: 4 },
    ],
  },
};
