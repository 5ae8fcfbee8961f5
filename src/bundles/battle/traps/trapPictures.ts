/*
 * Draws the pictures of the traps, their blasts and their aiming marks. Two tables feed the
 * exported one: `things` become icons of a given size, and `areas` are drawn around (0, 0) in a
 * frame that reaches 100 each way. The marks are written directly as layers of a picture. The
 * drawings are put together when the module loads, but each exported entry is a function, so a
 * picture is made only when it is asked for.
 */
import {
  around,
  both,
  box,
  type Drawing,
  flat,
  form,
  gloss,
  line,
  oval,
  pictureOf,
  puff,
  put,
  star,
  stroke,
  swell,
  whole,
} from '#bundles/art/pen';
import type { Pictures } from '#bundles/battle/index';
import { ring } from '#bundles/battle/wall/fittings';
import { snowflake, turns } from '#bundles/icons/elements';
import { shard } from '#bundles/icons/gems';
import { swirl } from '#bundles/icons/goods';
import { iconOf } from '#bundles/icons/icon';
import { mine, wallSkills } from '#bundles/icons/wallSkills';
import { times } from '#bundles/Map/Plot';
import type { Layer, Picture } from '#engine/Picture';

/** Pictures of an area are drawn for a radius of 100 and rasterised at this scale. */
const SHARPNESS = 2;
/**
 * At a scale of 2 this comes to 400 by 400, the same as the marks made by `disc`.
 */
const AREA = { left: -100, top: -100, width: 200, height: 200 };

const area = (drawing: Drawing, weight = 0.5) =>
  pictureOf(drawing, { frame: AREA, scale: SHARPNESS, weight });

/** From the rim of a fireball to its core. */
type Heat = readonly [rim: string, body: string, glow: string];

/** A heap of uneven balls that reaches out to `radius`. */
const cloud = (slot: string, radius: number, count: number, lift: number): Drawing => [
  flat(slot, oval(0, -lift, radius * 0.72)),
  times(count, (i) => {
    // The sine moves a ball by at most 0.3 of a step, so neighbours stay at least 0.4 of a step
    // apart and in order. The added `count` is a turn in radians that keeps clouds of 10 and 8
    // balls from lining up.
    const angle = (2 * Math.PI * (i + 0.3 * Math.sin(i * 2.4))) / count + count;
    // Between 0.21 and 0.39 of the radius, so 21 to 39 for a radius of 100.
    const size = radius * (0.3 + 0.09 * Math.sin(i * 4.1 + count));
    // Puts the ball's outer edge exactly on the radius: a ball of 30 in a cloud of 100 has its
    // centre at 70.
    const [x, y] = [Math.cos(angle), Math.sin(angle)].map((along) => along * (radius - size));
    // The upper ball is smaller and raised so that the tops meet, as 0.14 + 0.86 = 1. At the
    // bottom 1 - 0.72 = 0.28 of the size stays uncovered, which leaves a crescent in the `-` tone.
    return [
      flat(`${slot}-`, oval(x, y - lift, size)),
      flat(slot, oval(x - 1, y - lift - size * 0.14, size * 0.86)),
    ];
  }),
];

/**
 * The body reaches 74 + 6 = 80 at the top and 74 - 6 = 68 at the bottom, so the rim shows all
 * round and is thicker below.
 */
const fireball = ([rim, body, glow]: Heat): Drawing => [
  cloud(rim, 100, 10, 0),
  cloud(body, 74, 8, 6),
  flat(glow, puff(-2, -8, 48, 44, 7, 0.25)),
  flat('white', star(-2, -8, 36, 7, 0.5)),
];

/**
 * Where the two overlap they cover 1 - 0.7 * 0.65 = 0.545 of the ground, so the middle is darker
 * than the points.
 */
const scorch: Drawing = [
  flat('ink', star(0, 0, 92, 13, 0.62), 0.3),
  flat('ink', puff(0, 0, 56, 56, 8, 0.2), 0.35),
];

const iceSheet: Drawing = [
  flat('#1a8cff', puff(0, 0, 100, 100, 14, 0.05), 0.7),
  flat('#7fd8ff', puff(0, 0, 84, 84, 10, 0.08), 0.45),
  turns(
    6,
    flat('white', stroke('M0 0 L0 -72', 4, 2), 0.7),
    both([34, 52].map((y) => flat('white', stroke(`M0 ${-y} L13 ${-y - 12}`, 3, 1.5), 0.7))),
  ),
  times(16, (i) => {
    const angle = (i * Math.PI) / 8;
    // Position, tilt in degrees and scale. The first crystal stands upright at the top; the fifth,
    // at i = 4, is at the far right and leans outward by the full 26. Large and small ones
    // alternate.
    const spot = [
      92 * Math.sin(angle),
      -92 * Math.cos(angle) + 4,
      26 * Math.sin(angle),
      i % 2 ? 0.6 : 0.9,
    ] as const;
    return put(spot, form('#c4f3ff', 'M-6 3 L-5 -10 L0 -20 L5 -10 L6 3Z'));
  }),
];

/** The pole is on the left edge, so the cloth can wave from it. */
const cloth: Drawing = [
  form('red', 'M0 -34 C26 -46 44 -20 84 -30 L70 0 L84 30 C46 40 28 14 0 28Z'),
  flat('bone', oval(34, -7, 15, 13)),
  flat('bone', box(34, 7, 16, 10, 3)),
  [28, 40].map((x) => flat('maw', oval(x, -6, 4, 5))),
];

const pole: Drawing = [
  form('stone', oval(0, 92, 24, 11)),
  form('wood', stroke('M0 90 L0 -80', 10)),
  form('gold', 'M0 -104 L11 -82 L0 -72 L-11 -82Z'),
];

const pillar: Drawing = [
  form('stone', box(0, 10, 30, 88, 5)),
  line('M-14 -8 L14 -8', 2.4),
  line('M-14 20 L14 20', 2.4),
  form('stone', box(0, 52, 40, 14, 4)),
];

const gate: Drawing = [
  both(put([84, 20], pillar)),
  form('stone', whole('M0 -84 Q92 -82 102 -18 L68 -18 Q60 -54 0 -56')),
  both(line('M46 -48 L60 -70', 2.4), put([84, 22, 0, 0.22], shard('magenta'))),
  form('gold', 'M-16 -92 L16 -92 L11 -52 L-11 -52Z'),
  swell('magenta', oval(0, -73, 6, 9)),
];

/**
 * Reaches to x 70, just past the pillars' inner edge at 84 - 15 = 69, so in the gate's units no
 * gap is left at the sides.
 */
const veil: Drawing = [
  flat('violet', whole('M0 -58 Q64 -56 70 -18 L70 74 L0 74'), 0.7),
  gloss('M-54 -14 Q-48 -38 -24 -44', 4),
];

const disc = (layers: readonly Layer[]): Picture => ({ width: 400, height: 400, bleed: 14, layers });

/** A wedge from the picture's centre to its right edge. */
const WEDGE = 'M200 200L373 100A200 200 0 0 1 373 300Z';

/**
 * 24 dashes start 15 degrees apart; each fills 0.6 of its step, which makes 9 degrees of dash and
 * 6 of gap.
 */
const dashes = times(24, (i) => {
  const at = (turn: number, radius: number) =>
    [Math.cos, Math.sin]
      .map((along) => (200 + radius * along(((i + turn) * Math.PI) / 12)).toFixed(1))
      .join(' ');
  // Runs out along radius 200 and back along 193. The middle points at 0.3 keep the straight edges
  // close to the circle; one chord over 9 degrees would cut about 0.6 inside it.
  return `M${at(0, 200)}L${at(0.3, 200)}L${at(0.6, 200)}L${at(0.6, 193)}L${at(0.3, 193)}L${at(0, 193)}Z`;
}).join('');

/**
 * Entries taken from `wallSkills` share the drawing of a skill's icon, so a change to that icon
 * changes the trap too.
 */
const things: Readonly<Record<string, readonly [Drawing, size: number]>> = {
  barrel: [wallSkills[2301], 132],
  charge: [wallSkills[1302], 132],
  iceTrap: [wallSkills[1301], 140],
  goblin: [wallSkills[1601], 144],
  mine: [mine, 104],
  cloth: [cloth, 140],
  pole: [pole, 260],
  gate: [gate, 320],
  veil: [veil, 230],
  swirl: [swirl('magenta++', 9), 160],
  snowflake: [snowflake, 120],
};

const areas: Readonly<Record<string, Drawing>> = {
  fireball: fireball(['#f0451f', '#ff8a2a', '#ffe65e']),
  redFireball: fireball(['#c81e3c', '#ff5a2a', '#ffc83a']),
  greenFireball: fireball(['#2f9e3c', '#8be04a', '#eaff7a']),
  frostburst: [
    flat('#3f9ff5', star(0, 0, 100, 12, 0.55)),
    flat('#8fe4ff', star(0, 0, 84, 12, 0.5)),
    flat('white', star(0, 0, 54, 6, 0.42)),
  ],
  rays: flat(
    'white',
    around(28, (angle, i) => {
      // Odd points pull in to 22. Even ones take turns at 70 and 90, since i * 5 % 4 is 0 for i =
      // 0 and 2 for i = 2. The 28 points make 14 rays.
      const reach = i % 2 ? 22 : 70 + 10 * ((i * 5) % 4);
      return [reach * Math.cos(angle), reach * Math.sin(angle)];
    }),
  ),
  scorch,
  iceSheet,
};

/**
 * A name may stand in only one of the tables, because a later entry replaces an earlier one with
 * the same path. Icons above 200, here the pole, gate and veil, get a weight of 0.8.
 */
export const pictures: Pictures = {
  ...Object.fromEntries(
    Object.entries(things).map(([name, [drawing, size]]) => [
      `Battle/traps/${name}`,
      () => iconOf(drawing, size, size > 200 ? 0.8 : undefined),
    ]),
  ),
  ...Object.fromEntries(
    Object.entries(areas).map(([name, drawing]) => [`Battle/traps/${name}`, () => area(drawing)]),
  ),
  'Battle/traps/ring': () =>
    disc([{ path: ring(200, 200, 12), fill: ['#ffffff'], glow: '#ffffff', glowSize: 8 }]),
  'Battle/traps/aim': () =>
    disc([
      { radius: 200, fill: ['#ffffff20', '#ffffff30', '#ffffff80'], radial: true },
      { path: ring(200, 200, 12), fill: ['#ffffff'], outline: 4 },
    ]),
  'Battle/traps/reach': () =>
    disc([
      { radius: 200, fill: ['#ffffff10', '#ffffff18', '#ffffff48'], radial: true },
      { path: dashes, fill: ['#ffffff'] },
    ]),
  'Battle/traps/sector': () =>
    disc([{ path: WEDGE, fill: ['#ffffff50'], outline: 3, outlineColor: '#ffffff' }]),
  'Battle/traps/lane': () => ({
    width: 64,
    height: 256,
    layers: [{ radius: 0, fill: ['#ffffff00', '#ffffff50', '#ffffff90'] }],
  }),
  'Battle/traps/fuse': () => ({
    width: 64,
    height: 22,
    layers: [{ radius: 0, fill: ['#8be04a00', '#8be04a', '#ffffff', '#8be04a', '#8be04a00'] }],
  }),
};
