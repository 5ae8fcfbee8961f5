/** The scene of the loading screen and the login. It is part of the first load, so it uses few figures. */
import type { DrawnFigure } from '#bundles/art/DrawnFigure';
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  line,
  lit,
  oval,
  type Point,
  star,
  stroke,
  trim,
  wave,
  whole,
} from '#bundles/art/pen';
import minotaur from '#bundles/creature/bosses/minotaur';
import oldWizard from '#bundles/creature/heroes/outfits/oldWizard';
import bat from '#bundles/creature/monsters/bat';
import goblin from '#bundles/creature/monsters/goblin';
import orc from '#bundles/creature/monsters/orc';
import skeleton from '#bundles/creature/monsters/skeleton';
import { bare } from '#bundles/kit/Layout';
import { part } from '#bundles/kit/Ui';
import {
  backdrop,
  band,
  type Dice,
  dice,
  HEIGHT,
  type Painting,
  ridge,
  type Stand,
  stamps,
  times,
  WIDTH,
  wash,
} from '#bundles/scenes/backdrop';
import { banner, cloud, farPine, flame, mountains, tufts } from '#bundles/scenes/props';
import {
  actor,
  at,
  drifting,
  emitter,
  flipBook,
  halo,
  moved,
  prop,
  resized,
  strip,
} from '#bundles/scenes/staging';
import type { Piece } from '#engine/layout';
import type { ParticleSpec } from '#engine/motion/Particles';
import { Cover } from '#engine/widgets/Cover';

const MOON: Point = [770, 770];
/**
 * The painted ring in `wall` and the glow, the magic and the old man in `rampart` all take this
 * point, so he stays in the middle of his ring when it moves.
 */
const HERO: Point = [548, 1350];

/**
 * Ends at 1120 while the land begins at 640, so there is sky behind the gaps between the peaks.
 */
const sky = backdrop(0, 1120, () => {
  // The power of 1.5 on the height of the stars crowds them towards the top: a roll of 0.5 gives
  // about 269 instead of 380. The moon is painted after them and covers those behind it.
  const roll = dice(7);
  const [x, y] = MOON;
  return [
    wash(['#191545', '#28226b', '#4a3296', '#8a449e', '#de6488', '#ffab70'], band(0, 1120)),
    wash(
      ['#ffffff', '#ffffff10'],
      ...times(120, () => oval(roll(0, WIDTH), roll(0, 1) ** 1.5 * 760, roll(1.2, 3.4))),
    ),
    [330, 260, 200].map((radius) => wash('#ffe2b016', oval(x, y, radius))),
    wash(['#fffbe2', '#ffd795'], oval(x, y, 150)),
    wash(
      '#e8a87850',
      oval(x + 62, y - 52, 30),
      oval(x - 58, y - 66, 17),
      oval(x + 96, y + 26, 15),
      oval(x - 20, y + 30, 38),
    ),
  ];
});

/** Where the horde comes from. */
const darkTower: Drawing = [
  flat(
    '#3a2668',
    whole('M0 -230 L20 -160 L14 -160 L16 -80 L34 -70 L32 -104 L44 -146 L56 -104 L54 -30 L96 40 L0 40'),
  ),
  lit('#ff7ad0', oval(0, -136, 4, 9)),
  both(lit('#ff7ad0', oval(44, -86, 3, 6))),
];

/**
 * Reaches down to 1290, past the start of the wall at 1180, so no gap shows between the merlons.
 */
const land = backdrop(640, 1290, () => {
  // Both forests and the grass take their numbers from these dice in turn, so changing the first
  // forest also changes the later ones.
  const roll = dice(3);
  const forest = (leaf: string, y: number, scale: number, count: number) =>
    stamps(
      farPine,
      { leaf },
      times(count, (i): Stand => {
        // The width is split into `count` equal parts with one tree somewhere in each, which
        // avoids both bare stretches and heaps.
        const x = ((i + roll(0.1, 0.9)) * WIDTH) / count;
        // The last factor is 0.6 in the middle and about 1.37 at the edges. Low trees in the
        // middle keep the view of the road open.
        return [x, y + roll(-8, 8), scale * roll(0.8, 1.1) * (0.6 + Math.abs(x - 540) / 700)];
      }),
    );
  // The nearer forest follows the road, so its trees stand in front of it. The last wash is a band
  // of mist that is clear at 980 and 1180 and strongest halfway.
  return [
    mountains(
      [
        [70, 760, 330],
        [1030, 790, 300],
        [400, 830, 300],
        [720, 900, 260],
      ],
      1080,
      { rock: '#63409c', haze: '#c2608e', shade: '#2a1c6070', cap: '#f5b8d0a0' },
    ),
    stamps(darkTower, {}, [[985, 900, 0.9]]),
    forest('#584088', 1066, 0.55, 30),
    wash(
      ['#3c4c74', '#2c6460', '#38805a'],
      ridge((x) => 1056 + 10 * Math.sin(x / 130), 1290),
    ),
    wash(['#8a6a88', '#96764e'], 'M500 1050 L590 1050 Q640 1150 860 1290 L220 1290 Q460 1150 500 1050Z'),
    forest('#2e4470', 1100, 0.85, 18),
    wash('#8ed07840', ...tufts(roll, 40, 1120, 1260)),
    wash(['#e070c000', '#e070c038', '#e070c000'], band(980, 1180)),
  ];
});

/**
 * Paints only the stones and leaves the joints open, so the caller must lay a plain band beneath
 * them first.
 */
function courses(roll: Dice, top: number, rows: number, height: number, colors: readonly string[]): Painting {
  return times(rows, (row) => {
    const stones: Painting[] = [];
    const y = top + row * height;
    // Each row starts at a random place left of the picture, which shifts the joints from row to
    // row. The loop goes on until a stone has passed the right edge; it ends because every stone
    // is at least 112 wide.
    for (let x = -roll(20, 130); x < WIDTH; ) {
      const width = roll(112, 176);
      // Stones are 7 smaller than their place in both directions, and that strip is the joint. The
      // pale line near the top of each is the light on its upper edge.
      stones.push(
        wash(
          colors[Math.floor(roll(0, colors.length))],
          box(x + width / 2, y + height / 2, width - 7, height - 7, 11),
        ),
        wash('#ffffff1c', box(x + width / 2, y + 9, width - 24, 5, 2)),
      );
      x += width;
    }
    return stones;
  });
}

/**
 * Stamped at scale 1.15 it is about 108 wide, so with 142 from one to the next `wall` leaves
 * openings of 34.
 */
const merlon: Drawing = [
  form('stone', box(0, -36, 94, 78, 10)),
  flat('stone+', box(0, -62, 92, 24, 9)),
  line('M-18 -30 L12 -30', 2.4, 'stone-'),
];

/**
 * The gold rim is at -62. At a foot of 1372 that is y = 1310, and the flames in `rampart` start at
 * 1304, within the thickness of the rim.
 */
const brazier: Drawing = [
  flat('ink', oval(0, 4, 50, 13), 0.3),
  form('iron', 'M-26 4 L-10 -34 L10 -34 L26 4 Q0 12 -26 4Z'),
  form('iron', 'M-44 -62 L44 -62 Q40 -26 0 -26 Q-40 -26 -44 -62Z'),
  form('gold', stroke('M-43 -62 L43 -62', 13)),
];

/**
 * Shared by the painted bowls in `wall` and the fire in `rampart`. The two lie equally far from
 * the middle, 540.
 */
const BRAZIERS = [114, 966];

const wall = backdrop(1180, HEIGHT, () => {
  const roll = dice(5);
  const [x, y] = HERO;
  const palette = { stone: '#a59ec8', iron: '#5f5882' };
  // Two rows of 46 fill the walkway from 1302 to 1394, and 11 rows of 68 reach from 1424 to 2172.
  // The stones stamped at 1406 cover 1389 to 1423 and thereby hide the seam at 1400. Dark washes
  // follow the stones they shade, and the ring comes last so that nothing dims it.
  return [
    stamps(trim('#847caa', band(1250, 1300)), {}, [[0, 0]], 2.2),
    wash('#c2bbdc', band(1250, 1266)),
    stamps(
      merlon,
      palette,
      times(8, (i) => [43 + i * 142, 1276]),
      1.15,
    ),
    wash('#686190', band(1300, 1400)),
    courses(roll, 1302, 2, 46, ['#9790ba', '#8e87b2', '#a099c2']),
    wash(['#2a245080', '#2a245000'], band(1302, 1346)),
    wash('#332d55', band(1400, HEIGHT)),
    courses(roll, 1424, 11, 68, ['#5c5585', '#544d7c', '#645d8e']),
    wash(['#1b173080', '#1b173000'], band(1420, 1500)),
    wash(['#1b173000', '#1b173070', '#1b1730e0'], band(1560, HEIGHT)),
    stamps(
      form('stone', box(0, 0, 158, 34, 8)),
      palette,
      times(7, (i) => [48 + i * 164, 1406]),
    ),
    stamps(
      brazier,
      palette,
      BRAZIERS.map((across) => [across, 1372]),
    ),
    wash('#2c40c0b0', oval(x, y, 176, 34)),
    stamps(
      [lit('#7ce4ff', stroke(oval(0, 0, 176, 34), 6)), flat('#d8fbff', stroke(oval(0, 0, 140, 25), 2.5))],
      {},
      [[x, y]],
    ),
  ];
});

/**
 * A few moving stars on top of the 120 that are painted into the sky.
 */
const TWINKLES: readonly Stand[] = [
  [210, 130, 1],
  [470, 84, 0.7],
  [700, 170, 1.1],
  [1010, 330, 0.8],
  [60, 380, 0.9],
  [130, 620, 0.6],
];

function heavens(): Piece[] {
  const twinkle = prop(lit('#fff6d0', star(0, 0, 17, 4, 0.24)));
  const high = prop(cloud, { cloud: '#5a44a6', belly: '#7a4ea8' });
  const low = prop(cloud, { cloud: '#b45ca0', belly: '#f08c96' });
  return [
    strip(sky),
    ...TWINKLES.map((stand, i) => {
      // One function serves both directions, so the star keeps its shape as it grows and shrinks.
      // The offset of 0.37 for each star keeps them out of step.
      const size = (time: number) => 0.75 + 0.35 * wave(time / 2.6, i * 0.37);
      return at(
        stand,
        moved((time) => ({ sx: size(time), sy: size(time) }), twinkle),
      );
    }),
    drifting([110, 270, 0.9], 7, high),
    drifting([900, 540, -1.1], 10, high),
    drifting([150, 760, 1.15], 14, low),
    drifting([880, 880, -0.9], 9, low),
  ];
}

function horde(): Piece[] {
  // Each figure is resized once here and then shared by all the actors that show it.
  const [goblins, skeletons, orcs] = [goblin, skeleton, orc].map((figure) => resized(figure, 1.2));
  // The scale follows from the height: 1096 gives 0.49 and 1104 gives 0.51, so whoever stands
  // lower looks nearer. `y` must stay above 900, where the scale reaches zero. Taking `lead` from
  // x keeps the runners out of step.
  const far = (figure: DrawnFigure, x: number, y: number) =>
    at([x, y, (y - 900) / 400], actor(figure, { clip: 'run', lead: x / 97, color: '#a48cd0' }));
  const near = (figure: DrawnFigure, stand: Stand, strikesEvery: number) =>
    at(stand, actor(figure, { strikesEvery, lead: stand[0] / 130, color: '#f0e4ff' }));
  // Sideways and upward motion have different periods, 7 and 3.1, so a bat wanders instead of
  // swinging along one line.
  const flying = (stand: Stand, lag: number) =>
    at(
      stand,
      moved(
        (time) => ({ x: 36 * wave(time / 7, lag), y: 18 * wave(time / 3.1, lag) }),
        actor(bat, { clip: 'run', lead: lag, color: '#e4d4ff' }),
      ),
    );
  // Listed from far to near, with the halo just before the minotaur so that it glows behind him.
  // The near figures stand between 1226 and 1250, and the wall, which `nightWatch` adds after the
  // horde, covers their feet.
  return [
    flying([850, 720, 0.55], 0.7),
    flying([716, 820, 0.8], 0),
    flying([860, 950, 0.95], 0.35),
    far(skeletons, 700, 1096),
    far(goblins, 850, 1098),
    far(skeletons, 940, 1094),
    far(goblins, 1030, 1104),
    at([270, 940, 3.6], halo('#ff4a90')),
    at([272, 1160], actor(resized(minotaur, 1.2), { strikesEvery: 9.6, lead: 4, color: '#e4ccf0' })),
    near(skeletons, [990, 1236, 0.95], 5.3),
    near(orcs, [806, 1232], 6.1),
    near(goblins, [70, 1226, -0.9], 4.3),
    near(goblins, [244, 1250, 0.95], 3.7),
  ];
}

/**
 * The spread of 22 stays well within the bowl of the brazier, which is 44 wide on either side.
 */
const EMBERS: ParticleSpec = {
  rate: 6,
  life: [0.8, 1.6],
  speed: [60, 130],
  angle: [70, 110],
  size: [11, 2],
  colors: ['#ffe27a', '#ff5a24'],
  spread: 22,
  glow: true,
};

/**
 * The spread of 130 stays within the ring on the floor, which reaches 176 to either side.
 */
const MAGIC: ParticleSpec = {
  rate: 9,
  life: [1, 1.8],
  speed: [50, 110],
  angle: [84, 96],
  size: [26, 4],
  colors: ['#e8fdff', '#38c8ff'],
  spread: 130,
  shape: 'star',
  glow: true,
};

function rampart(): Piece[] {
  const fire = flipBook(flame, 0.8);
  const hanging = flipBook(banner, 1.6, { cloth: '#4672f0' });
  const warmth = halo('#ff8a20');
  // Two waves of different speed make the light look irregular. Their shares, 0.12 and 0.08, add
  // up to 0.2, so around 0.8 the alpha does not rise above 1.
  const flicker = (time: number) => ({ alpha: 0.8 + 0.12 * wave(time * 1.7) + 0.08 * wave(time * 4.3) });
  const [x, y] = HERO;
  // The wall comes first, since everything else here stands before it or hangs on it. Each fire
  // lies over its glow, and the hero is last, in front of his light and the stars. The phase i / 3
  // keeps the two fires from burning alike, though both glows flicker together.
  return [
    strip(wall),
    ...BRAZIERS.flatMap((across, i) => [
      at([across, 1280, 1.7], moved(flicker, warmth)),
      at([across, 1304, 0.95], fire(i / 3), emitter(EMBERS)),
    ]),
    at([119, 1436], hanging()),
    at([961, 1436], hanging(0.4)),
    at(
      [x, y - 210, 3.1],
      moved((time) => ({ alpha: 0.7 + 0.2 * wave(time / 2.4) }), halo('#58d0ff')),
    ),
    at([x, y - 130], emitter(MAGIC)),
    at(HERO, actor(resized(oldWizard.front, 2.2), { strikesEvery: 4.8, lead: 2.4 })),
  ];
}

/** The horde gathers at dusk, and one old man stands on the wall. */
export const nightWatch = bare((ui) =>
  ui.node(
    { name: 'NightWatch', w: WIDTH, h: HEIGHT, with: [part(Cover)] },
    ...heavens(),
    strip(land),
    ...horde(),
    ...rampart(),
  ),
);
