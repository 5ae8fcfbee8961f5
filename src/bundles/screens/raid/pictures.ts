/*
 * Builds the pictures of the raid screens from shared icons and a few coloured cards. Both tables
 * map a name to a function, so a picture is put together when its function is called. Screens ask
 * for the first table's pictures through raidArt, which adds the bundle's prefix to the same
 * names.
 */
import { put } from '#bundles/art/shapes';
import { crossedSwords, hornedSkull, shield } from '#bundles/icons/arms';
import { tabs } from '#bundles/icons/buttons';
import { chest, present } from '#bundles/icons/chests';
import { backpack, letter, trophy } from '#bundles/icons/city';
import { mask, runeMark, tablet } from '#bundles/icons/goods';
import { iconOf } from '#bundles/icons/icon';
import { medal, token } from '#bundles/icons/money';
import { plumpStar, plus } from '#bundles/icons/signs';
import type { Art } from '#bundles/kit/art';
import type { Pictures } from '#bundles/screens/index';
import type { Colors, Picture } from '#engine/Picture';

/**
 * The name must match a key of pictures without its 'Raid/' part: 'duskCard' gives
 * 'MorvBundle/Raid/duskCard'.
 */
export const raidArt = (name: string): Art => `MorvBundle/Raid/${name}`;

const star = put([0, 0, 0, 0.5], plumpStar('yellow'));

/**
 * The keys become picture names, so renaming one breaks the places that ask for it.
 */
const icons = {
  plans: backpack,
  tasks: medal('gold'),
  ranking: trophy(),
  extra: present('violet'),
  boon: shield('green', put([0, 0, 0, 0.5], plus())),
  bane: hornedSkull,
  power: crossedSwords,
  points: token('steel', star, 'blue'),
  invitation: letter,
};

/**
 * A small card made to be stretched. The slice margins are wider than the corner radius of 26,
 * which keeps the round corners out of the stretched middle.
 */
const card = (fill: Colors): Picture => ({
  width: 200,
  height: 150,
  bleed: 10,
  slice: [36, 36, 36, 40],
  layers: [{ fill, radius: 26, outline: 5, shine: 0.25, lip: 7 }],
});

/**
 * The chest stands apart from the icons because it passes its own size to iconOf.
 */
export const pictures: Pictures = {
  ...Object.fromEntries(Object.entries(icons).map(([name, icon]) => [`Raid/${name}`, () => iconOf(icon)])),
  'Raid/chest': () => iconOf(chest('red', 'gold', 'sky'), 256),
  'Raid/boonCard': () => card(['#4faa5c', '#2c7448']),
  'Raid/baneCard': () => card(['#c24a5c', '#80284c']),
  'Raid/taskCard': () => card(['#3e3470', '#272048']),
  'Raid/duskCard': () => card(['#7a3478', '#d8586c', '#f4a060']),
};

/** The three kinds of plan. */
export const uiPictures: Pictures = {
  'Teamraid/1': () => iconOf(tabs.equip),
  'Teamraid/2': () => iconOf(tablet('stone', put([0, 0, 0, 0.8], runeMark('sky')))),
  'Teamraid/3': () => iconOf(mask),
};
