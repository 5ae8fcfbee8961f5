/** The places where the races are run. Each is painted as a banner and as an arena; y runs downwards. */
import { both, box, type Drawing, form, oval, put } from '#bundles/art/pen';
import { crossedSwords, banner as pennant, shield, sword } from '#bundles/icons/arms';
import { openChest } from '#bundles/icons/chests';
import { trophy } from '#bundles/icons/city';
import { crystals, diamond, gemHeap } from '#bundles/icons/gems';
import { scroll } from '#bundles/icons/goods';
import { palette } from '#bundles/icons/icon';
import { arrowUp, glint, plumpStar } from '#bundles/icons/signs';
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
import { TOWN, tower } from '#bundles/scenes/buildings';
import { bush, cloud, farPine, flag, flame, mountains, starField } from '#bundles/scenes/props';
import { BANNER, things } from '#bundles/screens/tasks/banners';
import type { Colors, Picture } from '#engine/Picture';

/**
 * The size of an arena in the painting's points. The stands in `arenaOf` are fixed numbers that
 * fit it.
 */
export const ARENA = { w: 1080, h: 820 } as const;

/**
 * A place is mostly data, and `landscape` paints it for both formats. Only `distance` is a
 * function, because the horizon lies at 330 in a banner and at 660 in an arena.
 */
export interface Place {
  sky: Colors;
  ground: Colors;
  /** The colours behind the screen's board. */
  hall: Colors;
  /** What stands on the horizon, at the given height. */
  distance(horizon: number): Painting;
  /** Stands on (0, 0), at either side. */
  post: Drawing;
  /** About 140 units across. */
  emblem: Drawing;
}

function specks(color: string, count: number, bottom: number): Painting {
  // The count is also the seed, so one speck more or less scatters all of them anew.
  const roll = dice(count);
  return wash(color, ...starField(roll, count, [10, 1070], [10, bottom], [3, 9]));
}

/**
 * The second numbers are shares of the horizon, so banner and arena show the same skyline. The
 * base lies 10 below the horizon, where the ground, whose edge dips by 6 at most, covers it.
 */
const peaks = (horizon: number, colors: Parameters<typeof mountains>[2]) =>
  mountains(
    [
      [90, horizon * 0.5, 260],
      [980, horizon * 0.42, 300],
      [400, horizon * 0.64, 240],
      [700, horizon * 0.56, 260],
    ],
    horizon + 10,
    colors,
  );

const highlands: Place = {
  sky: ['#2a5cd8', '#58a8f8', '#d0f0ff'],
  ground: ['#8ad85c', '#46a048'],
  hall: ['#2f7a58', '#1c4448', '#182840'],
  // The 24 pines stand 47 apart, from x 0 to 1081. The remainder by 5 varies their size without
  // dice: 0.32, 0.42, 0.52, 0.37, 0.47, and then again from the start.
  distance: (horizon) => [
    stamps(cloud, { cloud: '#ffffff', belly: '#dfe6fb' }, [
      [940, horizon * 0.3, 0.6],
      [600, horizon * 0.48, 0.4],
    ]),
    peaks(horizon, { rock: '#7f9fe0', haze: '#b4dcf4', shade: '#5f78c8', cap: '#ffffff' }),
    stamps(
      farPine,
      { leaf: '#3f9c86' },
      times(24, (i) => [i * 47, horizon + 8, 0.32 + ((i * 7) % 5) * 0.05]),
    ),
    stamps(tower(46, 90), TOWN, [[960, horizon + 6, 0.7]]),
  ],
  post: [put([0, 0, 0, 1.5], flag(0.2)), put([6, 6, 0, 0.6], bush)],
  emblem: [
    both(put([44, -4, 22, 0.78], pennant('red'))),
    put([0, 6, 0, 0.98], trophy()),
    put([0, -58, 0, 0.3], plumpStar()),
  ],
};

/**
 * The bowl is painted after the flame to cover its lower end, so the fire burns inside it.
 */
const brazier: Drawing = [
  form('slate', box(0, -44, 30, 88, 4)),
  form('iron', box(0, -6, 64, 18, 5)),
  put([0, -108, 0, 1.05], flame(0.1)),
  form('gold', 'M-48 -114 L48 -114 Q44 -78 0 -76 Q-44 -78 -48 -114Z'),
];

const volcano: Place = {
  sky: ['#4a1440', '#c8303c', '#ffa040'],
  ground: ['#8a4a48', '#4c2840'],
  hall: ['#7a2c38', '#481c38', '#24142c'],
  distance: (horizon) => [
    peaks(horizon, { rock: '#5c2444', haze: '#c4504a', shade: '#3c1838', cap: '#ffb43c' }),
    specks('#ffd070', 34, horizon),
  ],
  post: brazier,
  emblem: [
    put([0, -4, 0, 1.3], crossedSwords),
    put([0, 6, 0, 0.86], shield('red', put([0, -2, 0, 0.56], arrowUp('yellow')))),
  ],
};

/**
 * A row of 15 spikes with their bases at `from`. A negative `reach` makes them stand up, a
 * positive one hang down. With a horizon of 330, `from` 340 and `reach` -165 put the tips between
 * y 175 and about 282.
 */
function spikes(color: string, seed: number, from: number, reach: number): Painting {
  const roll = dice(seed);
  return wash(
    color,
    ...times(15, (i) => {
      // Each spike rolls three times: for its place, the lean of its tip and its length. Another
      // order or an extra roll would change every spike after it.
      const x = i * 78 + roll(-20, 20);
      return `M${x - 52} ${from} L${x + 52} ${from} L${x + roll(-8, 8)} ${from + reach * roll(0.35, 1)}Z`;
    }),
  );
}

const cavern: Place = {
  sky: ['#161450', '#28489c', '#40d0d0'],
  ground: ['#5a58b0', '#302c70'],
  hall: ['#34388c', '#24225c', '#161438'],
  // Painted from far to near: two rows rise from behind the ground, two hang from the upper edge,
  // and the crystals stand in front.
  distance: (horizon) => [
    spikes('#2c78b4', 3, horizon + 10, -horizon * 0.5),
    spikes('#34449c', 5, horizon + 10, -horizon * 0.24),
    spikes('#1c2468', 8, 0, horizon * 0.34),
    spikes('#120f3c', 2, 0, horizon * 0.16),
    specks('#b8fff8', 30, horizon),
    things(crystals('teal'), [560, horizon - 16, 0.6], [190, horizon - 20, -0.7], [900, horizon - 22, 0.7]),
  ],
  post: [put([-6, -62, -6, 1.3], crystals('magenta')), put([34, -22, 14, 0.6], crystals('sky'))],
  emblem: [
    put([0, 14, 0, 0.95], openChest('violet', 'gold', put([0, -20, 0, 0.8], gemHeap('rose')))),
    put([-56, -34, -18, 0.36], diamond('green')),
    put([58, -40, 16, 0.42], diamond('sky')),
  ],
};

/**
 * Takes `post` and `hall` from the highlands, so a change to those shows here too. The spread must
 * stay first, or it would undo the fields below it.
 */
const tourney: Place = {
  ...highlands,
  sky: ['#1c1460', '#5434ac', '#e078b8'],
  ground: ['#5c7c88', '#2c4060'],
  distance: (horizon) => [
    specks('#fff6c8', 40, horizon * 0.7),
    peaks(horizon, { rock: '#463490', haze: '#9858b0', shade: '#30246c', cap: '#d8c8ff' }),
  ],
  emblem: [both(put([36, 0, 28, 1.05], sword)), put([0, 8], trophy())],
};

/**
 * The keys become parts of picture names such as `Races/arena_volcano`, so renaming one renames
 * its pictures.
 */
export const places = { highlands, volcano, cavern, tourney };

function landscape(
  { sky, ground, distance }: Place,
  height: number,
  horizon: number,
  [x, y]: Stand,
): Painting {
  const tip = (turn: number) => `${x + 900 * Math.cos(turn)} ${y + 900 * Math.sin(turn)}`;
  // 14 rays from the stand given, each half as wide as its share of the circle, so light and gap
  // alternate evenly. They reach 900 out and are hidden by whatever is painted later.
  const rays = times(14, (i) => `M${x} ${y} L${tip((i * Math.PI) / 7)} L${tip(((i + 0.5) * Math.PI) / 7)}Z`);
  // The sky goes 12 below the horizon because the ground's edge dips by up to 6, which would
  // otherwise leave a gap. Adding `00` makes the first colour transparent, so a sky must begin
  // with a colour of six hex digits.
  return [
    wash(sky, band(0, horizon + 12)),
    wash('#ffffff14', ...rays),
    wash([sky[0], `${sky[0]}00`], band(0, horizon * 0.3)),
    distance(horizon),
    wash(
      ground,
      ridge((across) => horizon + 6 * Math.sin(across / 140), height + 4),
    ),
  ];
}

/**
 * `cloth` and `leaf` follow the spread to override the icons' colours, so flags and bushes look
 * the same in every place.
 */
const withCloth = (drawing: Drawing, ...stands: Stand[]) =>
  stamps(drawing, { ...palette, cloth: '#f0454f', leaf: '#58b848' }, stands, 0.85);

/** The left half stays calm for the texts. */
export function bannerOf(place: Place): Picture {
  const { w, h } = BANNER;
  // The rays start from (760, 240), where the emblem stands too, so move both together. At a scale
  // of 2.3 an emblem about 140 across takes up some 322, from about x 599 to 921. The glints are
  // drawn around their own origin at (600, 110).
  const paint = () => [
    landscape(place, h, 330, [760, 240]),
    wash('#1b173040', oval(760, 384, 150, 18)),
    withCloth(place.post, [930, 396, 0.9]),
    things(place.emblem, [760, 240, 2.3]),
    things([glint(0, 0, 16), glint(300, -40, 12), glint(-14, 130, 9)], [600, 110]),
  ];
  return backdrop(0, h, paint, w);
}

/**
 * The posts stand 56 from either side of the 1080, and the negative scale mirrors the right one.
 * The emblem is left out here.
 */
export const arenaOf = (place: Place): Picture =>
  backdrop(0, ARENA.h, () => [
    landscape(place, ARENA.h, 660, [540, 560]),
    withCloth(place.post, [56, 770, 1.15], [1024, 770, -1.15]),
  ]);

/** By the `banner` of a race's template. */
const banners: Readonly<Record<number, Place>> = { 2: highlands, 3: volcano, 5: cavern };

/**
 * A number without an entry falls back to the tourney: 3 gives the volcano, 4 the tourney.
 */
export const raceBanner = (number: number): Picture => bannerOf(banners[number] ?? tourney);

/** The limited events' banner. */
export const limitBanner = (): Picture =>
  bannerOf({
    ...tourney,
    emblem: [both(put([46, 12, 24, 0.66], scroll('red'))), put([0, 4], trophy())],
  });
