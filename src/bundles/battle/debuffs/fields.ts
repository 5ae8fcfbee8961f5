// Fields on the ground. Each picture spans its collider's circle.

import { ALL_AROUND, emitter, type Look, shape } from '#bundles/battle/debuffs/pieces';
import { looping } from '#bundles/battle/wall/motion';
import type { ParticleSpec } from '#engine/motion/Particles';

/** Wider than high, as the ground is seen at an angle. */
const LYING = [1.18, 1] as const;

/**
 * The spread of 95 stays just inside the ground picture, which reaches 110 from its middle.
 */
const crackle: ParticleSpec = {
  rate: 16,
  life: [0.2, 0.45],
  speed: [30, 110],
  angle: [60, 120],
  spread: 95,
  size: [38, 10],
  colors: ['#ffffff', '#ffe83c', '#5fd0ff'],
  shape: 'star',
  glow: true,
};

/**
 * The stretch sits on the node around the pictures, so they can turn without their ellipse turning
 * too; the particles stay outside it. Angle and opacity of the arcs both have ten keys: every
 * angle is held for three of them while the light falls from 255 to 110, and then the arcs leap
 * on, bright again.
 */
export const chargedGround: Look = (ui) => [
  ui.node(
    { scale: LYING },
    shape(ui, 'chargedGround', 220, {}, looping(9, { angle: [0, 360] })),
    shape(
      ui,
      'ring',
      210,
      { color: '#8fe4ff', glow: true },
      looping(0.5, { scale: [0.2, 0.75, 1], opacity: [255, 200, 0] }),
    ),
    shape(
      ui,
      'arcs',
      216,
      {},
      looping(0.6, {
        angle: [0, 0, 0, 100, 100, 100, 230, 230, 230, 360],
        opacity: [255, 230, 110, 255, 230, 110, 255, 230, 110, 255],
      }),
    ),
    shape(ui, 'glow', 110, { color: '#8fe4ff', glow: true }),
  ),
  emitter(ui, crackle),
];

/**
 * Lives longer and spreads wider than the cinders on a burning monster, to cover the whole field.
 */
const cinders: ParticleSpec = {
  rate: 6,
  life: [0.5, 1],
  speed: [50, 130],
  angle: [75, 105],
  spread: 70,
  size: [18, 5],
  colors: ['#fff3a0', '#ff9422', '#e0341c'],
  glow: true,
};

// biome-ignore format: from back to front
const FIRES = [[24, 46, 54], [-70, 2, 60], [46, -44, 58]] as const;

/**
 * `FIRES` gives the middle of each flame, while the anchor lies near its foot, so y is lowered by
 * 0.3 of the size: the flame at y 2 with size 60 is placed at -16. The periods of 0.36, 0.41 and
 * 0.46 s keep them from flickering as one.
 */
export const burningGround: Look = (ui) => [
  shape(ui, 'embers', 166, { scale: [1.36, 1], color: '#d09a9a' }),
  shape(
    ui,
    'glow',
    200,
    { color: '#ff6a1a', glow: true, scale: [1.3, 1] },
    looping(0.5, { opacity: [80, 35, 80] }),
  ),
  ...FIRES.map(([x, y, size], i) =>
    shape(ui, 'flame', size, { x, y: y - size * 0.3, anchor: [0.5, 0.15] }, flicker(0.36 + 0.05 * i)),
  ),
  emitter(ui, cinders),
];

/**
 * Grows narrow as it grows tall, so the flame seems to keep its volume. All three tracks return to
 * their first value, which lets the loop run on without a jerk. As a `const` it is ready only once
 * this module has loaded, so call it from inside a Look.
 */
export const flicker = (seconds: number) =>
  looping(seconds, {
    scaleY: [1, 1.22, 0.92, 1.12, 1],
    scaleX: [1, 0.88, 1.06, 0.94, 1],
    angle: [0, 6, -2, -7, 0],
  });

/**
 * Even the fastest mote covers only about 40 * 0.6 = 24, so they glimmer in place over a wide
 * area.
 */
const motes: ParticleSpec = {
  rate: 18,
  life: [0.3, 0.6],
  speed: [10, 40],
  angle: ALL_AROUND,
  spread: 150,
  size: [30, 8],
  colors: ['#ffffff', '#d9a8ff', '#5fd0ff'],
  shape: 'star',
  glow: true,
};

/**
 * The ring runs inwards, from full size and unseen to 0.15 and bright, the reverse of the charged
 * ground. The vortex also turns backwards. The core is outside the stretched node and so stays
 * round.
 */
export const singularity: Look = (ui) => [
  ui.node(
    { scale: [1.08, 1] },
    shape(ui, 'abyss', 400),
    shape(
      ui,
      'ring',
      440,
      { color: '#9a6aff', glow: true },
      looping(0.5, { scale: [1, 0.7, 0.15], opacity: [0, 200, 255] }),
    ),
    shape(ui, 'vortex', 340, {}, looping(1.6, { angle: [0, -360] })),
    shape(
      ui,
      'arcs',
      220,
      {},
      looping(0.5, { angle: [0, 0, 140, 140, 360], opacity: [220, 0, 220, 0, 220] }),
    ),
  ),
  shape(ui, 'voidCore', 96, {}, looping(0.5, { scale: [1.12, 0.94, 1.12] })),
  emitter(ui, motes),
];
