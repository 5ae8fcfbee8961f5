/*
 * Builds the pictures of the box shop: the chests, the rooms they stand in, the wish bottle, word
 * art and light effects. Drawings are made of pen shapes and turned into layers by `pictureOf`,
 * while plain panels list their layers directly. The two exported tables map picture names to
 * functions, so nearly all the work waits until a picture is asked for. The sizes exported at the
 * top are shared with the layout code, which has to place its pieces by the same numbers.
 */
import { hoop, jitter, times } from '#bundles/art/bursts';
import {
  arch,
  both,
  box,
  type Drawing,
  flat,
  form,
  gloss,
  line,
  pictureOf,
  put,
  shapesOf,
  star,
  trim,
  whole,
  within,
} from '#bundles/art/pen';
import { companionHead } from '#bundles/icons/companions';
import { gemHeap } from '#bundles/icons/gems';
import { iconOf, palette } from '#bundles/icons/icon';
import { coinMound } from '#bundles/icons/money';
import { glint } from '#bundles/icons/signs';
import { tones } from '#bundles/kit/colors';
import { plate } from '#bundles/kit/pictures';
import { ringPath } from '#bundles/kit/ringPath';
import {
  CHEST_FRAME,
  type ChestDesign,
  COMMON_CHEST,
  openedChest,
  RADIANT_CHEST,
  shutChest,
} from '#bundles/screens/boxes/chests';
import type { Pictures } from '#bundles/screens/index';
import { words } from '#bundles/ui/words';
import type { Colors, Picture } from '#engine/Picture';

/**
 * `nicheX` counts from the middle of the room, so the niche stands at x = 500 - 235 = 265. Its
 * height is derived from `floorY`, which keeps the keystone 36 below the upper edge in either
 * vault.
 */
export const CELL_VAULT = { w: 1000, h: 560, nicheX: -235, floorY: 395 };
export const POP_VAULT = { w: 900, h: 600, nicheX: 0, floorY: 500 };
/**
 * The liquid fills the hollow drawn in 'Boxes/bottle', a box of 90 by 102 centred at y = 24, with
 * a point to spare on each side. Its y is -24 here because y grows upwards in layouts and
 * downwards in drawings.
 */
export const BOTTLE = { w: 120, h: 170, liquid: { w: 88, h: 100, y: -24 } };

/**
 * The look shared by a box's two rooms and its banner, whose outline takes the second rim colour.
 * `stone` must be a base colour, since shade signs are appended to it.
 */
interface Vault {
  wall: Colors;
  stone: string;
  cloth: string;
  rim: Colors;
  heap: Drawing;
}

const cellar: Vault = {
  wall: ['#3f74d8', '#2a4aa0', '#1f2f70'],
  stone: '#7fa2e8',
  cloth: '#2fb8c9',
  rim: ['#eef4ff', '#8fa3cf'],
  heap: gemHeap('green'),
};

const treasury: Vault = {
  wall: ['#b548c8', '#7a2ca8', '#451f78'],
  stone: '#f2b24a',
  cloth: '#f0455f',
  rim: ['#fff0a0', '#f7a021'],
  heap: gemHeap('magenta'),
};

const pennant = (cloth: string): Drawing => [
  form(cloth, whole('M0 0 L30 0 L30 132 L0 106')),
  trim('gold', star(0, 56, 18, 4, 0.42)),
  form('gold', box(0, 0, 78, 13, 6)),
];

/** A round-topped niche with a dais, which stands on the origin. */
const niche = ({ stone, heap }: Vault, height: number): Drawing => [
  form(stone, arch(196, height)),
  both([0.25, 0.48].map((at) => line(`M166 ${-at * height} L196 ${-at * height}`, 3, `${stone}--`))),
  trim('#1d1546', arch(166, height - 30)),
  form(`${stone}+`, whole(`M0 ${-height - 10} L26 ${-height - 10} L18 ${40 - height} L0 ${40 - height}`)),
  put([-196, -16, 0, 1.1], coinMound),
  put([200, -22, 0, 0.8], heap),
  form(`${stone}-`, box(0, 12, 420, 36, 12)),
  form(stone, box(0, -14, 350, 30, 10)),
];

/** A treasure room in a frame. */
function vault(look: Vault, { w, h, nicheX, floorY }: typeof CELL_VAULT): Picture {
  // Bricks and floor are confined to this area, 8 points inside the picture's edges.
  const room = box(w / 2, h / 2, w - 16, h - 16, 24);
  // Eleven rows of eight, with odd rows shifted by half a brick. Bricks beyond the right edge or
  // hidden by the floor give an empty drawing: with `floorY` at 395, rows 0 to 7 remain.
  const bricks = times(88, (i) => {
    const [row, column] = [Math.floor(i / 8), i % 8];
    const brick = box(column * 140 + (row % 2) * 70, 28 + row * 50, 130, 41, 8);
    const isSeen = column * 140 + (row % 2) * 70 < w + 40 && row * 50 < floorY - 40;
    return isSeen
      ? flat(jitter(i) > 0.55 ? 'white' : 'ink', within(brick, room), 0.04 + 0.07 * jitter(i + 7))
      : [];
  });
  // Two of these overlap, the second starting 10 lower, so the floor gets a lighter strip along
  // the wall.
  const floor = (top: number, alpha: number) =>
    flat('ink', within(box(w / 2, top + 200, w, 400), room), alpha);
  // Only a centred niche leaves space for pennants on both sides; a `nicheX` other than 0 drops
  // them.
  const pennants = nicheX ? [] : both(put([280, 110], pennant(look.cloth)));
  const scene = pictureOf(
    [
      bricks,
      floor(floorY - 6, 0.3),
      floor(floorY + 4, 0.25),
      put([w / 2, 0], pennants),
      put([w / 2 + nicheX, floorY - 10], niche(look, floorY - 56)),
    ],
    { palette, frame: { left: 0, top: 0, width: w, height: h } },
  );
  const rim = { path: ringPath({ w, h }, 0, 12, 32, 22), fill: look.rim, outline: 4 };
  return {
    width: w,
    height: h,
    bleed: 14,
    layers: [{ fill: look.wall, radius: 32, outline: 5, drop: 9 }, ...scene.layers, rim],
  };
}

/**
 * Shut and open chests share one frame, so one can replace the other without a change of size or
 * position.
 */
const chest = (drawing: Drawing, scale = 2) =>
  pictureOf(drawing, { palette, frame: CHEST_FRAME, scale, weight: 1.15 });

const banner = (outlineColor: string) =>
  plate(30, { fill: ['#33275e', '#1f1840'], radius: 22, outline: 3, outlineColor });

const JAR = whole('M0 -52 L24 -52 L24 -40 Q54 -36 54 -8 L54 58 Q54 82 30 82 L0 82');
/**
 * Centred on the origin and used for the bottle and its glass alike, so the two line up when
 * stacked.
 */
const bottleFrame = { left: -BOTTLE.w / 2, top: -BOTTLE.h / 2, width: BOTTLE.w, height: BOTTLE.h };
const bottle = (...drawing: Drawing[]) => pictureOf(drawing, { palette, frame: bottleFrame, scale: 2 });

const liquid: Picture = {
  width: BOTTLE.liquid.w,
  height: BOTTLE.liquid.h,
  layers: [{ fill: ['#ff9bf0', '#b04cf5', '#6a3cf0'], radius: 18 }],
};

/**
 * Each of `names` gets the shut chest, but only the first gets an `_open` picture. For '宝箱1' and
 * '宝箱3' that makes three chest entries, next to the room, its `_pop` variant and the `_qz_bg`
 * banner.
 */
function chestPictures(design: ChestDesign, look: Vault, room: string, ...names: string[]) {
  return Object.entries({
    ...Object.fromEntries(names.map((name) => [name, () => chest(shutChest(design))])),
    [`${names[0]}_open`]: () => chest(openedChest(design)),
    [room]: () => vault(look, CELL_VAULT),
    [`${room}_pop`]: () => vault(look, POP_VAULT),
    [`${room}_qz_bg`]: () => banner(look.rim[1]),
  }).map(([name, picture]) => [`Activity/shangcheng/baoxiang/${name}`, picture]);
}

/**
 * Each name must be a key of `words`. A missing one fails only when its title is drawn, not on
 * loading.
 */
const TITLES = ['普通宝箱', '璀璨宝箱', '普通装备', '璀璨装备', '普通宝石', '璀璨宝石'];

/** Larger than other word art, since a title heads its pop-up. */
function title(name: string, language: 'cn' | 'en'): Picture {
  const { tone, [language]: text } = words[name];
  // Repeated stops hold a colour: the top stays white and the bottom stays in the second tone,
  // with the change in between.
  const fill = ['#ffffff', '#ffffff', tones[tone][0], tones[tone][1], tones[tone][1]];
  const size = language === 'cn' ? 92 : 72;
  return { width: 640, height: 130, bleed: 12, layers: [{ text, size, fill, outline: 10, drop: 6 }] };
}

/** The shadow of a hero, by box or by the best quality drawn. */
const SILHOUETTES = { b70001: 71001, b70002: 74101, b3: 71002, b4: 73002, b5: 74101, b6: 71101, b7: 73101 };

/**
 * Putting every shape into the same slot removes the inner colours and leaves the outline of the
 * head. Each id in SILHOUETTES needs a head, because the `!` keeps the type checker from reporting
 * a missing one.
 */
const silhouette = (hero: number) =>
  iconOf(
    shapesOf(companionHead(hero)!).map((shape) => ({ ...shape, slot: 'night' })),
    340,
  );

export const uiPictures: Pictures = Object.fromEntries([
  ...Object.entries(SILHOUETTES).map(([name, hero]) => [`Shop/jianying${name}`, () => silhouette(hero)]),
  ...TITLES.flatMap((name) =>
    (['cn', 'en'] as const).map((language) => [`Text/${name}_${language}`, () => title(name, language)]),
  ),
  ...chestPictures(COMMON_CHEST, cellar, '普通宝箱底', '宝箱1', '宝箱3'),
  ...chestPictures(RADIANT_CHEST, treasury, '璀璨宝箱底', '宝箱2', '宝箱4'),
]);

/**
 * The bottle is split in two so that the liquid can go between them: the body behind, the
 * highlights in front.
 */
export const pictures: Pictures = {
  'Boxes/bottle': () =>
    bottle(
      form('wood', box(0, -68, 40, 28, 7)),
      form('#bfe6ff', JAR),
      trim('#3b2f78', box(0, 24, 90, 102, 20)),
      form('ice', box(0, -52, 62, 14, 6)),
      trim('gold', star(32, -36, 14)),
    ),
  'Boxes/bottleGlass': () => bottle(gloss('M-32 -10 L-32 30', 6), glint(26, 56, 8)),
  'Boxes/liquid': () => liquid,
  'Boxes/ring': () => pictureOf(flat('white', hoop(200, 12))),
  'Boxes/line': () => plate(18, { fill: ['#120d2890'], radius: 14 }),
  'Boxes/promise': () => banner('#ffcf3f'),
  /** Dims the rays behind the rewards. */
  'Boxes/floor': () => ({
    width: 16,
    height: 256,
    layers: [{ fill: ['#0c072200', ...Array<string>(8).fill('#0c0722b8')], radius: 0 }],
  }),
  /** White, so that it can take the colour of a quality. */
  'Boxes/rays': () => ({
    width: 600,
    height: 600,
    layers: [{ path: rays(14, 300), fill: ['#ffffffff', '#ffffff70', '#ffffff00'], radial: true }],
  }),
};

/** Wedges of uneven width. */
function rays(count: number, reach: number): string {
  // Turns are counted in wedges, from the right-hand side. With a reach of 300, turn 0 is the
  // point 600.0 300.0.
  const point = (turn: number) => {
    const angle = (2 * Math.PI * turn) / count;
    return `${(reach * (1 + Math.cos(angle))).toFixed(1)} ${(reach * (1 + Math.sin(angle))).toFixed(1)}`;
  };
  // Even wedges fill 0.55 of their share and odd ones 0.25, so gaps always remain. Of 14 rays,
  // number 1 runs from about 25.7 to 32.1 degrees.
  return Array.from(
    { length: count },
    (_, i) => `M${reach} ${reach}L${point(i)}L${point(i + (i % 2 ? 0.25 : 0.55))}Z`,
  ).join('');
}
