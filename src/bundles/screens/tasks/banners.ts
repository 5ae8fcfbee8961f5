/** The pictures at the top of the task screens. Each keeps its left half calm for the title; y runs downwards. */
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  line,
  oval,
  put,
  scatter,
  stroke,
  trim,
} from '#bundles/art/pen';
import { sword } from '#bundles/icons/arms';
import { chest, openChest, present } from '#bundles/icons/chests';
import { alarmClock, calendar, priceTag, stall, trophy } from '#bundles/icons/city';
import { scroll } from '#bundles/icons/goods';
import { palette } from '#bundles/icons/icon';
import { coinMound, coins, diamondMound, moonCard, stamina, sun } from '#bundles/icons/money';
import { glint, tick } from '#bundles/icons/signs';
import {
  backdrop,
  band,
  dice,
  type Painting,
  ridge,
  type Stand,
  stamps,
  times,
  wash,
} from '#bundles/scenes/backdrop';
import { cottage, TOWN, tower } from '#bundles/scenes/buildings';
import { bush, cloud, farPine, flag, starField } from '#bundles/scenes/props';
import type { Pictures } from '#bundles/screens/index';
import type { Colors } from '#engine/Picture';

/**
 * The layout spreads this size into the banner's sprite too. The frame is 1000 by 440, so the
 * picture lies 12 inside it on every side and the frame's ring, 18 wide, covers the picture's
 * outer 6.
 */
export const BANNER = { w: 976, h: 416 } as const;

/**
 * Middle height of the ground's wavy edge, which swings by 7 between 323 and 337. The sky stops
 * exactly here, so the hills run 10 further down to fill the hollows.
 */
const GROUND = 330;

/**
 * The colours of one landscape, where a list blends and a plain string is flat. `isNight` swaps
 * the clouds for stars and changes nothing else; leaving it out means day.
 */
interface Light {
  sky: Colors;
  hills: string;
  trees: string;
  ground: Colors;
  isNight?: boolean;
}

/**
 * `satisfies` checks each entry against `Light` and still keeps the keys, so a misspelt light in
 * the scenes below does not compile.
 */
export const lights = {
  day: {
    sky: ['#2f62dc', '#5aa8f8', '#c4ecff'],
    hills: '#79b8d8',
    trees: '#3f9c86',
    ground: ['#86d45a', '#4aa348'],
  },
  dawn: {
    sky: ['#6a4fd0', '#f07f9c', '#ffdc8c'],
    hills: '#d98aa0',
    trees: '#a45f94',
    ground: ['#a8cf5c', '#58964c'],
  },
  dusk: {
    sky: ['#3a2a8c', '#b0489c', '#ff9c5c'],
    hills: '#8a4490',
    trees: '#58347c',
    ground: ['#6c9c58', '#3c6a4c'],
  },
  fair: {
    sky: ['#b8284c', '#f0603c', '#ffcf6a'],
    hills: '#e88a54',
    trees: '#c25c48',
    ground: ['#e8b868', '#b87c48'],
  },
  mint: {
    sky: ['#136c94', '#2cb8b0', '#c8f8d0'],
    hills: '#62c8ac',
    trees: '#2c9884',
    ground: ['#9cdc64', '#4ca850'],
  },
  night: {
    sky: ['#171250', '#35288c', '#6c4cc0'],
    hills: '#3c2f8c',
    trees: '#282064',
    ground: ['#3f6c78', '#26405c'],
    isNight: true,
  },
} satisfies Record<string, Light>;

/**
 * Paints one drawing once for each stand, in the shared palette. A stand is x, y and an optional
 * scale, so `coinMound` with two stands gives two mounds.
 */
export const things = (drawing: Drawing, ...stands: Stand[]): Painting =>
  stamps(drawing, palette, stands, 0.85);

/**
 * The list runs from back to front, so its order is the depth. The trees have their feet at 338,
 * just under the lowest dip of the ground at 337, and the ground must come after them to cover
 * those feet. The shadow comes last because the scene's main object is painted over it.
 */
export function landscape({ sky, hills, trees, ground, isNight }: Light): Painting {
  // One roller serves the stars first and the trees after them. The stars are rolled by day as
  // well, although only night paints them, so that the trees draw the same numbers in each light.
  // Skipping or moving that call would shift the trees.
  const roll = dice(7);
  const stars = starField(roll, 36, [10, 966], [10, 230]);
  // Twelve wedges around (750, 250), each 15 degrees wide with a gap of 15 after it. For i = 0 the
  // tips are at 0 and 15 degrees, which gives `M750 250 L1170 250 L1156 359Z`. The radius of 420
  // carries some tips past the picture's edge.
  const rays = times(12, (i) => {
    const tip = (turn: number) =>
      `${(750 + 420 * Math.cos(turn)).toFixed(0)} ${(250 + 420 * Math.sin(turn)).toFixed(0)}`;
    return `M750 250 L${tip((i * Math.PI) / 6)} L${tip(((i + 0.5) * Math.PI) / 6)}Z`;
  });
  return [
    wash(sky, band(0, GROUND)),
    isNight
      ? wash('#fff6c8', ...stars)
      : stamps(cloud, { cloud: '#ffffff', belly: '#dfe6fb' }, [
          [930, 70, 0.6],
          [560, 190, 0.4],
        ]),
    wash('#ffffff1c', ...rays),
    wash(
      hills,
      ridge((x) => 268 + 26 * Math.sin(x / 105 + 1), GROUND + 10),
    ),
    stamps(
      farPine,
      { leaf: trees },
      times(21, (i) => [i * 48 + roll(-12, 12), GROUND + 8, roll(0.3, 0.5)]),
    ),
    wash(
      ground,
      ridge((x) => GROUND + 7 * Math.sin(x / 140), BANNER.h + 4),
    ),
    wash('#1b173038', oval(752, 384, 200, 20)),
  ];
}

/**
 * The offsets are added to the stand at (590, 120), so the glints land between x 570 and 930 and
 * stay out of the title's half.
 */
export const sparkles = () =>
  things([glint(0, 0, 16), glint(300, -50, 12), glint(340, 90, 9), glint(-20, 120, 9)], [590, 120]);

/** A string of pennants across the upper right corner. */
const bunting = () =>
  things(
    [
      line('M0 0 Q210 96 440 30', 4),
      ['red', 'yellow', 'sky', 'green', 'rose', 'yellow', 'violet'].map((slot, i) => {
        // Seven pennants at eighths of the string, from 1/8 to 7/8, so that none hangs on an end.
        // Another pennant in the list needs a larger divisor.
        const t = (i + 1) / 8;
        // The same curve as the string's `Q210 96 440 30`, solved for x and y, so a change to that
        // path must be repeated here. At t = 0.5 the pennant hangs at (215, 55.5). The turn goes
        // from 22 down to -20 and roughly follows the string's slope.
        return put(
          [440 * t - 20 * t * (1 - t), 192 * t * (1 - t) + 30 * t * t, 22 - 42 * t],
          form(slot, 'M-21 0 L21 0 L0 46Z'),
        );
      }),
    ],
    [548, 4],
  );

/**
 * A sheet centred on (0, 0), with its top edge at -50. The pin is drawn last so that it stays
 * above whatever is written.
 */
const note = (...written: Drawing[]): Drawing => [
  form('paper', box(0, 0, 78, 100, 4)),
  written,
  trim('red', oval(0, -46, 7)),
];

/**
 * Strokes 48 long that stand for lines of text, one at each given height, measured from the middle
 * of the note.
 */
const writing = (...heights: number[]): Drawing =>
  heights.map((y) => flat('bronze', stroke(`M-24 ${y} L24 ${y}`, 5)));

/**
 * `both` mirrors what it gets, so only the right ear, eye and brow are described. The writing
 * starts at 25, below the head, which ends at 12.
 */
const wantedGoblin: Drawing = [
  both(trim('green', 'M16 -16 L36 -26 L22 0Z')),
  trim('green', oval(0, -8, 22, 20)),
  both(trim('yellow', oval(9, -11, 5.5)), flat('ink', oval(9, -11, 2.4)), line('M3 -16 L16 -21', 3)),
  trim('white', 'M-10 0 L10 0 L6 7 L-6 7Z'),
  writing(25, 37),
];

/** Stands on (0, 0). */
const questBoard = (roof: string): Drawing => [
  both(form('wood-', box(132, -120, 26, 244, 6))),
  form('wood', box(0, -150, 300, 170, 10)),
  [-192, -150, -108].map((y) => line(`M-140 ${y} L140 ${y}`, 2.4, 'wood--')),
  form(roof, 'M-140 -296 L140 -296 L182 -228 L-182 -228Z'),
  [-105, -35, 35, 105].map((x) => line(`M${x * 0.9} -290 L${x * 1.15} -234`, 3, `${roof}-`)),
  form('gold', box(0, -298, 300, 16, 8)),
  put([-94, -148, -6], note(writing(-22, -8, 6), put([12, 28, 0, 0.34], tick()))),
  put([0, -146, 3, 1.16], note(wantedGoblin)),
  put([96, -150, 8], note(put([0, -8, 0, 0.5], coins), writing(32))),
];

/**
 * The big present is painted before the two small ones, which stand lower and overlap it as if
 * they were nearer.
 */
const presents = (big: string, left: string, right: string): Painting => [
  bunting(),
  things(put([0, 0, 4], present(big)), [765, 262, 2.2]),
  things(put([0, 0, -10], present(left, 'rose')), [618, 332, 1.2]),
  things(put([0, 0, 9], present(right, 'white')), [896, 338, 1.05]),
];

const bushes = () =>
  stamps(bush, { leaf: '#58b848' }, [
    [950, 396, 0.6],
    [560, 392, -0.45],
  ]);

/**
 * `roof` colours the board, while the cottage keeps its own tiles. It must name a palette slot
 * that also has a darker partner, since the board draws its roof seams with `${roof}-`.
 */
const village = (roof: string): Painting => [
  stamps(cottage('tile'), TOWN, [[520, 344, 0.55]]),
  things(questBoard(roof), [770, 384, 1.06]),
  bushes(),
];

/** A road that climbs past pennants to a tower. */
const trail = (): Painting => [
  wash(['#9cdc64', '#58ac4c'], 'M500 345 C620 330 700 210 850 205 C920 205 970 240 990 260 L990 350Z'),
  wash(
    '#f3dca0',
    'M500 420 C640 370 820 360 770 305 C740 268 820 250 850 214 L868 214 C850 260 790 275 826 305 C890 380 720 390 660 420Z',
  ),
  stamps(tower(46, 90), TOWN, [[862, 224, 0.72]]),
  stamps(flag(0.2), { ...TOWN, cloth: '#f0454f' }, [
    [770, 222, 0.42],
    [880, 282, 0.52],
  ]),
];

/**
 * The cards come first, so the diamonds and the stamina drawing lie over them. The scene table
 * calls this without an argument and gets the default stand; a caller may pass another.
 */
export const monthCards = (potion: Stand = [890, 346, 0.9]): Painting => [
  things(
    scatter(
      [
        [-34, 6, -16],
        [34, 0, 14],
      ],
      moonCard,
    ),
    [760, 220, 2.2],
  ),
  things(diamondMound, [640, 356, 1.1]),
  things(stamina, potion),
];

/**
 * Each key becomes part of a picture's name and a member of `BannerName`. The second entry is a
 * function, so nothing is painted while the table is built. `trail` and `monthCards` are read
 * right here, however, so they must be defined above it.
 */
const scenes = {
  1: [lights.mint, () => presents('red', 'yellow', 'blue')],
  2: [lights.day, () => presents('violet', 'teal', 'orange')],
  3: [lights.dusk, () => presents('gold', 'blue', 'red')],
  4: [
    lights.dawn,
    () => [
      things(sun, [880, 120, 1.5]),
      things(put([0, 0, -5], calendar), [745, 258, 2.6]),
      things(alarmClock, [900, 334, 1.1]),
      things(coins, [606, 350, 0.9]),
    ],
  ],
  5: [lights.day, () => village('red')],
  6: [lights.dusk, () => village('blue')],
  7: [
    lights.night,
    () => [
      things(openChest('red', 'gold', put([0, -20, 0, 0.8], diamondMound)), [765, 270, 2.3]),
      things(coinMound, [618, 356, 1.2], [900, 360, 1.1]),
    ],
  ],
  8: [lights.night, monthCards],
  9: [
    lights.fair,
    () => [
      bunting(),
      things(stall, [770, 256, 2.6]),
      things(chest('blue', 'gold'), [612, 346, 1]),
      things(priceTag, [908, 336, 1]),
      things(scroll('red'), [700, 368, 0.6]),
    ],
  ],
  seven: [lights.day, trail],
  levels: [
    lights.fair,
    () => [
      things(put([0, 0, 24], sword), [880, 270, 2]),
      things(trophy(), [750, 262, 2.5]),
      things(chest('violet', 'gold', 'sky'), [606, 346, 1]),
    ],
  ],
  fourteen: [
    lights.dawn,
    () => [
      bunting(),
      things(present('red'), [598, 346, 0.95]),
      things(put([0, 0, 8], present('sky', 'rose')), [912, 340, 1.05]),
    ],
  ],
} satisfies Record<string, readonly [Light, () => Painting]>;

/**
 * Taken from the table's keys, so a screen that asks for a scene that does not exist fails to
 * compile.
 */
export type BannerName = keyof typeof scenes;

/**
 * Names such as `Tasks/banner_seven` are what `bannerArt` asks for behind the `MorvBundle/`
 * prefix, so both must change together. The sparkles come after the scene and thus glitter on top
 * of it.
 */
export const pictures: Pictures = Object.fromEntries(
  Object.entries(scenes).map(([name, [light, scene]]) => [
    `Tasks/banner_${name}`,
    () => backdrop(0, BANNER.h, () => [landscape(light), scene(), sparkles()], BANNER.w),
  ]),
);
