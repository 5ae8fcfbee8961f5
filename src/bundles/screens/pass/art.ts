/** The pictures of the special offers, the battle pass, the funds and the stamina pop-ups. */
import { fittedPicture } from '#bundles/art/paint';
import { both, box, type Drawing, flat, form, line, oval, put, scatter, star, trim } from '#bundles/art/pen';
import { banner, shield, sword } from '#bundles/icons/arms';
import { chest, openChest } from '#bundles/icons/chests';
import { alarmClock, keep } from '#bundles/icons/city';
import { book, orb, wand } from '#bundles/icons/goods';
import { iconOf, palette } from '#bundles/icons/icon';
import { coinMound, diamondMound, medal, moonCard, stamina } from '#bundles/icons/money';
import { arrowUp, glint, plumpStar } from '#bundles/icons/signs';
import { tones } from '#bundles/kit/colors';
import { plate } from '#bundles/kit/pictures';
import { backdrop, type Painting, stamps, times } from '#bundles/scenes/backdrop';
import { TOWN, tower } from '#bundles/scenes/buildings';
import { flag } from '#bundles/scenes/props';
import type { Pictures } from '#bundles/screens/index';
import { BANNER, landscape, lights, monthCards, sparkles, things } from '#bundles/screens/tasks/banners';
import type { Colors, Picture } from '#engine/Picture';

/**
 * `title` draws at this size and `TITLE_PLACE` in page.ts shows it at the same size, so the
 * lettering isn't stretched.
 */
export const TITLE = { w: 520, h: 110 } as const;
/**
 * Shared by the showpieces and by `shelf` in pieces.ts, which places them.
 */
export const SHELF = { w: 640, h: 300 } as const;

const passCrest: Drawing = [
  both(put([26, -4, 38, 1.05], sword)),
  shield('red', put([0, -2, 0, 0.5], plumpStar())),
];

/** A war tent, standing on (0, 0). */
const tent = (cloth: string): Drawing => [
  line('M0 -120 L0 -168', 5),
  form('yellow', 'M0 -168 L40 -156 L0 -144Z'),
  form('paper', 'M-70 -66 L70 -66 L82 0 L-82 0Z'),
  trim('night', 'M0 -62 L26 0 L-26 0Z'),
  form(cloth, 'M0 -134 L88 -62 Q66 -42 44 -62 Q22 -42 0 -62 Q-22 -42 -44 -62 Q-66 -42 -88 -62Z'),
  both(flat('paper', 'M0 -128 L42 -64 L20 -64Z')),
];

/** The count of gift cards covers the lower right corner of each. */
const scenes = {
  // In this and the other scenes the props stand at x 540 or further right, which leaves the left
  // of the banner calm for the title and the text.
  cards: (): Painting => [landscape(lights.night), monthCards([548, 346, 0.9])],
  pass: (): Painting => [
    landscape(lights.dusk),
    things(tent('blue'), [585, 350, 0.85]),
    things(tent('red'), [905, 346, 0.95]),
    things(passCrest, [750, 215, 2.3]),
    things(chest('violet', 'gold', 'sky'), [670, 358, 0.85]),
  ],
  // Towers and flag are stamped with the `TOWN` palette, the flag with its own red cloth. The
  // chest and coins come last and so stand in front of them.
  guardFund: (): Painting => [
    landscape(lights.day),
    stamps(tower(46, 130), TOWN, [
      [630, 345, 0.9],
      [890, 345, 1.05],
    ]),
    stamps(flag(0.2), { ...TOWN, cloth: '#f0454f' }, [[540, 345, 0.6]]),
    things(openChest('blue', 'gold', put([0, -20, 0, 0.8], diamondMound)), [760, 276, 2.1]),
    things(coinMound, [618, 366, 1.1]),
  ],
  mageFund: (): Painting => [
    landscape(lights.mint),
    things(put([0, 0, -8], book('violet')), [625, 300, 1.5]),
    things(orb('magenta', 'gold'), [770, 245, 2.4]),
    things(wand, [905, 270, 1.5]),
    things(diamondMound, [680, 374, 0.9]),
  ],
};

/**
 * A new entry in `scenes` is enough to add a scene: it gets the picture `Pass/scene_` plus its
 * name, and `scene` in page.ts accepts that name.
 */
export type OfferScene = keyof typeof scenes;

/**
 * Builds the painting inside the callback and lays the sparkles over it, so no scene has to add
 * its own.
 */
const sceneOf = (name: OfferScene): Picture =>
  backdrop(0, BANNER.h, () => [scenes[name](), sparkles()], BANNER.w);

/**
 * The potions are scattered first and the box is drawn over their lower parts, so they seem to
 * stand inside it.
 */
const crate: Drawing = [
  scatter(
    [
      [-30, -26, -24, 0.56],
      [30, -26, 4, 0.56],
      [0, -36, -12, 0.64],
    ],
    stamina,
  ),
  form('wood', box(0, 20, 116, 56, 6)),
  line('M-54 20 L54 20', 2.4, 'wood--'),
  both(form('wood-', box(50, 20, 16, 60, 4))),
  trim('red', oval(0, 20, 19)),
  flat('yellow', 'M4 5 L-9 23 L-2 23 L-4 35 L9 17 L2 17Z'),
];

/**
 * `satisfies` checks each drawing but keeps the exact keys, which lets `icons[kind]` below be
 * checked too. `track0` to `track2` follow the order of the lanes, because `trackHeads` builds
 * these names from the lane's number.
 */
const icons = {
  cards: moonCard,
  pass: passCrest,
  guardFund: keep,
  mageFund: orb('magenta', 'gold'),
  track0: medal('bronze', 'green'),
  track1: medal('steel', 'violet'),
  track2: medal('gold', 'red'),
  boost: arrowUp('green'),
  missed: [put([-14, -8, -8, 0.9], alarmClock), put([30, 22, 0, 0.62], stamina)],
  station: crate,
} satisfies Record<string, Drawing>;

/**
 * Comes last in each showpiece, so the glints lie over everything else.
 */
const twinkles = [glint(-104, -30, 9), glint(96, -44, 12), glint(-62, -54, 6)];

/**
 * `shelf` in pieces.ts finds these by name: `potions` becomes `Pass/show_potions`. They are fitted
 * into `SHELF`, so their own coordinates only set the proportions between the parts.
 */
const showpieces = {
  potions: [
    put([-58, 18, -30, 0.7], stamina),
    put([58, 18, 6, 0.7], stamina),
    put([0, 0, -12, 1.1], stamina),
    twinkles,
  ],
  missed: [put([-38, 0, -10], alarmClock), put([40, 4], stamina), twinkles],
  station: [crate, put([-88, 28, -24, 0.46], stamina), put([88, 28, 0, 0.46], stamina), twinkles],
  banners: [both(put([74, 4, 10, 0.85], banner('blue'))), put([0, 0, 0, 1.1], passCrest), twinkles],
  hoard: [
    both(put([72, 36, 0, 0.7], coinMound)),
    openChest('blue', 'gold', put([0, -20, 0, 0.8], diamondMound)),
    twinkles,
  ],
} satisfies Record<string, Drawing>;

/** The free track and the two paid ones. */
const lanes: readonly Colors[] = [
  ['#6fa8e8', '#4470c4'],
  ['#b07ff0', '#7549cc'],
  ['#ffd968', '#ee952c'],
];

/** Quilted velvet. */
const wall = (): Picture => ({
  width: 270,
  height: 540,
  layers: [
    { fill: ['#4a2c8c', '#2f1e68', '#1d1444'], radius: 0 },
    {
      path: times(
        9 * 13,
        (i) => `M${(i % 9) * 30 + 15} ${Math.floor(i / 9) * 42}l15 21l-15 21l-15 -21Z`,
      ).join(''),
      fill: ['#ffffff'],
      alpha: 0.04,
    },
  ],
});

/**
 * The reached and unreached medals differ only in their two colours, so one can replace the other
 * in the same place.
 */
const levelMedal = (rim: string, field: string): Picture =>
  iconOf([form(rim, star(0, 0, 56, 12, 0.86)), trim(field, oval(0, 0, 40))], 140, 0.9);

/**
 * Turns a record into picture entries. `folder` is only the start of the file name: `scene_` and
 * `cards` give `Pass/scene_cards`. `draw` runs when the entry is called, not while the map is
 * built.
 */
const entriesOf = <T>(
  folder: string,
  all: Record<string, T>,
  draw: (each: T, name: string) => Picture,
): Pictures =>
  Object.fromEntries(
    Object.entries(all).map(([name, each]) => [`Pass/${folder}${name}`, () => draw(each, name)]),
  );

/**
 * For the scenes the value is ignored and only the name is passed on, because `sceneOf` looks the
 * scene up itself. The lanes are numbered from 0, as `slot` and `trackHeads` expect.
 */
export const pictures: Pictures = {
  ...entriesOf('scene_', scenes, (_, name) => sceneOf(name as OfferScene)),
  ...entriesOf<Drawing>('icon_', icons, (icon) => iconOf(icon)),
  ...entriesOf<Drawing>('show_', showpieces, (each) =>
    fittedPicture(each, SHELF.w, SHELF.h, { palette, weight: 0.7 }),
  ),
  ...Object.fromEntries(
    lanes.map((fill, i) => [
      `Pass/lane${i}`,
      () => plate(30, { fill, radius: 24, outline: 4, shine: 0.45, lip: 7 }),
    ]),
  ),
  'Pass/title_offers_cn': () => title('超值特惠'),
  'Pass/title_offers_en': () => title('Special Offers'),
  'Pass/title_funds_cn': () => title('成长基金'),
  'Pass/title_funds_en': () => title('Growth Funds'),
  'Pass/wall': wall,
  'Pass/veil': () => plate(30, { fill: ['#140c3078'], radius: 24 }),
  'Pass/reached': () => levelMedal('gold', 'red'),
  'Pass/unreached': () => levelMedal('iron', 'night'),
  'Pass/line': () => plate(6, { fill: ['#140c30'], radius: 6 }),
  'Pass/lineFill': () => plate(4, { fill: tones.gold, radius: 4 }),
};

/**
 * The first name is both a part of the path and the text of the Chinese title, so editing it also
 * renames the pictures. `as const` keeps the third entry a literal that `sceneOf` and `icons`
 * accept.
 */
const fundKinds = [
  ['守卫基金', 'Guard Fund', 'guardFund'],
  ['法师基金', 'Mage Fund', 'mageFund'],
] as const;

/**
 * Each fund yields four pictures: two titles, the banner scene and the button. Scene and icon
 * reuse the drawings above, so they match the ones under `Pass/`.
 */
export const uiPictures: Pictures = Object.fromEntries(
  fundKinds.flatMap(([cn, en, kind]) => [
    [`Activity/jijing/${cn}标题_cn`, () => title(cn)],
    [`Activity/jijing/${cn}标题_en`, () => title(en)],
    [`Activity/jijing/${cn}原画`, () => sceneOf(kind)],
    [`Activity/jijing/${cn}按钮`, () => iconOf(icons[kind])],
  ]),
);

/**
 * The size is fixed and nothing here shrinks the text, so a longer title needs checking against
 * the 520 points of `TITLE`. As a function declaration it can be used further up.
 */
function title(text: string): Picture {
  const layer = { text, size: 74, fill: ['#fff3a8', '#ffc53c', '#f59a26'], outline: 7 };
  return { width: TITLE.w, height: TITLE.h, bleed: 10, layers: [layer] };
}
