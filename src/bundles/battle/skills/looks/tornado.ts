/*
 * Builds two whirlwinds, a plain one with leaves and a stormy one with cloud and lightning, and
 * the looks of their ends. `twister` assembles both from a ground swirl, dust and a `funnel` of
 * flat spinning coils; the extras passed to it share the funnel's node and so grow with it at the
 * start. Width, height and sway are all computed from a share from 0 at the foot to 1 at the top,
 * so leaves and coils follow the same shape.
 */
import { type Ball, billows, centred, hoop } from '#bundles/art/bursts';
import { flat, oval } from '#bundles/art/pen';
import { type Crackle, crackles } from '#bundles/battle/skills/crackle';
import { gusts, spin } from '#bundles/battle/skills/gusts';
import {
  ALL_AROUND,
  emitter,
  type Flashes,
  flashesOf,
  flipbook,
  type Kit,
  type Look,
  light,
  looping,
  once,
  shape,
  shockRing,
  sparks,
  wake,
} from '#bundles/battle/skills/pieces';
import { type School, schools } from '#bundles/battle/skills/schools';
import { frames, skillPictures } from '#bundles/battle/skills/shapes';
import type { Piece } from '#engine/layout';
import type { ParticleSpec } from '#engine/motion/Particles';

const { wind, electric } = schools;
/**
 * Colours just the storm's coils and cloud; its lightning, lights and sparks use `electric`.
 */
const storm: School = { edge: '#241c58', body: '#5a52b0', bright: '#a8a0f0', pale: '#e0dcff' };

const TIERS = 13;
const HEIGHT = 340;
/** How flat a level circle appears. */
const TILT = 0.4;
/**
 * Shared by the coils and the thundercloud. The cloud's phase of -5 is also that of the top coil,
 * so the two swing in step; another period for either would pull them apart.
 */
const SWAY_SECONDS = 1.3;

/** The funnel's width at a share of its height. */
const widthAt = (share: number) => 64 + 70 * share + 150 * share ** 2.4;

/** One period of a sine, for `looping`. */
const wave = (amplitude: number, phase: number, middle = 0) =>
  Array.from({ length: 17 }, (_, i) => middle + amplitude * Math.sin((Math.PI * i) / 8 + phase));

/** One level of a funnel, seen from above. */
const coil = (school: School) =>
  centred(
    108,
    1.5,
    flat(school.edge, oval(0, 0, 88), 0.16),
    flat(school.body, hoop(92, 24), 0.4),
    gusts(school, 3, [22, 58], 150, 9),
    gusts(school, 2, [76, 96], 200, 24),
  );

const cloudBalls: Ball[] = [
  [-20, -42, 52],
  [52, -30, 46],
  [-84, -14, 46],
  [108, 6, 38],
  [-124, 16, 32],
  [52, 22, 44],
  [-66, 26, 40],
  [-8, 22, 50],
];

/** Lightning that zigzags down the funnel, which is centred on the origin. */
const veins = (seed: number): Crackle[] => {
  // The frames' seeds are 1, 8 and 15, so the main vein starts on the right, the left and the
  // right again. The second vein starts on the other side and stops part way, at y -45, -10 and
  // 25.
  const side = seed % 2 ? 1 : -1;
  return [
    { from: [70 * side, -170], to: [-10 * side, 170], width: [12, 3], kinks: 8, sway: 34, seed },
    { from: [-60 * side, -170], to: [-90 * side, 5 * seed - 50], width: [8, 1], kinks: 4, sway: 20, seed },
  ];
};

export const pictures = skillPictures({
  windCoil: () => coil(wind),
  stormCoil: () => coil(storm),
  thundercloud: () => centred(160, 1, billows(cloudBalls, storm.edge, '#4a4494')),
  leaf: () =>
    centred(
      24,
      1.5,
      flat('ink', 'M-22 0 Q0 -22 22 0 Q0 22 -22 0Z'),
      flat('#b8e04a', 'M-17 0 Q0 -15 17 0 Q0 15 -17 0Z'),
      flat('#6aa830', 'M-17 0 L17 0 Q0 15 -17 0Z'),
    ),
  ...frames('stormVeins', (seed) => centred(190, 1, crackles(electric, veins(seed)))),
});

const dust: ParticleSpec = {
  rate: 22,
  life: [0.35, 0.6],
  speed: [80, 190],
  angle: ALL_AROUND,
  drag: 2,
  spread: 36,
  size: [50, 90],
  colors: ['#f0e6c890', '#b8a88050'],
  shape: 'smoke',
};

/** Spinning coils, stacked into a column that snakes. */
const funnel = (ui: Kit, coil: string): Piece[] =>
  Array.from({ length: TIERS }, (_, tier) => {
    const share = tier / (TIERS - 1);
    // The swing grows from 4 points at the foot to 28 at the top. The top runs 5 radians late,
    // about 1 s of the 1.3 s period, so bends travel up the column. `wave` ends on the value it
    // starts with, which keeps the loop smooth.
    const sway = looping(SWAY_SECONDS, { x: wave(4 + 24 * Math.sqrt(share), -5 * share) });
    // The flattening belongs to this node and the spin to the picture inside; on one node, the
    // flattened ellipse itself would turn. The exponent packs the coils at the foot: steps grow
    // from about 15 points to 35.
    return ui.node(
      { y: 8 + HEIGHT * share ** 1.25, scale: [1, TILT], with: [sway] },
      shape(ui, coil, widthAt(share), {}, spin(0.3 + 0.25 * share, 77 * tier)),
    );
  });

const leaves = (ui: Kit): Piece[] =>
  [0.15, 0.35, 0.55, 0.7, 0.85].map((share, i) => {
    const reach = widthAt(share) / 2 + 34;
    // A quarter period between x and y makes an ellipse, as flat as the coils. At share 0.55 the
    // funnel is about 138 wide, so the leaf swings 103 to each side and 41 up and down around y
    // 187.
    const orbit = { x: wave(reach, 2.4 * i + Math.PI / 2), y: wave(TILT * reach, 2.4 * i, HEIGHT * share) };
    // Two whole turns per orbit bring the leaf back to its starting angle, so the loop has no
    // jerk.
    return shape(ui, 'skills/leaf', 40, {}, looping(0.6 + 0.5 * share, { ...orbit, angle: [0, 720] }));
  });

/** A funnel that twists up from a swirl on the ground, which fills a collider of radius 106. */
const twister = (ui: Kit, coil: string, ...extras: Piece[]): Piece[] => [
  ui.node({ scale: [1, 0.8], opacity: 110 }, shape(ui, coil, 236, {}, spin(0.7))),
  emitter(ui, dust),
  ui.node(
    { with: [once(0.3, { scaleX: [0.2, 0.6, 1.15, 1], scaleY: [0.1, 0.8, 1.1, 1] })] },
    ...funnel(ui, coil),
    ...extras,
  ),
];

export const tornado: Look = (ui) => [
  ...twister(ui, 'skills/windCoil', ...leaves(ui)),
  shockRing(ui, wind.bright, [320, 240]),
];

/** Its cloud reaches the height from which the shocks strike, and lets the enemies behind it show through. */
export const lightningTornado: Look = (ui) => [
  light(ui, electric.body, [330, 260], looping(0.3, { opacity: [120, 60, 120] })),
  ...twister(
    ui,
    'skills/stormCoil',
    ...flipbook(ui, 'skills/stormVeins', 380, { y: 190 }, 0.24),
    ui.node(
      { y: 400, scale: [1, 0.62], opacity: 170 },
      shape(ui, 'skills/thundercloud', 310, {}, looping(SWAY_SECONDS, { x: wave(16, -5) })),
    ),
    ui.node(
      { y: 400 },
      light(ui, electric.body, [260, 120], looping(0.5, { opacity: [40, 220, 60, 150, 40] })),
    ),
  ),
  emitter(ui, wake(electric, { shape: 'spark', spread: 80, size: [22, 8] })),
  shockRing(ui, electric.bright, [320, 240]),
];

/** The coils of an ended tornado rise, widen and fade. */
const unwinding =
  (coil: string, school: School): Look =>
  (ui) => [
    ...[0.1, 0.4, 0.7, 1].map((share) => {
      // The same height curve as in `funnel`, so the four coils appear about where the column
      // stood: at roughly 19, 108, 218 and 340.
      const y = HEIGHT * share ** 1.25;
      const widen = once(0.42, { scale: [1, 1.4, 1.6], angle: [0, 200, 280], opacity: [230, 110, 0] });
      return ui.node(
        { scale: [1, TILT], with: [once(0.42, { y: [y, y + 50] })] },
        shape(ui, coil, widthAt(share), {}, widen),
      );
    }),
    emitter(ui, sparks(school, { burst: 14, spread: 70 }), { y: HEIGHT / 2 }),
  ];

export const tornadoEnd = unwinding('skills/windCoil', wind);
/**
 * The school given here colours just the sparks; the coils keep the colours they were drawn in.
 */
export const stormEnd = unwinding('skills/stormCoil', electric);

export const flashes: Flashes = { Bullet149: flashesOf(wind), Bullet149Charged: flashesOf(electric) };
