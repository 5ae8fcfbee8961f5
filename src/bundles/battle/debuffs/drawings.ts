/*
 * Draws the pictures that the debuff looks are put together from, as functions that each build one
 * picture when called. Layers are listed from back to front, so dark edges come first and white
 * hearts last. Coordinates are centred on 0, 0 with y growing downwards, the opposite of the
 * looks, where a higher y is nearer the head. The keys of one table serve both as the type that
 * checks picture names and as the end of the paths under which the pictures are registered.
 * Drawings used more than once, such as the clouds, the discharges and the skull, are built by
 * shared helpers.
 */
import {
  type Ball,
  billows,
  bolt,
  centred,
  hoop,
  jitter,
  litBolt,
  softDisc,
  spikes,
  spiral,
  wheel,
} from '#bundles/art/bursts';
import {
  both,
  box,
  type Drawing,
  flat,
  form,
  gloss,
  line,
  lit,
  oval,
  puff,
  put,
  scatter,
  star,
  stroke,
  trim,
  whole,
} from '#bundles/art/pen';
import type { Pictures } from '#bundles/battle/index';
import type { Picture } from '#engine/Picture';

/**
 * Read by position in `cloud`, from the dark rim to the brightest light. The rim comes from discs
 * 3 larger than each outer billow, laid behind them all.
 */
type Heat = readonly [line: string, outer: string, outerLit: string, inner: string, innerLit: string];

// biome-ignore format: one ring of billows a line
const OUTER: readonly Ball[] = [
  [-62, 18, 26], [65, 20, 24], [-34, 48, 25], [30, 50, 24], [-2, 56, 20], [-59, -28, 31], [56, -26, 35],
  [-16, -54, 36], [29, -60, 23], [89, -2, 12], [-90, -6, 11], [0, 0, 58],
];
// biome-ignore format: as above
const INNER: readonly Ball[] = [[-36, 12, 21], [38, 13, 19], [0, 28, 22], [-35, -22, 22], [33, -21, 25], [-5, -37, 25], [0, 0, 36]];

/** Ever smaller and hotter billows around a white heart. */
const cloud = ([edge, outer, outerLit, inner, innerLit]: Heat): Picture =>
  centred(
    104,
    1.5,
    OUTER.map(([x, y, r]) => flat(edge, oval(x, y, r + 3))),
    billows(OUTER, outer, outerLit),
    billows(INNER, inner, innerLit),
    flat('#fff6dc', spikes(56, 9, 0.36, 3)),
    flat('white', spikes(38, 7, 0.45, 8)),
  );

/** A jagged discharge with bolts that reach beyond it. */
const discharge = (edge: string, body: string, bright: string): Picture =>
  centred(
    110,
    1.5,
    wheel(7, (i) => put([0, -24], litBolt(bright, 66 + 18 * jitter(i), 12, i))),
    flat(edge, spikes(78, 11, 0.46, 5)),
    flat(body, spikes(72, 11, 0.44, 5)),
    flat(bright, spikes(56, 9, 0.48, 2)),
    flat('white', spikes(40, 8, 0.46, 7)),
  );

/**
 * The foot lies at y 30 and the tip at 7, -42, off the middle, which gives the flame its lick.
 */
const TONGUE =
  'M0 30 C-20 30 -26 12 -20 -4 Q-17 -12 -18 -20 Q-10 -16 -8 -9 C-10 -24 -2 -34 7 -42 C4 -26 22 -16 22 8 C22 22 12 30 0 30Z';
/**
 * One outline is used three times, smaller and hotter each time. The shifts keep the feet almost
 * together: 7 + 30 * 0.74 is about 29 and 14 + 30 * 0.48 about 28, against 30 for the full tongue.
 * The tips stay well apart, so each colour shows above the next.
 */
const flame: Drawing = [
  trim('#f0401c', TONGUE),
  put([0, 7, 0, 0.74], flat('#ff9422', TONGUE)),
  put([0, 14, 0, 0.48], flat('#ffe04a', TONGUE)),
  flat('#fffbe0', oval(0, 21, 5, 6)),
];

/**
 * The full body comes first, then a paler left half and a white facet at the tip, so the light
 * seems to come from the left.
 */
const crystal: Drawing = [
  trim('#5cc4ff', 'M0 -40 L11 -22 L8 8 L-8 8 L-11 -22Z'),
  flat('#c9f1ff', 'M0 -40 L0 8 L-8 8 L-11 -22Z'),
  flat('white', 'M0 -40 L-3 -20 L-11 -22Z'),
];

/**
 * Only the arm that points up is drawn, and `wheel` repeats it six times. The wider blue stroke
 * stays visible as a rim around the white one.
 */
const snowflake = wheel(6, () => [
  lit('#8fdcff', stroke('M0 0 L0 -24', 6, 4)),
  flat('white', stroke('M0 0 L0 -24', 3.5, 2)),
  flat('white', stroke('M-7 -20 L0 -13 L7 -20', 2.6, 2.6)),
]);

/**
 * Points down, since y grows downwards here; this agrees with the way the arrows sink in `slowed`.
 */
const chevron = (color: string) => trim(color, 'M-16 -12 L0 -2 L16 -12 L16 0 L0 11 L-16 0Z');

/**
 * The broken edge of this half is the same zigzag as in the other, 5 further left: -6, 2 and -7
 * here are -1, 7 and -2 there. Change both together or the halves no longer fit.
 */
const SHIELD_HALF = 'M-2 -22 Q-12 -16 -21 -17 Q-23 12 -3 24 L-6 10 L2 2 L-7 -9Z';
const OTHER_HALF = 'M3 -22 Q13 -16 22 -17 Q24 12 2 24 L-1 10 L7 2 L-2 -9Z';

/**
 * The outline is only the right half, from the crown to the jaw, and starts and ends on x 0 so
 * that `whole` can mirror it without a gap. `both` does the same for the eye and the tooth line.
 */
const skull = (color: string): Drawing => [
  form(color, whole('M0 -20 C14 -20 20 -11 20 -2 C20 6 15 9 11 11 L10 19 L0 19')),
  both(flat('ink', oval(8, -1, 5, 5.6)), line('M3.6 13 L3.6 19', 1.6)),
  flat('ink', 'M0 4 L2.6 9 L-2.6 9Z'),
];

/**
 * Adding a key here is all it takes to register a picture and make its name valid in `shape`.
 * `satisfies` checks the entries but keeps the exact keys, which a plain type annotation would
 * widen to string.
 */
const drawings = {
  // White, to be tinted.
  glow: () => softDisc('#ffffff', '#ffffff70', '#ffffff20', '#ffffff00'),
  // The faint wide band under the thin bright line softens the ring's edge.
  ring: () => centred(104, 1.5, flat('white', hoop(97, 12), 0.18), lit('white', hoop(100, 4))),
  flash: () => centred(100, 1, lit('white', spikes(100, 8, 0.24, 4))),
  // The tips differ in length: a jitter of 0 ends a ray at -72 and a jitter of 1 at -100.
  rays: () =>
    centred(
      100,
      1.5,
      wheel(11, (i) => flat('white', `M-8 -36 Q-5 -70 0 ${-72 - 28 * jitter(i)} Q5 -70 8 -36Z`)),
    ),
  // Each of the four arms is a broad spiral with a fainter, shorter one inside it.
  gusts: () =>
    centred(
      104,
      1.5,
      wheel(4, () => [
        lit('white', stroke(spiral(98, 30, 0.45), 1, 11, 1)),
        flat('white', stroke(spiral(76, 26, 0.3), 1, 4, 1), 0.7),
      ]),
    ),

  fireCloud: () => cloud(['#7c1830', '#e0341c', '#ff7a1e', '#ffa424', '#ffd83c']),
  bloodCloud: () => cloud(['#4a0f2e', '#a8142e', '#f0382a', '#ff7424', '#ffb838']),
  arcaneCloud: () => cloud(['#3a1478', '#7a2ce0', '#b04dff', '#ff5fe0', '#ffb4f4']),
  witchfireCloud: () => cloud(['#56146a', '#c0289a', '#ff4f7a', '#ff9430', '#ffd83c']),
  // Six of the eight puffs lie above the middle and most of them far out, so they peep out from
  // behind a cloud of nearly the same size.
  smoke: () =>
    centred(
      104,
      1,
      billows(
        // biome-ignore format: one ring of billows a line
        [[-66, -34, 22], [-38, -66, 26], [6, -74, 23], [52, -56, 26], [78, -14, 17], [-80, 16, 14], [58, 40, 13], [-74, -76, 9]],
        '#2e2038',
        '#5a3848',
      ),
    ),
  thunder: () => discharge('#3a1f78', '#9a5cff', '#ffe83c'),
  spark: () => discharge('#a85410', '#ffb020', '#ffe83c'),
  // All three bursts have nine points and the same last argument, so their points stay in line,
  // unlike the mixed counts in `discharge`.
  blow: () =>
    centred(
      104,
      1,
      trim('#ff9a2e', spikes(100, 9, 0.42, 1)),
      flat('#ffe27a', spikes(78, 9, 0.42, 1)),
      flat('white', spikes(50, 9, 0.46, 1)),
    ),

  flame: () => centred(44, 1.5, flame),
  // The large upright crystal comes last and covers the feet of the two that lean away from it.
  crystals: () =>
    centred(
      44,
      1.5,
      scatter(
        [
          [-12, 28, -28, 0.75],
          [14, 30, 32, 0.62],
          [0, 28, 0, 1.1],
        ],
        crystal,
      ),
    ),
  snowflake: () => centred(28, 1.5, snowflake),
  // The three bolts share length and last argument and differ only in width, so the white core
  // follows the same zigzag as its border. The shift of 38 is half the length and centres them.
  bolt: () =>
    centred(
      44,
      1.5,
      put(
        [0, 38],
        lit('#ffb020', bolt(76, 17, 2)),
        trim('#ffd820', bolt(76, 15, 2)),
        flat('white', bolt(76, 6, 2)),
      ),
    ),
  stunStar: () => centred(22, 2, form('#ffd83c', star(0, 0, 19, 5, 0.52))),
  slowArrows: () => centred(26, 2, put([0, -8], chevron('#c9f1ff')), put([0, 9], chevron('#4ab4ff'))),
  slush: () =>
    centred(
      64,
      1.5,
      flat('#2f7fe8', puff(0, 0, 62, 62, 9, 0.12), 0.8),
      flat('#7fd0ff', puff(0, 0, 52, 52, 9, 0.14), 0.85),
      flat('white', hoop(42, 4), 0.8),
    ),
  dust: () =>
    centred(
      30,
      1.5,
      trim('#d9c29a', puff(0, 0, 26, 20, 6, 0.25)),
      flat('#f6e7c8', puff(-3, -4, 17, 12, 5, 0.25)),
    ),
  streak: () => centred(40, 1.5, flat('white', stroke('M0 -38 L0 38', 7, 4, 1))),
  brokenShield: () =>
    centred(
      32,
      2,
      put([-3, 0, -10], form('#ff4f5e', SHIELD_HALF)),
      put([3, 2, 10], form('#ff8a5e', OTHER_HALF)),
    ),
  // The outer turn tilts the whole sword, and the inner one knocks the tip askew. The break fits:
  // each point of the tip's lower edge lies 5 above its partner on the stump, such as -8 against
  // -3.
  brokenSword: () =>
    centred(
      32,
      2,
      put(
        [0, 0, 30],
        put([5, -5, 28], form('steel', 'M0 -27 L7 -18 L7 -6 L2 -9 L-2 -3 L-7 -8 L-7 -18Z')),
        form('steel', 'M-7 -3 L-2 2 L2 -4 L7 -1 L7 12 L-7 12Z'),
        form('leather', box(0, 22, 7, 14, 2)),
        form('#b25fff', box(0, 13, 28, 7, 3)),
      ),
    ),
  // At 0.6 the skull is about 12 to each side and stays well inside the ball of radius 21. The
  // star sits where the fuse ends.
  bomb: () =>
    centred(
      36,
      2,
      line('M8 -12 Q12 -26 20 -22', 3.4, 'bone'),
      form('#e0341c', oval(0, 6, 21)),
      put([0, 7, 0, 0.6], skull('bone')),
      gloss('M-15 0 Q-13 -8 -6 -10', 3),
      lit('#ffe04a', star(22, -23, 10, 6, 0.4)),
    ),
  venomSkull: () => centred(26, 2, skull('#9be84a')),

  // The marks at radius 90 lie between the hoops at 80 and 102, six stars for even `i` and six
  // dots for odd.
  chargedGround: () =>
    centred(
      108,
      1.6,
      flat('#1c2a9a', oval(0, 0, 102), 0.6),
      flat('#3f7bff', hoop(102, 20), 0.45),
      flat('#3f7bff', oval(0, 0, 50), 0.4),
      lit('#8fe4ff', hoop(102, 4)),
      flat('#8fe4ff', hoop(80, 1.6), 0.8),
      wheel(12, (i) =>
        i % 2 ? flat('#c9f1ff', oval(0, -90, 2.6)) : lit('#ffe83c', star(0, -90, 8, 4, 0.4)),
      ),
    ),
  // Odd arcs are yellow and even ones blue, so with five of them blue has three and two blue ones
  // are neighbours.
  arcs: () =>
    centred(
      108,
      1.6,
      wheel(5, (i) => put([0, -8], litBolt(i % 2 ? '#ffe83c' : '#5fd0ff', 88, 7, i, 6))),
    ),
  // Builds up from dark crust through glowing cracks to a hot middle, with loose stones last. Each
  // crack is two bolts with equal length and index, so the yellow one stays inside the red. A
  // stone with both jitters at 0.5 lies at -68 and is drawn at 0.95 of its size.
  embers: () =>
    centred(
      108,
      1.6,
      flat('#1e1020', puff(0, 0, 107, 107, 13, 0.1), 0.7),
      flat('#5a1622', puff(0, 0, 94, 94, 11, 0.12), 0.9),
      wheel(9, (i) =>
        put(
          [0, -20],
          lit('#ff5a1a', bolt(62 + 16 * jitter(i), 7, i)),
          flat('#ffc83a', bolt(62 + 16 * jitter(i), 2.6, i)),
        ),
      ),
      lit('#f0401c', puff(0, 0, 46, 44, 7, 0.2)),
      flat('#ff9422', puff(0, 0, 35, 33, 6, 0.2)),
      flat('#ffe04a', puff(-2, -2, 20, 18, 5, 0.2)),
      wheel(7, (i) =>
        put(
          [8, -58 - 20 * jitter(i + 3), 40 * i, 0.7 + jitter(i) / 2],
          form('#4a3048', star(0, 0, 10, 3, 0.8)),
        ),
      ),
    ),
  abyss: () => softDisc('#0c0420', '#1e0a50f0', '#4a1cb0b0', '#6a2cff00'),
  vortex: () =>
    centred(
      108,
      2.4,
      wheel(5, () => [
        lit('#7a3cff', stroke(spiral(102, 20, 0.55), 1, 11, 5)),
        flat('#d9a8ff', stroke(spiral(102, 20, 0.55), 0.4, 3.6, 2.5)),
      ]),
    ),
  // Each disc covers most of the last, which leaves a blue rim 3 wide and a white one 4 wide
  // around the dark core.
  voidCore: () =>
    centred(
      44,
      2,
      lit('#5fd0ff', oval(0, 0, 38)),
      flat('white', oval(0, 0, 35)),
      flat('#0c0420', oval(0, 0, 31)),
    ),
} satisfies Record<string, () => Picture>;

/**
 * Taken from the table itself, so a renamed drawing turns every use of the old name into a type
 * error.
 */
export type DebuffPicture = keyof typeof drawings;

/**
 * Stores the functions without calling them. The path has to match the one `shape` in pieces.ts
 * asks for after its bundle name.
 */
export const pictures: Pictures = Object.fromEntries(
  Object.entries(drawings).map(([name, draw]) => [`Battle/debuffs/${name}`, draw]),
);
