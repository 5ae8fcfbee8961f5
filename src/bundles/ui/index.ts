/*
 * Answers requests for interface pictures by path, drawing them from code. `picture` tries exact
 * paths first, then the rune circles, then a factory chosen by folder, which reads the colour,
 * size or icon from the rest of the name. An undefined result means that nothing here matches the
 * path. Most factories rely on a number in the name, counted from 1 for icons, while the lists
 * they index start at 0.
 */
import { type Drawing, put } from '#bundles/art/shapes';
import { crossedSwords, target } from '#bundles/icons/arms';
import { chest, openChest } from '#bundles/icons/chests';
import { schools } from '#bundles/icons/elements';
import { bricks } from '#bundles/icons/goods';
import { headFrame } from '#bundles/icons/headFrames';
import { iconOf } from '#bundles/icons/icon';
import { coinMound, coinPiles, diamondMound, diamondPiles } from '#bundles/icons/money';
import { arrowUp, openPadlock, padlock, plumpStar } from '#bundles/icons/signs';
import { shade, tones } from '#bundles/kit/colors';
import { drawn, numberIn } from '#bundles/kit/palettes';
import { screenUiPictures } from '#bundles/screens/index';
import { clips } from '#bundles/ui/clips';
import { drawings } from '#bundles/ui/drawings';
import { logos } from '#bundles/ui/logo';
import { runeCircle, runeCircleIds } from '#bundles/ui/runeCircles';
import { words } from '#bundles/ui/words';
import type { BundleContent } from '#engine/assets';
import { addDrawings, type Colors, type Layer, type Picture } from '#engine/Picture';

// Runs when this module is first imported, after its own imports have been evaluated, so the icon
// modules cannot count on these drawings while they load.
addDrawings(drawings);

/** Individual pictures by full path. */
const single: Readonly<Record<string, Drawing>> = {
  'Sign/绿箭头': arrowUp('green'),
  'Equip/Locked': padlock,
  'Equip/Unlock': openPadlock,
  'Teamraid/紫色星': plumpStar('violet'),
  'Teamraid/黄色星': plumpStar(),
  'Teamraid/红色星': plumpStar('red'),
  'Wheel/Pointer': put([0, 0, 180], arrowUp('red')),
};

/** Icons of the circle's attributes. */
const attributes: Readonly<Record<string, Drawing>> = {
  basic_atk: crossedSwords,
  basic_crit: target('orange'),
  basic_critd: target('red'),
  wall_01: bricks,
  atk_arcane: schools[0],
  atk_fire: schools[1],
  atk_ice: schools[2],
  atk_electric: schools[3],
  atk_wind: schools[4],
  atk_physics: schools[5],
};

/** The shop's chests are drawn at a larger size. */
const CHEST = 256;
/**
 * Names count from 1, so 1 is the wooden chest and 2 the violet one; a higher number finds no
 * picture.
 */
const chests: readonly Drawing[] = [chest('wood', 'steel'), chest('violet', 'gold', 'sky')];

/** The small offers are loose piles; the larger ones are increasingly ornate chests. */
const offers = (piles: readonly Drawing[], mound: Drawing): readonly Drawing[] => [
  ...piles,
  openChest('wood', 'steel', mound),
  openChest('blue', 'gold', mound),
  openChest('red', 'gold', mound),
];

/**
 * The order matters: cards pick a colour by index, and the wheel's background uses the first four.
 */
const cardColors: readonly Colors[] = [
  tones.blue,
  tones.violet,
  tones.gold,
  tones.green,
  tones.red,
  tones.tan,
];

function card(at: number, width = 240, height = 320): Picture {
  // Any whole number gives a colour: 6 wraps round to blue, and `Math.abs` turns the -1 that a
  // shop card numbered 0 would pass into 1, violet.
  const fill = cardColors[Math.abs(at) % cardColors.length];
  const layers: Layer[] = [
    { fill, radius: 24, outline: 5, shine: 0.5, lip: 10, drop: 6 },
    { fill: ['#ffffff50', '#ffffff18'], radius: 16, inset: [16, 16, 16, 24] },
  ];
  // The slice margins clear the rounded corners of the inner panel: 16 + 16 = 32 fits in 40, and
  // 24 + 16 = 40 fits in 44.
  return { width, height, bleed: 8, slice: [40, 40, 40, 44], layers };
}

/** Word art. The name's suffix selects the language. */
function word(name: string): Picture | undefined {
  // The key runs up to the last underscore, so `a_b_en` gives `a_b`. Without a language suffix the
  // key is undefined and no entry is found.
  const [, key, language] = /^(.*)_(cn|en)$/.exec(name) ?? [];
  const entry = words[key];
  if (!entry) return undefined;
  const text = language === 'en' ? entry.en : entry.cn;
  const size = language === 'en' ? 34 : 48;
  // Estimated width of a letter as a share of its size; nothing is measured. Four Chinese
  // characters give 4 * 48 + 60 = 252, and five English capitals 5 * 34 * 0.66 + 60, rounded to
  // 172.
  const letterWidth = language !== 'en' ? 1 : text === text.toUpperCase() ? 0.66 : 0.52;
  const width = Math.round(text.length * size * letterWidth + 60);
  const fill = tones[entry.tone];
  // Gold letters are for words without a plate; on a gold plate they would hardly show, so stamped
  // words get pale ones.
  const isGold = entry.tone === 'gold' && !entry.stamp;
  const letterFill = isGold ? fill.slice(0, 2) : ['#ffffff', shade(fill[0], 0.5)];
  const letters: Layer = { text, size, fill: letterFill, outline: 6, drop: 2 };
  if (!entry.stamp) return { width, height: 80, bleed: 10, layers: [letters] };
  const plate: Layer = { fill, radius: 16, outline: 5, shine: 0.5, lip: 5 };
  return { width, height: 84, bleed: 10, layers: [plate, letters] };
}

/** Slots of the wheel of fortune. */
function wheel(name: string): Picture | undefined {
  if (name === 'MainBg') {
    // Eight slices take four colours twice, so neighbours differ, also where the last meets the
    // first. Their radius of 380 leaves a gold rim of 20 on the disc.
    const parts = Array.from(
      { length: 8 },
      (_, i): Layer => ({ path: slice(i, 8, 380), fill: cardColors[i % 4], outline: 4 }),
    );
    return {
      width: 800,
      height: 800,
      bleed: 20,
      layers: [{ fill: tones.gold, radius: 400, outline: 8, drop: 10 }, ...parts],
    };
  }
  if (name.startsWith('Select_')) return card(numberIn(name), 160, 160);
  // Numbers past the last school start again at the first.
  return name.startsWith('SkillIcon_') ? at(schools, (numberIn(name) - 1) % schools.length) : undefined;
}

/**
 * The centre (400, 400) is that of the 800-wide wheel. Slice 0 of 8 runs from (780, 400) to
 * (668.7, 668.7), clockwise on screen. The arc flags suit slices of less than half a turn.
 */
function slice(at: number, count: number, radius: number): string {
  const point = (turn: number) => {
    const angle = (turn / count) * 2 * Math.PI;
    return `${(400 + Math.cos(angle) * radius).toFixed(1)} ${(400 + Math.sin(angle) * radius).toFixed(1)}`;
  };
  return `M400 400L${point(at)}A${radius} ${radius} 0 0 1 ${point(at + 1)}Z`;
}

/** Piles of diamonds or coins; a higher number in the name gives a larger pile. */
function pile(name: string): Picture {
  const sizes = /gold/i.test(name) ? offers(coinPiles, coinMound) : offers(diamondPiles, diamondMound);
  // Clamped, so 0 gives the smallest pile and too large a number the largest offer. The picture
  // grows as well: size 1 is drawn at 138, size 2 at 148.
  const size = Math.max(1, Math.min(sizes.length, numberIn(name)));
  return iconOf(sizes[size - 1], 128 + size * 10);
}

function shopPicture(name: string): Picture | undefined {
  if (/CardBg_|^cb/.test(name)) return card(numberIn(name) - 1, 290, 380);
  return name.startsWith('box') ? at(chests, numberIn(name) - 1, CHEST) : pile(name);
}

/**
 * An index outside the list, including -1 from a name numbered 0, gives undefined instead of an
 * error.
 */
const at = (list: readonly Drawing[], index: number, size?: number): Picture | undefined =>
  list[index] && iconOf(list[index], size);

const school = (name: string) => (name.startsWith('icon') ? at(schools, numberIn(name) - 1) : undefined);

/** Picture factories by folder. Longer folder names come first. */
const folders: Readonly<Record<string, (name: string) => Picture | undefined>> = {
  'Activity/shangcheng/baoxiang': (name) =>
    /宝箱/.test(name) ? at(chests, numberIn(name) - 1, CHEST) : card(numberIn(name), 860, 600),
  'Activity/shangcheng/chongzhi': pile,
  'Activity/shangcheng/ziyuan': shopPicture,
  // Catches what the three longer `Activity` folders leave; placed above them, it would take their
  // paths too.
  Activity: (name) => card(numberIn(name), 900, 300),
  Text: word,
  Title: word,
  Circle: (name) => (attributes[name] ? iconOf(attributes[name]) : undefined),
  Book: school,
  Skill: school,
  Wheel: wheel,
  // The name is ignored: every path in this folder shows the same figure.
  Shop: () => drawn(['hooded-figure', 'dark'], {}, 400),
  HeadK: (name) => headFrame(numberIn(name)),
};

function picture(path: string): Picture | undefined {
  const own = screenUiPictures.get(path);
  if (own) return own();
  // Has to come before the folders: `Wheel/Pointer` is listed here, and the `Wheel` factory has no
  // picture of that name.
  if (Object.hasOwn(single, path)) return iconOf(single[path]);
  if (Object.hasOwn(logos, path)) return logos[path];
  if (path.startsWith('rune/')) return runeCircle(path.slice('rune/'.length));
  // The slash keeps a folder from matching a longer name that merely starts alike. `Skill/icon3`
  // reaches `school` as `icon3` and yields `schools[2]`.
  const folder = Object.keys(folders).find((name) => path.startsWith(`${name}/`));
  return folder ? folders[folder](path.slice(folder.length + 1)) : undefined;
}

const content: BundleContent = {
  clips,
  picture,
  // Not everything that `picture` can draw: cards, wheel parts and head frames, for example,
  // resolve by path but are not listed. A new exact picture in `single` is listed by itself, a new
  // numbered offer is not.
  picturePaths: () => [
    ...screenUiPictures.keys(),
    ...Object.keys(single),
    ...Object.keys(logos),
    ...Object.keys(attributes).map((name) => `Circle/${name}`),
    ...schools.flatMap((_, i) => [`Book/icon${i + 1}`, `Skill/icon${i + 1}`]),
    'Activity/shangcheng/baoxiang/宝箱1',
    'Activity/shangcheng/baoxiang/宝箱2',
    ...[1, 2, 3, 4, 5, 6].flatMap((size) => [
      `Activity/shangcheng/chongzhi/钻石${size}`,
      `Activity/shangcheng/ziyuan/Gold_${size}`,
    ]),
    ...runeCircleIds.map((id) => `rune/${id}`),
    ...Object.keys(words).flatMap((name) => [`Text/${name}_cn`, `Text/${name}_en`]),
  ],
};

export default content;
