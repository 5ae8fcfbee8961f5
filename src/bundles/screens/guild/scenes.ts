/** The rooms of the guild house. Each is centred on its origin. */
import { box, type Drawing, oval, put, stroke, wave } from '#bundles/art/pen';
import blueCat from '#bundles/creature/heroes/outfits/blueCat';
import frostWitch from '#bundles/creature/heroes/outfits/frostWitch';
import heartOfFlame from '#bundles/creature/heroes/outfits/heartOfFlame';
import oldWizard from '#bundles/creature/heroes/outfits/oldWizard';
import swordSaint from '#bundles/creature/heroes/outfits/swordSaint';
import goblin from '#bundles/creature/monsters/goblin';
import { crossedSwords, hornedSkull, shield } from '#bundles/icons/arms';
import { chest, openChest, present } from '#bundles/icons/chests';
import { priceTag, treasureMap, trophy } from '#bundles/icons/city';
import { book, bricks, orb, sealedScroll } from '#bundles/icons/goods';
import { guildFlags } from '#bundles/icons/guild';
import { palette } from '#bundles/icons/icon';
import { coinMound, diamondMound } from '#bundles/icons/money';
import { Ui } from '#bundles/kit/Ui';
import {
  backdrop,
  band,
  dice,
  type Painting,
  ridge,
  type Stand,
  stamps,
  times,
  WIDTH,
  wash,
} from '#bundles/scenes/backdrop';
import { castle, TOWN } from '#bundles/scenes/buildings';
import { bush, cloud, flame, mountains, pine, starField, tufts } from '#bundles/scenes/props';
import { actor, emitter, flipBook, halo, moved, placer, prop, resized, shown } from '#bundles/scenes/staging';
import { candle, flask } from '#bundles/screens/castle/drawings';
import {
  barrel,
  cleaver,
  gothicWindow,
  guildHouse,
  notice,
  noticeBoard,
  roast,
  sconce,
  tankard,
} from '#bundles/screens/guild/drawings';
import { mallet, scaffold } from '#bundles/screens/workshop/houses';
import { guard, guardLeg, MARCH_COLORS } from '#bundles/screens/workshop/march';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import type { ParticleSpec } from '#engine/motion/Particles';
import { OUTLINE } from '#engine/Picture';

/**
 * Read on both sides: the scenes paint to these heights, and the hub's pages start their boards or
 * size their windows by them. Many coordinates in the scenes are plain numbers measured from the
 * upper edge, so a new height moves the page's board but not the figures or furniture.
 */
export const HEIGHTS = {
  hall: 740,
  gallery: 470,
  store: 520,
  street: 800,
  site: 1280,
  card: 560,
  corridor: 1960,
} as const;

/**
 * Typed with the bare `Component` because no piece here names a field or a tap method; that lets
 * any screen place these scenes.
 */
const ui = new Ui<Component>();
/**
 * Where both palettes define a name, the one from `TOWN` wins.
 */
const COLORS = { ...MARCH_COLORS, ...TOWN };

/**
 * A stand is x, y and an optional size, as the candle at [384, 478] shows.
 */
const stand = (drawing: Drawing, ...stands: Stand[]): Painting => stamps(drawing, COLORS, stands);

/**
 * Angles lie 20 to either side of 90, so the sparks rise. All torches share this one object, so a
 * change here reaches every scene with torches.
 */
const embers: ParticleSpec = {
  rate: 3,
  life: [0.8, 1.6],
  speed: [50, 110],
  angle: [70, 110],
  spread: 16,
  size: [12, 4],
  colors: ['#fff3a8', '#ff9a2e'],
  shape: 'dot',
  glow: true,
  follow: true,
};

/** A painting with moving pieces in front of it, which `cast` places from the upper left corner. */
function scene(
  height: number,
  paint: () => Painting,
  cast: (at: ReturnType<typeof placer>) => Piece[],
): Piece {
  // The painted backdrop comes first and the cast follows in array order, so a later piece stands
  // in front of an earlier one. `placer` gets the same height as the backdrop because it turns
  // distances from the upper edge into positions around the centre: y = 330 in the 740 high hall
  // is 40 above the middle.
  return ui.node(
    { name: 'scene', w: WIDTH, h: height },
    shown(backdrop(0, height, paint)),
    ...cast(placer(height)),
  );
}

/** A strip of a scene that stands in front of its figures. */
const foreground = (height: number, top: number, paint: () => Painting): Piece =>
  placer(height)([WIDTH / 2, (top + height) / 2], shown(backdrop(top, height, paint)));

function torches(at: ReturnType<typeof placer>, y: number, ...xs: number[]): Piece[] {
  // One flip book is made per call and each torch takes its own flame from it.
  const flames = flipBook(flame, 0.9);
  // The torch's x doubles as its phase, so neighbours don't burn in step: in the hall, 366 / 170
  // is about 2.15 and 714 / 170 is 4.2.
  return xs.map((x) => {
    // Only the alpha changes with time, swinging around 0.6; scale and offset are repeated
    // unchanged in each pose.
    const flicker = (time: number) => ({ sx: 2.6, sy: 2.6, y: -24, alpha: 0.6 + 0.1 * wave(time * 1.7, x) });
    const fire = ui.node({ scale: 0.7 }, flames(x / 170), emitter(embers));
    // The glow lies at the back and the sconce at the front, where it hides the foot of the flame.
    // The wrapping node lets `at` place all three by a single point.
    return at([x, y], ui.node({}, moved(flicker, halo('#ff9a3a')), fire, prop(sconce, palette)));
  });
}

/**
 * Lays 133 by 63 stones in cells of 140 by 70, so 7 units of `mortar` show between them. Every
 * second row shifts left by half a cell, 70, and nine columns are needed to cover the right edge
 * despite that. A height of 740 gives ceil(740 / 70) = 11 rows; the last may run past the lower
 * edge.
 */
function stoneWall(height: number, mortar: string, stones: readonly string[]): Painting {
  // Made inside the function, so no wall depends on how many stones another one drew. The index
  // below needs `roll(0, n)` to stay under n, or a stone would have no colour.
  const roll = dice(5);
  return [
    wash(mortar, band(0, height)),
    times(Math.ceil(height / 70), (row) =>
      times(9, (column) =>
        wash(
          stones[Math.floor(roll(0, stones.length))],
          box(column * 140 - (row % 2) * 70, row * 70 + 34, 133, 63, 12),
        ),
      ),
    ),
  ];
}

/**
 * `x` and `y` are the centre. The outline is 10 larger in both directions, which leaves a rim of
 * 5, and the highlight sits flush with the upper edge: for a beam at y = 30 and 60 high it covers
 * 0 to 8.
 */
const beam = (x: number, y: number, w: number, h: number): Painting => [
  wash(OUTLINE, box(x, y, w + 10, h + 10, 4)),
  wash(['#a8653a', '#6a3d2c'], box(x, y, w, h, 2)),
  wash('#ffffff20', box(x, y - h / 2 + 4, w, 8)),
];

/**
 * Stroking one path at 40 and then at 30 leaves the same rim of 5 that `beam` has, so the two join
 * without a visible change of line.
 */
const brace = (path: string): Painting => [
  wash(OUTLINE, stroke(path, 40)),
  wash('#87502f', stroke(path, 30)),
];

/**
 * Fades a single colour from nearly opaque to fully clear. It belongs last in a painting, since it
 * darkens only what was painted before it; the figures and foregrounds in front keep their full
 * colour.
 */
const gloom = (bottom: number): Painting => wash(['#150d28d0', '#150d2800'], band(0, bottom));

function bunting(y: number): Painting {
  const cloths = ['#f0454f', '#ffc83a', '#3f7ff5', '#62cc4c'];
  // The absolute sine makes two swags across the width. The cord is at `y` at both ends and in the
  // middle, and hangs 44 lower a quarter of the way in.
  const sag = (x: number) => y + 44 * Math.abs(Math.sin((x * 2 * Math.PI) / WIDTH));
  return times(20, (i) => {
    // Pennants are 48 wide with a pitch of 54: the first runs from 3 to 51, with its tip at 27, 50
    // below the cord. Its outline is stroked before the fill, so only the outer half of the stroke
    // shows.
    const [from, to] = [i * 54 + 3, i * 54 + 51];
    const pennant = `M${from} ${sag(from)} L${to} ${sag(to)} L${from + 24} ${sag(from + 24) + 50}Z`;
    return [wash(OUTLINE, stroke(pennant, 7)), wash(cloths[i % cloths.length], pennant)];
  });
}

/** A table or a counter across the scene's lower edge. */
const counter = (top: number, bottom: number): Painting => [
  wash(OUTLINE, band(top, bottom)),
  wash(['#e0a060', '#c07f45'], band(top + 5, top + 44)),
  wash(['#8c5333', '#5e3524'], band(top + 49, bottom)),
];

function paintHall(): Painting {
  const { hall } = HEIGHTS;
  // Painted from back to front. The niche is four nested boxes, each narrower than the last:
  // outline, stone rim, outline, glowing inside. Left and right parts mirror each other around x =
  // 540, so the x values of a pair add up to 1080; keep that sum when moving one. The posts'
  // centre, 370, is half the hall's height written out by hand.
  return [
    stoneWall(hall, '#3a2230', ['#74484a', '#7e5050', '#6a4046', '#82564e']),
    wash(OUTLINE, box(540, 400, 350, 720, 120)),
    wash(['#e0c4a4', '#a8846c'], box(540, 400, 340, 710, 116)),
    wash(OUTLINE, box(540, 410, 298, 690, 100)),
    wash(['#2a1430', '#8a2f3c', '#ff9a4a'], box(540, 410, 288, 680, 96)),
    stand(gothicWindow, [268, 470, 0.92], [812, 470, 0.92]),
    beam(168, 370, 36, hall),
    beam(912, 370, 36, hall),
    brace('M168 230 Q190 90 330 40'),
    brace('M912 230 Q890 90 750 40'),
    beam(540, 30, WIDTH, 60),
    bunting(128),
    gloom(200),
  ];
}

/** The members at their long table. The guild's flag hangs in the niche behind it. */
export const greatHall = (): Piece =>
  scene(HEIGHTS.hall, paintHall, (at) => [
    at([540, 330, 3], halo('#ffb04a')),
    ...torches(at, 330, 366, 714),
    ...(
      [
        [swordSaint, 244],
        [oldWizard, 408],
        [frostWitch, 672],
        [heartOfFlame, 836],
      ] as const
    ).map(([{ front }, x]) => at([x, 692], actor(resized(front, 1.12), { lead: x / 190 }))),
    foreground(HEIGHTS.hall, 540, () => [
      stand(barrel, [60, 700, 1.05], [1020, 700, 1.05]),
      counter(664, HEIGHTS.hall),
      wash('#d93a4c', box(540, 706, 300, 74)),
      wash('#ffc83a', box(402, 706, 8, 74), box(678, 706, 8, 74)),
      stand(roast, [540, 700, 1.15]),
      stand(tankard, [160, 698, -0.9], [326, 700, 0.9], [754, 700, -0.9], [920, 698, 0.9]),
    ]),
  ]);

/**
 * The plinths share a lower edge at 471, just past the scene's 470, and differ in their tops: 361
 * for the middle, 401 for steel and 421 for bronze. The shaft of light is painted before them, so
 * it falls behind the trophies. The index `i * 3 + 1` picks flags 1 and 4.
 */
export const gallery = (): Piece =>
  scene(
    HEIGHTS.gallery,
    () => [
      stoneWall(HEIGHTS.gallery, '#1c1c48', ['#35407e', '#3b4788', '#303a74']),
      [90, 990].map((x, i) => stand(guildFlags[i * 3 + 1], [x, 250, 1.5])),
      wash('#fff3c020', `M470 0 L610 0 L760 ${HEIGHTS.gallery} L320 ${HEIGHTS.gallery}Z`),
      beam(540, 20, WIDTH, 40),
      beam(362, 436, 170, 70),
      beam(718, 446, 170, 50),
      beam(540, 416, 180, 110),
      stand(trophy('steel'), [362, 338, 1.2]),
      stand(trophy('bronze'), [718, 364, 1.1]),
      stand(trophy(), [540, 274, 1.7]),
      gloom(160),
    ],
    (at) => torches(at, 270, 226, 854),
  );

function paintStore(): Painting {
  // Expects three things: `i - 1` puts them at x - 104, x and x + 104. A fourth would stand at x +
  // 208, past the end of the shelf, which reaches 170 to either side. The shelf is painted after
  // them, so it covers their lower ends.
  const wares = (x: number, y: number, things: readonly Drawing[]) => [
    things.map((thing, i) => stand(thing, [x + (i - 1) * 104, y - 46, 0.78])),
    beam(x, y, 340, 18),
  ];
  // The shelves keep to the sides, around x = 200 and 880, which leaves the middle free for the
  // figure that `storeroom` places at 540.
  return [
    stoneWall(HEIGHTS.store, '#22182c', ['#4e3a56', '#57405c', '#473450']),
    wares(200, 250, [flask('#ee7bff'), book('blue'), flask('#62cc4c')]),
    wares(200, 390, [chest('wood', 'steel'), sealedScroll('red'), orb('sky')]),
    wares(880, 250, [shield('red'), crossedSwords, hornedSkull]),
    wares(880, 390, [present('red'), flask('#55ccff'), chest('blue', 'gold')]),
    beam(540, 20, WIDTH, 40),
    gloom(160),
  ];
}

/** The quartermaster behind his counter. */
export const storeroom = (): Piece =>
  scene(HEIGHTS.store, paintStore, (at) => [
    at([540, 320, 3], halo('#ffb04a')),
    at([540, 484], actor(resized(blueCat.front, 1.5))),
    foreground(HEIGHTS.store, 360, () => [
      counter(446, HEIGHTS.store),
      stand(coinMound, [716, 456, 0.9]),
      stand(candle(50), [384, 478]),
    ]),
  ]);

/**
 * The legs come first so that the body overlaps their upper ends. The same drawing serves as the
 * guard in the street and as the masons on the building site.
 */
const sentry: Drawing = [put([-13, -36], guardLeg), put([11, -36], guardLeg), put([0, -6], guard)];

function paintStreet(): Painting {
  const { street } = HEIGHTS;
  // One roller feeds the stars first and the paving stones after them, so changing the number of
  // stars also rearranges the paving.
  const roll = dice(3);
  // The sky runs to 700 and the ground starts at 690; the overlap keeps a seam from showing at the
  // horizon.
  return [
    wash(['#241c66', '#5a44b0', '#e07aa0', '#ffc890'], band(0, 700)),
    wash('#ffffffd8', ...starField(roll, 40, [0, WIDTH], [10, 300])),
    stamps(pine, { leaf: '#2f6a62' }, [
      [30, 700, 2],
      [1056, 700, 2.2],
    ]),
    wash(['#7a6a9c', '#4a3e70'], band(690, street)),
    wash('#ffffff18', ...times(40, () => oval(roll(0, WIDTH), roll(712, street), roll(18, 34), 8))),
    stand(guildHouse, [540, 716, 0.94]),
    stand(shield('blue', put([0, 0, 0, 0.55], crossedSwords)), [540, 308, 1.15]),
    stand(guildFlags[1], [244, 510, 1.5]),
    stand(guildFlags[3], [836, 510, 1.5]),
    stand(barrel, [124, 750, 0.8], [206, 760, 0.7]),
    stand(sentry, [760, 776, -1.3]),
    gloom(200),
  ];
}

/** The guild house at dusk, with its door open. */
export const street = (): Piece =>
  scene(HEIGHTS.street, paintStreet, (at) => [
    at([540, 620, 3], halo('#ffd75e')),
    ...torches(at, 500, 384, 696),
    at([520, 770], actor(resized(oldWizard.back, 1.05))),
  ]);

function meadow(horizon: number, bottom: number): Painting {
  const roll = dice(6);
  // Each layer reaches under the next: the sky ends 40 below the horizon and the mountains' base
  // 30 below it, while the grass starts at most 14 below it, so no gap opens along the wavy ridge.
  // Clouds sit at fractions of the horizon and move with it: 0.36 gives y = 324 on the building
  // site, where the horizon is 900, and about 151 on the errands card, where it is 420.
  return [
    wash(['#3f86f0', '#8fd0ff', '#e2f6ff'], band(0, horizon + 40)),
    stamps(cloud, { cloud: '#ffffff', belly: '#d4e6ff' }, [
      [150, horizon * 0.36, 0.9],
      [940, horizon * 0.5, -0.7],
    ]),
    mountains(
      [
        [120, horizon - 240, 320],
        [960, horizon - 200, 340],
      ],
      horizon + 30,
      { rock: '#8f9fe0', haze: '#cfe4ff', shade: '#4a48a838', cap: '#ffffffd0' },
    ),
    wash(
      ['#8ad860', '#4aa850'],
      ridge((x) => horizon + 14 * Math.sin(x / 170), bottom),
    ),
    wash('#3f9a4a', ...tufts(roll, 26, horizon + 50, bottom)),
  ];
}

function paintSite(): Painting {
  // The parts of the castle all get the same point and size, which keeps them fitted together;
  // move them as one. The third scaffold shares its x with the second and stands 222 higher, as an
  // upper tier.
  return [
    meadow(900, HEIGHTS.site),
    stamps(pine, { leaf: '#3f9a5c' }, [
      [50, 960, 1.6],
      [1036, 970, 1.8],
    ]),
    wash('#d9b47c', oval(540, 1090, 480, 120)),
    castle.map((part) => stand(part, [540, 1030, 1.08])),
    stand(scaffold, [236, 1060, 1.1], [850, 1060, -1.1], [850, 838, -1.1]),
    stand(bricks, [110, 1130, 1.2], [200, 1160, 1.1], [960, 1150, 1.3]),
    stand(barrel, [860, 1200, 0.8]),
  ];
}

/** The guild's keep under its scaffolding. */
export function buildingSite(): Piece {
  // The mallet rests at 50 degrees and swings towards 6 as the wave nears 1. The absolute value
  // turns both halves of the wave into a blow, and `lag` shifts the rhythm.
  const strike = (lag: number) => (time: number) => ({ angle: 50 - 44 * Math.abs(wave(time / 1.3, lag)) });
  // The outer node turns the mallet to face the other way, while `moved` swings it inside that
  // node, so the swing is mirrored too.
  const mason = (lag: number) =>
    ui.node(
      {},
      prop(sentry, COLORS),
      ui.node({ x: -52, y: 40, scale: [-1, 1] }, moved(strike(lag), prop(mallet, COLORS))),
    );
  // The lags 0 and 0.3 keep the two masons from striking together. The wizard is listed after
  // them, so he stands in front.
  return scene(HEIGHTS.site, paintSite, (at) => [
    at([950, 832, 0.85], mason(0)),
    at([340, 832, 0.85], mason(0.3)),
    at([540, 1200], actor(resized(oldWizard.front, 1.15), { strikesEvery: 4 })),
  ]);
}

/** The wall on which the activities hang. */
export const corridor = (): Piece =>
  shown(
    backdrop(0, HEIGHTS.corridor, () => [
      stoneWall(HEIGHTS.corridor, '#2a1726', ['#4e3038', '#56363c', '#472b34']),
      beam(540, 20, WIDTH, 40),
      bunting(34),
      wash(['#2a172600', '#2a1726'], band(HEIGHTS.corridor - 300, HEIGHTS.corridor)),
    ]),
  );

/** The task hall's board, pinned full of errands. */
export const errands = (): Piece =>
  scene(
    HEIGHTS.card,
    () => [
      meadow(420, HEIGHTS.card),
      stamps(bush, { leaf: '#3f9a5c' }, [[940, 510, 1.3]]),
      stand(noticeBoard, [620, 530, 1.1]),
      stand(put([0, 0, -6], notice('red', hornedSkull)), [470, 320, 1.15]),
      stand(put([0, 0, 3], notice('blue', treasureMap)), [620, 326, 1.15]),
      stand(put([0, 0, -3], notice('green', crossedSwords)), [770, 318, 1.15]),
    ],
    (at) => [at([220, 520], actor(resized(swordSaint.front, 1.6)))],
  );

/** A goblin trader watches his price being cut. */
export const haggling = (): Piece =>
  scene(
    HEIGHTS.card,
    () => [stoneWall(HEIGHTS.card, '#3a1428', ['#8a2f44', '#963848', '#7e2a40']), bunting(0), gloom(140)],
    (at) => [
      at([540, 330, 4], halo('#ffb04a')),
      at([850, 496], actor(resized(goblin, 2.1))),
      foreground(HEIGHTS.card, 200, () => [
        counter(470, HEIGHTS.card),
        stand(openChest('red', 'gold', diamondMound), [220, 400, 2]),
        stand(priceTag, [520, 420, 1.7]),
      ]),
      at(
        [690, 250],
        moved(
          (time) => ({ angle: -8 + 26 * Math.abs(wave(time / 2.4)) ** 0.6 }),
          ui.node({ x: -170, y: -96 }, prop(cleaver, COLORS)),
        ),
      ),
    ],
  );
