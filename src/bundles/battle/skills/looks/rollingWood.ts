/*
 * Draws a spiked log and four tanks and builds looks from them: bodies that roll along and throw
 * up dust, a wreck, and hit flashes. The drawings are stored by name in `pictures` and fetched by
 * path in the looks, so a name has to change in both places. Turning parts are drawn as frames of
 * one period, which `flipbook` loops. In a drawing y grows downwards and in a look upwards, so the
 * front is at negative y in the first and positive y in the second.
 */
import { centred, times } from '#bundles/art/bursts';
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
  put,
  star,
  trim,
} from '#bundles/art/pen';
import {
  emitter,
  type Flashes,
  flashesOf,
  flipbook,
  type Kit,
  type Look,
  light,
  looping,
  once,
  ribbon,
  shape,
  starburst,
  wake,
} from '#bundles/battle/skills/pieces';
import { schools } from '#bundles/battle/skills/schools';
import { BLAZE, frameNames, skillPictures } from '#bundles/battle/skills/shapes';
import type { Piece } from '#engine/layout';
import type { ParticleSpec } from '#engine/motion/Particles';

const { sin, cos, PI } = Math;
const { fire, physical } = schools;

const BARK = '#b5703c';
const IRON = '#5c6488';
const SHADOW = '#120c28';
/** Every picture is a square of this half size. */
const REACH = 92;

/** The frames of something that turns: `draw` gets the share of a period that has passed. */
const turning = (name: string, draw: (phase: number) => Drawing) =>
  Object.fromEntries(
    frameNames(name).map((each, i, all) => [each, () => centred(REACH, 2, draw(i / all.length))]),
  );

const LOG_RADIUS = 29;
/**
 * Studs are 72 degrees apart, and one period turns the log by just that. The three frames stand at
 * 0, 24 and 48 degrees; then the next stud takes the first one's place, so the loop shows no jump.
 */
const STUDS = 5;

/** Draws what is fixed to the log's surface, given its angle from the viewer towards the top. */
const aroundLog = (phase: number, draw: (angle: number) => Drawing): Drawing =>
  times(STUDS, (i) => draw((2 * PI * (i + phase)) / STUDS));

function spike(x: number, angle: number): Drawing {
  // At angle 0 both are 0 and the spike points at the viewer; a quarter turn up they are -29 and
  // -52, a full profile. The extra 4 at the tip leaves a small triangle when the two coincide.
  const [base, tip] = [-LOG_RADIUS * sin(angle), -(LOG_RADIUS + 23) * sin(angle)];
  const socket = oval(x, base, 9, 2 + 7 * Math.abs(cos(angle)));
  return [trim('steel-', socket), trim('steel+', `M${x - 7} ${base} L${x} ${tip - 4} L${x + 7} ${base}Z`)];
}

function log(phase: number): Drawing {
  // Called twice with opposite tests, so each spike is drawn once: before the bark, which then
  // hides its base, or after it. The middle row is half a step, 36 degrees, out of line with the
  // outer ones.
  const spikes = (isWanted: (facing: number) => boolean) =>
    [-43, 0, 43].map((x) => aroundLog(phase + (x ? 0 : 0.5), (a) => (isWanted(cos(a)) ? spike(x, a) : [])));
  const grain = (a: number) => {
    const y = -0.9 * LOG_RADIUS * sin(a);
    // Grain turns with the surface but is dropped beyond about 72 degrees from the viewer, before
    // it reaches the rim.
    return cos(a) > 0.3 ? both(line(`M11 ${y} Q21 ${y - 3} 31 ${y + 1}`, 3.2, '#6a3820')) : [];
  };
  return [
    flat(SHADOW, oval(0, 28, 76, 18), 0.4),
    spikes((facing) => facing <= 0),
    both(form('#f4cf8e', oval(62, 0, 11, LOG_RADIUS - 1)), line('M67 -15 Q71 0 67 15', 2, '#b5703c')),
    form(BARK, box(0, 0, 128, 2 * LOG_RADIUS, 9)),
    flat('#e8a860', box(0, -15, 116, 8, 4), 0.7),
    aroundLog(phase + 0.25, grain),
    both(form(IRON, box(43, 0, 19, 2 * LOG_RADIUS + 5, 5))),
    spikes((facing) => facing > 0),
  ];
}

/**
 * Pads are 17.5 apart and move by that much per period, so the last frame leads into the first. At
 * phase 0 they lie from 57 to -30.5, at 2/3 from about 45 to -42, within the belt's 67 to -55.
 */
const tracks = (phase: number): Drawing => [
  flat(SHADOW, box(0, 12, 150, 136, 34), 0.4),
  both(
    form('#3c3a58', box(52, 6, 30, 122, 13)),
    times(6, (i) => flat('#8a8fb4', box(52, 57 - 17.5 * (i + phase), 22, 6, 3))),
  ),
];

/** A tank from behind and above, without its tracks. `nose` lies under the hull and `top` on it. */
const hull = (paint: string, nose: Drawing, top: Drawing) =>
  centred(
    REACH,
    1.6,
    nose,
    form(`${paint}-`, box(0, 40, 88, 50, 12)),
    both(trim('ink', oval(24, 55, 7, 5))),
    form(paint, box(0, -6, 90, 100, 18)),
    both([-42, 32].map((y) => trim('gold', oval(34, y, 3.5)))),
    top,
  );

const turret = (paint: string, badge: Drawing): Drawing => [
  form(`${paint}-`, oval(0, 10, 33, 27)),
  form(paint, oval(0, 0, 32, 27)),
  gloss('M-22 -6 Q-17 -18 -4 -20', 4),
  put([0, 2], badge),
];

const barrel = (x: number, width: number, muzzle: string): Drawing => [
  form(IRON, box(x, -42, width, 52, 3)),
  form(muzzle, box(x, -68, width + 9, 15, 5)),
];

/**
 * Centres the row on 0: five teeth 29 apart stand at -58, -29, 0, 29 and 58. The callers draw a
 * plate next, which covers the roots.
 */
const teeth = (count: number, step: number): Drawing =>
  times(count, (i) => put([step * (i - (count - 1) / 2), -62], form('steel', 'M-10 4 L0 -24 L10 4Z')));

const flameBadge = 'M0 -17 Q4 -8 11 -3 Q16 12 0 15 Q-16 12 -10 -4 L-5 1 Q-6 -9 0 -17Z';

export const pictures = skillPictures({
  ...turning('log', log),
  ...turning('tracks', tracks),
  flameTank: () =>
    hull(
      '#e8482c',
      [],
      [
        both(form('gold', box(37, 12, 20, 48, 10))),
        barrel(0, 20, 'gold'),
        turret('#ff7a3a', trim('#ffe04a', flameBadge)),
      ],
    ),
  superTank: () =>
    hull(
      '#4a7ae0',
      [teeth(5, 29), form('gold', box(0, -56, 140, 16, 7))],
      [both(barrel(14, 14, 'steel')), turret('#6aa4ff', trim('gold', star(0, 0, 17)))],
    ),
  siegeTank: () =>
    hull(
      BARK,
      [teeth(3, 40), form(IRON, box(0, -56, 124, 16, 5))],
      [
        [-24, 0, 24].map((x) => line(`M${x} -50 L${x} 40`, 2.5, '#6a3820')),
        form(IRON, oval(0, 8, 31, 26)),
        trim('#8c1830', oval(0, 2, 24, 17)),
        lit('#ff9422', oval(0, 2, 18, 12)),
      ],
    ),
  chargeTank: () =>
    hull('#4fae4a', form('steel', 'M-60 -48 L-60 -66 L0 -84 L60 -66 L60 -48Z'), [
      barrel(0, 16, 'gold'),
      turret('#7fd45a', trim('white', star(0, 0, 16))),
    ]),
});

/**
 * `wreck` starts from this and swaps the steady rate for one burst. Life, speed, colours and shape
 * carry over, so changing them alters the wreck too.
 */
const dust: ParticleSpec = {
  rate: 16,
  life: [0.4, 0.7],
  speed: [20, 70],
  angle: [200, 340],
  spread: 12,
  size: [34, 70],
  colors: ['#e8cfa0c0', '#a8866890'],
  shape: 'smoke',
};

const clods: ParticleSpec = {
  rate: 14,
  life: [0.25, 0.45],
  speed: [120, 260],
  angle: [200, 340],
  spread: 46,
  size: [16, 8],
  colors: ['#c89858', '#6a3820'],
  shape: 'shard',
};

/** Something that rumbles along, and kicks up the ground at its rear. */
const rolling = (ui: Kit, rear: number, ...body: Piece[]): Piece[] => [
  ...[-54, 54].map((x) => emitter(ui, dust, { x, y: rear })),
  emitter(ui, clods, { y: rear }),
  ui.node(
    { with: [once(0.16, { scale: [0.6, 1.1, 1] })] },
    ui.node({ with: [looping(0.34, { y: [0, 5, 0, 3, 0], angle: [0, 1.6, 0, -1.6, 0] })] }, ...body),
  ),
];

/**
 * The looks cover a collider of 136 by 64. The log is wider, and has bright tracks, so that it shows between
 * the enemies it rolls through. A tank's nose is in the collider and the rest trails behind.
 */
export const spikedLog: Look = (ui) => [
  light(ui, physical.body, [380, 220]),
  ...[-62, 62].map((x) => ui.node({ x }, ...ribbon(ui, physical, 40, 0.7))),
  ...rolling(ui, -40, ...flipbook(ui, 'skills/log', 2.7 * REACH, {}, 0.14)),
];

const TANK_Y = -34;

/**
 * At 184 points, a drawing of half size 92 gets one point per unit, so tracks and hull line up and
 * a drawing's y lands at TANK_Y - y. The tracks come first, to lie beneath the hull.
 */
const tank = (ui: Kit, name: string, ...fittings: Piece[]) =>
  rolling(
    ui,
    TANK_Y - 66,
    ...flipbook(ui, 'skills/tracks', 2 * REACH, { y: TANK_Y }, 0.12),
    shape(ui, `skills/${name}`, 2 * REACH, { y: TANK_Y }),
    ...fittings,
  );

/** A flame that blows upwards from a point. */
const flame = (ui: Kit, y: number, length: number, width: number): Piece[] => [
  ui.node({ y: y + length / 3 }, light(ui, fire.bright, 2 * length)),
  ...flipbook(ui, 'skills/blaze', [length, width], { y, anchor: BLAZE.anchor, angle: -90 }),
  emitter(ui, wake(fire, { rate: 24, angle: [50, 130], speed: [380, 620], size: [18, 6] }), { y }),
];

/**
 * 62 is the centre of the flame's head. At half the blaze's natural length of 260, the head's
 * radius of 50 becomes 25, so it starts at 37 and overlaps the muzzle, which ends at -34 + 75.5 =
 * 41.5.
 */
export const flameTank: Look = (ui) => tank(ui, 'flameTank', ...flame(ui, 62, 130, 76));
export const superTank: Look = (ui) => tank(ui, 'superTank');
export const siegeTank: Look = (ui) => tank(ui, 'siegeTank', ...flame(ui, TANK_Y + 10, 100, 54));
export const chargeTank: Look = (ui) => tank(ui, 'chargeTank');

/**
 * Laid over `clods` in the wreck and over the usual sparks in the flashes. Those sparks glow by
 * default, hence the explicit `glow: false`.
 */
const splinters: Partial<ParticleSpec> = {
  shape: 'shard',
  size: [30, 14],
  colors: ['#fff0cc', '#e8a860', BARK],
  glow: false,
};

/** What is left where an enemy stops a log or a tank. */
export const wreck: Look = (ui) => [
  emitter(ui, { ...dust, rate: 0, burst: 8, spread: 50, angle: [0, 360], size: [60, 110] }),
  starburst(ui, physical, 220, 0.22),
  emitter(ui, {
    ...clods,
    ...splinters,
    rate: 0,
    burst: 18,
    life: [0.45, 0.75],
    speed: [260, 560],
    angle: [20, 160],
    gravity: 1400,
  }),
];

export const flashes: Flashes = { Bullet121: flashesOf(physical, splinters) };
