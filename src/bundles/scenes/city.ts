/** The scene behind the city's pages. The focus is in its upper half, which their panels leave visible. */
import {
  both,
  box,
  type Drawing,
  eased,
  flat,
  form,
  line,
  type Outline,
  oval,
  type Point,
  puff,
  put,
  star,
  stroke,
  trim,
  up,
  wave,
} from '#bundles/art/pen';
import { outfits } from '#bundles/creature/heroes/outfits';
import oldWizard from '#bundles/creature/heroes/outfits/oldWizard';
import goblin from '#bundles/creature/monsters/goblin';
import mushroom from '#bundles/creature/monsters/mushroom';
import slime from '#bundles/creature/monsters/slime';
import { bare } from '#bundles/kit/Layout';
import {
  backdrop,
  band,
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
import {
  bridge,
  castle,
  cottage,
  fence,
  GATEHOUSE,
  mill,
  sails,
  TOWERS,
  TOWN,
  tipOf,
} from '#bundles/scenes/buildings';
import { banner, bush, cloud, farPine, flag, mountains, pine, tufts } from '#bundles/scenes/props';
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
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMPlayerSkin } from '#main/tables/hero/ExcelMPlayerSkin';

const { sin } = Math;

/** The scene stands this much above the screen, so that the gate shows over the level list. */
const LIFT = 110;
/**
 * With the scene raised by `LIFT`, the land has to reach this much further down, or a gap would
 * open at the foot of the screen. `citySky` is not raised, so it subtracts `LIFT` from its heights
 * instead.
 */
const BOTTOM = HEIGHT + LIFT;
const SUN: Point = [800, 440];
/** Small enough to leave the sky behind the row of event buttons clear. */
const CASTLE: Required<Stand> = [540, 1130, 0.78];
/**
 * The mill is painted at scale 1, so `villageLife` can put the sails 170 above this point without
 * scaling the offset.
 */
const MILL: Point = [890, 1560];
/**
 * Read twice: `land` paints the houses here and `villageLife` places the smoke over their
 * chimneys. The scale must be given, since the offset of the smoke is multiplied by it.
 */
const COTTAGES: readonly (readonly [roof: string, stand: Required<Stand>])[] = [
  ['thatch', [92, 1480, 0.85]],
  ['tile', [250, 1560, 1.05]],
];

/** The screen's own picture; `city` lies on top of it. */
export const citySky = backdrop(0, HEIGHT, () => [
  wash(['#3558d0', '#4a8cf0', '#7cc4ff', '#c4ecff', '#fff0c8'], band(0, 1060 - LIFT)),
  wash('#fff0c8', band(1058 - LIFT, HEIGHT)),
]);

/**
 * The upper edge of the river; y grows downwards. The square term raises the bank towards both
 * sides, by 36 at x = 0. At x = 540 the water runs from about 1184 to 1300, which the bridge, from
 * 1136 to 1340, spans.
 */
const riverBank = (x: number) => 1206 + 22 * sin(x / 170 + 1.6) - ((x - 540) / 90) ** 2;

/** The water between its banks, made narrower by `inset` on both sides. */
const river =
  (inset: number): Outline =>
  () => {
    // Points run from x = -20 to 1100. The lower bank is walked backwards so that the outline
    // closes without crossing itself. It moves by only a third of `inset`: with 24 the upper bank
    // sinks by 24 and the lower one rises by 8, so more earth shows on the far side.
    const xs = times(57, (i) => i * 20 - 20);
    return [
      ...xs.map((x): Point => [x, riverBank(x) + inset]),
      ...xs.toReversed().map((x): Point => [x, riverBank(x) + 112 + 6 * sin(x / 41) - inset / 3]),
    ];
  };

/**
 * The sine is zero at y = 1320, so the road leaves the bridge at x = 540, and its bends begin
 * below that.
 */
const roadMiddle = (y: number) => 540 + 44 * sin((y - 1320) / 150) * up((y - 1320) / 500);
/**
 * The road widens towards the viewer: 64 to each side at y = 1120 and about 93 at 1340, where the
 * foot of the bridge is 96 to each side.
 */
const roadHalf = (y: number) => 64 + (y - 1120) * 0.13;

const road =
  (wider: number): Outline =>
  () => {
    // One side of the road from top to bottom, with -1 for the left and 1 for the right. `side`
    // also shifts one of the waves, so that the two edges do not mirror each other.
    const edge = (side: number) =>
      times(60, (i): Point => {
        // Heights run from 1120, above the river, to 2300. A negative `wider` gives the narrower
        // strip inside the border.
        const y = 1120 + i * 20;
        return [roadMiddle(y) + side * (roadHalf(y) + wider + 7 * sin(y / 37 + side) + 3 * sin(y / 15)), y];
      });
    // The right edge is reversed to close the loop. Reversing in place is fine because `edge`
    // builds a new array at each call.
    return [...edge(-1), ...edge(1).reverse()];
  };

const appleTree: Drawing = [
  form('wood', 'M-20 0 Q-8 -30 -12 -80 L12 -80 Q8 -30 22 0 Q0 8 -20 0Z'),
  form('leaf', puff(0, -128, 88, 74, 10, 0.14)),
  ['M-52 -128 Q-42 -114 -26 -122', 'M8 -158 Q20 -146 34 -156', 'M4 -96 Q18 -84 32 -94'].map((path) =>
    line(path, 3, 'leaf-'),
  ),
  [
    [-40, -96],
    [-22, -158],
    [48, -126],
  ].map(([x, y]) => [trim('#ff5a50', oval(x, y, 9)), flat('white', oval(x - 3, y - 3, 2.6), 0.8)]),
];

/**
 * The slot 'petal' is filled by `meadow`, once in white and once in pink.
 */
const flower: Drawing = [flat('petal', puff(0, 0, 10, 9, 5, 0.45)), flat('gold', oval(0, 0, 3.5))];
const rock: Drawing = form('#aaa6c4', 'M-30 0 L-24 -22 L-2 -34 L22 -26 L32 0 Q0 8 -30 0Z');

const pumpkin: Drawing = [
  form('#4c9a48', stroke('M0 -32 L5 -44', 7)),
  form('#ff9a2e', oval(0, -17, 26, 19)),
  both(line('M7 -33 Q15 -17 7 0', 2.2, '#ff9a2e-')),
];

function distance(): Painting {
  const roll = dice(9);
  // The crest that both forests and the ridge share. Trees of the first forest have their feet 10
  // to 26 below it, and the ridge painted afterwards hides them; the second forest stands on the
  // slope in front.
  const hill = (x: number) => 968 + 26 * sin(x / 150 + 3.6);
  // Trees stand 43 apart, from x = 0 to 1075, each moved by up to 12, so the row has no large
  // gaps.
  const forest = (leaf: string, drop: number, scale: number) =>
    stamps(
      farPine,
      { leaf },
      times(
        26,
        (i): Stand => [i * 43 + roll(-12, 12), hill(i * 43) + drop + roll(0, 16), scale * roll(0.75, 1.15)],
      ),
    );
  return [
    mountains(
      [
        [110, 600, 380],
        [990, 570, 400],
        [770, 700, 300],
        [330, 720, 280],
      ],
      1020,
      { rock: '#7f98e6', haze: '#c0e0f4', shade: '#4048b058', cap: '#ffffffe0' },
    ),
    forest('#84c4b4', 10, 0.42),
    wash(['#86c89c', '#6cb884'], ridge(hill, 1150)),
    forest('#54a888', 80, 0.58),
  ];
}

function meadow(): Painting {
  // One set of dice serves the whole meadow. The picture therefore depends on the order of the
  // rolls, and a new roll in the middle changes what is rolled after it.
  const roll = dice(4);
  // A function rather than a list, so that the light and the dark patches get rolls of their own
  // and do not lie on top of each other.
  const patches = () =>
    times(22, () => puff(roll(0, WIDTH), roll(1120, HEIGHT), roll(70, 150), roll(24, 50), 5, 0.15));
  // Stones start at y = 1350, below the foot of the bridge, and their centres keep to the inner
  // three quarters of the road. The first 40 become light stones and the other 30 dark ones.
  const cobbles = times(70, () => {
    const y = roll(1350, HEIGHT);
    return box(roadMiddle(y) + roll(-0.75, 0.75) * roadHalf(y), y, roll(24, 44), roll(13, 19), 7);
  });
  const flowers = (petal: string) =>
    stamps(
      flower,
      { petal },
      times(26, (): Stand => [roll(0, WIDTH), roll(1340, HEIGHT), roll(0.7, 1.1)]),
    );
  // The order carries the picture: road over grass, then river over road, so the water cuts the
  // road and the bridge can close the gap later. Road and river are each built from ever narrower
  // layers, and a strip of the layer below remains as the border.
  return [
    wash(
      ['#a2d868', '#72bc5c', '#55a458', '#38805a'],
      ridge((x) => 1020 + ((x - 540) / 66) ** 2, BOTTOM),
    ),
    wash('#e2f88a24', ...patches()),
    wash('#14585020', ...patches()),
    wash('#2a744e70', ...tufts(roll, 70, 1120, HEIGHT)),
    wash('#d0f08880', ...tufts(roll, 50, 1120, HEIGHT)),
    flowers('#ffffff'),
    flowers('#ffa8c8'),
    wash('#d8e87850', road(20)),
    wash('#a8804e', road(0)),
    wash(['#f2dca4', '#dcbc80', '#bc9864'], road(-7)),
    wash('#fff4d060', ...cobbles.slice(0, 40)),
    wash('#8a5e3a38', ...cobbles.slice(40)),
    wash('#3f8450', river(-9)),
    wash('#8a6444', river(0)),
    wash('#c8f6ff', river(18)),
    wash(['#2f8ce0', '#58c8f8'], river(24)),
  ];
}

/** Props with their shadows on the grass. */
function standing(drawing: Drawing, half: number, stands: readonly Stand[], leaf = '#58b850'): Painting {
  // All shadows are painted before the first prop, so none falls across a neighbour. A bush with
  // `half` 70 and scale 0.7 gets a shadow 49 to each side and about 13 up and down. The fence
  // passes 0 and so gets no visible shadow.
  return [
    wash(
      '#14404838',
      ...stands.map(([x, y, scale = 1]) => oval(x + 8, y, half * scale, half * scale * 0.26)),
    ),
    stamps(drawing, { ...TOWN, leaf }, stands),
  ];
}

/**
 * Painted from back to front. The wings of the castle are stamped one by one, because a single
 * stamp would not give each its own thick line. Whatever moves is not in here but follows as
 * pieces after this strip.
 */
const land = backdrop(320, BOTTOM, () => [
  distance(),
  meadow(),
  standing(
    pine,
    56,
    [
      [130, 1090, 0.9],
      [960, 1086, 0.85],
      [44, 1130, 1.15],
      [1044, 1126, 1.1],
    ],
    '#3c9c62',
  ),
  wash('#14404840', oval(CASTLE[0] + 10, CASTLE[1] + 12, 310, 28)),
  castle.map((wing) => stamps(wing, TOWN, [CASTLE], 1.2)),
  standing(bush, 70, [
    [176, 1156, 0.7],
    [372, 1156, 0.6],
    [716, 1158, 0.62],
    [906, 1150, 0.7],
  ]),
  stamps(bridge, TOWN, [[540, 1172]]),
  standing(rock, 36, [
    [366, 1350, 0.9],
    [402, 1362, 0.55],
    [700, 1372, 0.7],
    [770, 1900, 1.1],
  ]),
  standing(appleTree, 80, [[1040, 1470, 0.9]]),
  COTTAGES.map(([roof, stand]) => standing(cottage(roof), 96, [stand])),
  standing(mill, 84, [MILL]),
  standing(fence, 0, [
    [826, 1640],
    [1050, 1640],
  ]),
  wash('#7a5238', box(150, 1706, 340, 136, 40)),
  wash('#96683f', ...times(3, (row) => box(146, 1664 + row * 42, 310, 26, 13))),
  standing(
    pumpkin,
    28,
    times(7, (i): Stand => [36 + i * 40, i % 2 ? 1690 : 1746, 0.9 + 0.2 * sin(i * 2)]),
  ),
  standing(bush, 70, [[900, 1960, 1.3]], '#46a456'),
  standing(
    pine,
    56,
    [
      [50, 2000, 1.4],
      [1050, 2010, 1.5],
    ],
    '#2f8860',
  ),
]);

/**
 * Only the head follows `phase`: it sinks by up to 9 and tilts by up to 10 with the same wave, as
 * in grazing. Body and legs come first so that the head lies over the wool.
 */
const sheep = (phase: number): Drawing => [
  flat('#144048', oval(4, 0, 46, 11), 0.22),
  [-24, -10, 12, 26].map((x) => form('dark', stroke(`M${x} -20 L${x} -3`, 8))),
  form('white', puff(0, -40, 46, 32, 9, 0.16)),
  put(
    [-38, -40 + 9 * wave(phase), -10 * wave(phase)],
    both(form('dark+', stroke('M12 -8 L26 -2', 8, 11, 4))),
    form('dark+', oval(0, 0, 17, 19)),
    both(flat('white', oval(7, -1, 5)), flat('ink', oval(6, 0, 2.8))),
    flat('pink', oval(0, 11, 4, 2.6)),
    form('white', puff(0, -17, 16, 10, 5)),
  ),
];

/**
 * The tip of the wing swings by 12 and its middle by 5, with a phase offset of 0.1 between them,
 * so the wing bends as it beats.
 */
const bird = (phase: number): Drawing =>
  both(flat('white', stroke(`M0 0 Q10 ${-9 - 5 * wave(phase)} 24 ${-3 - 12 * wave(phase, 0.1)}`, 6, 6, 1.5)));

const SMOKE: ParticleSpec = {
  rate: 2.5,
  life: [2, 3],
  speed: [30, 44],
  angle: [66, 84],
  size: [24, 64],
  colors: ['#ffffff', '#e0ecff'],
  shape: 'smoke',
};

/**
 * These pieces come before the land in `city`, so the land covers whatever hangs low enough to
 * meet it.
 */
function heavens(): Piece[] {
  const white = prop(cloud, { cloud: '#ffffff', belly: '#cfe2ff' });
  const gull = flipBook(bird, 0.7);
  const rays = prop([
    flat('#fff6c0', star(0, 0, 128, 12, 0.62), 0.35),
    flat('#fff3a8', oval(0, 0, 68)),
    flat('#fffde8', oval(0, 0, 56)),
  ]);
  // The halo stays outside `moved`, since only the rays need to turn. The three gulls share the
  // value 42 for their drift and so stay together, while i / 3 makes them beat their wings at
  // different moments.
  return [
    at([...SUN, 3.4], halo('#e8f8ff')),
    at(
      SUN,
      moved((time) => ({ angle: time * 4 }), rays),
    ),
    drifting([660, 340, -0.55], 6, white),
    drifting([170, 470, 0.95], 11, white),
    drifting([930, 560, -0.8], 8, white),
    drifting([260, 680, 0.7], 5, white),
    ...times(3, (i) => drifting([300 - i * 54, 360 + (i % 2) * 40 - i * 6, 1 - i * 0.15], 42, gull(i / 3))),
  ];
}

/**
 * Resized once for each outfit, so `wornHero` only looks a figure up and returns the same object
 * for the same outfit.
 */
const heroes = new Map([...outfits].map(([image, { front }]) => [image, resized(front, 1.12)]));

/** The hero in the outfit that the player wears. */
function wornHero() {
  // The player may have no skin, and the table may have no row for it; an image without an outfit
  // ends at `oldWizard`. The `!` on the next line holds only as long as `outfits` contains
  // `oldWizard` under its own image.
  const skinId = SPlayer.Inst.hSkin?.getEquipFashionID() ?? '';
  return heroes.get(ExcelMPlayerSkin.Inst.getDataById(skinId)?.image ?? '') ?? heroes.get(oldWizard.image)!;
}

function castleLife(): Piece[] {
  const [x, y, scale] = CASTLE;
  const red = flipBook(flag, 0.9, { cloth: '#e8434f' });
  const hanging = flipBook(banner, 1.6, { cloth: '#e8434f' });
  // The keep stands at `across` 0 and gets one flag; the other towers get one on each side.
  // Offsets are in the castle's own measure and are scaled afterwards. For the keep, -150 - 624 -
  // 6 = -780, times 0.78 is about -608, so its flag stands at y = 522. The phase comes from `dx`,
  // which keeps the flags from waving in step.
  const flags = Object.values(TOWERS).flatMap(([across, down, half, height]) =>
    (across ? [-across, across] : [0]).map((dx) =>
      at(
        [x + dx * scale, y + (down - tipOf(half, height) - 6) * scale, (across ? 0.7 : 1) * scale],
        red((dx + 300) / 170),
      ),
    ),
  );
  // The hero's feet are at -232 in the castle's measure, level with the ledge of the gatehouse,
  // whose upper edge is at -231. `wornHero` is passed uncalled, so the outfit is looked up when
  // `actor` asks for it and not while the scene is being put together.
  return [
    ...flags,
    ...[-178, 178].map((dx, i) => at([x + dx * scale, y - 130 * scale, 0.45 * scale], hanging(i / 2))),
    at([x, y - GATEHOUSE * scale], actor(wornHero, { strikesEvery: 7.2, lead: 2.4 })),
  ];
}

function villageLife(): Piece[] {
  const grazing = flipBook(sheep, 1.8, TOWN);
  const ripple = prop(line('M-26 0 Q-13 7 0 0 Q13 7 26 0', 3.5, 'white'));
  // Each ripple lies 56 or 82 below the upper bank, which is inside the water. Its brightness runs
  // a quarter turn apart from its sideways motion, so it fades and returns while it slides.
  const ripples = [70, 210, 350, 720, 860, 1000].map((x, i) =>
    at(
      [x, riverBank(x) + 56 + (i % 2) * 26],
      moved(
        (time) => ({ x: 16 * wave(time / 4, i / 3), alpha: 0.55 + 0.4 * wave(time / 4, i / 3 - 0.25) }),
        ripple,
      ),
    ),
  );
  // The smoke starts just above the chimney's cap, whose top is at -196.5. For the first cottage
  // that is x = 92 + 44 * 0.85 = 129.4 and y = 1480 - 204 * 0.85 = 1306.6.
  return [
    ...ripples,
    ...COTTAGES.map(([, [x, y, scale]]) => at([x + 44 * scale, y - 204 * scale], emitter(SMOKE))),
    at(
      [MILL[0], MILL[1] - 170],
      moved((time) => ({ angle: 20 + time * 24 }), prop(sails)),
    ),
    at([840, 1740], grazing()),
    at([970, 1716, -0.8], grazing(0.4)),
  ];
}

/** A few monsters have strayed into the village. */
function strays(): Piece[] {
  const shadow = prop(flat('#144048', oval(0, 0, 56, 14), 0.22));
  // In every 8 seconds the goblin stays at 0 until 4.6, is at 66 from 5 to 7.2 and is back at 0 at
  // 8. The cycle has to end where it began, or he would jump when the remainder starts again.
  const peeking = (time: number) => ({ y: eased(time % 8, [4.6, 0], [5, 66], [7.2, 66], [8, 0]) });
  // The bush must follow the goblin in this list, because it is what hides him between two looks.
  // He gets no shadow, as his feet are behind its leaves.
  return [
    at([590, 1770, 0.9], shadow, actor(slime, { strikesEvery: 5.5 })),
    at([364, 1650, 0.7], shadow, actor(mushroom)),
    at([250, 1874, 0.8], moved(peeking, actor(goblin))),
    at([250, 1940, 1.5], prop(bush, { leaf: '#46a456' })),
  ];
}

/** The castle on its hill by day, with the hero over its gate. */
export const city = bare((ui) =>
  ui.node(
    { name: 'City', y: LIFT, w: WIDTH, h: HEIGHT },
    ...heavens(),
    strip(land),
    ...castleLife(),
    ...villageLife(),
    ...strays(),
  ),
);
