/*
 * Draws a grenade from flight to explosion: the tumbling shell, a mark on the ground, the blast,
 * and the smoke with its shrapnel. The last three take their size from BLAST, so that they keep in
 * step with the blast radius. The looks are independent and the caller starts them. Drawings use y
 * downwards and nodes use y upwards, which matters where an effect is pinned to a detail of a
 * picture.
 */
import { type Ball, billows, centred, hoop, jitter, spikes, wheel } from '#bundles/art/bursts';
import { box, flat, form, gloss, line, lit, oval, trim, within } from '#bundles/art/pen';
import {
  ALL_AROUND,
  emitter,
  type Flashes,
  flare,
  flashesOf,
  type Look,
  light,
  looping,
  once,
  ribbon,
  shape,
  shockRing,
  sparks,
  wake,
} from '#bundles/battle/skills/pieces';
import { schools } from '#bundles/battle/skills/schools';
import { skillPictures } from '#bundles/battle/skills/shapes';
import type { ParticleSpec } from '#engine/motion/Particles';

const { sin, cos, PI } = Math;
const { fire, physical } = schools;

/** The radius of the blast at scale 1. */
export const BLAST_RADIUS = 120;
/**
 * The diameter, 240, since shape takes full widths and not radii.
 */
const BLAST = 2 * BLAST_RADIUS;

/**
 * Serves both as the body and as the clip for the red band, so the band follows the shell's edge
 * if the radius changes.
 */
const shell = oval(0, 0, 33);

/**
 * The balls sit on an ellipse of 74 by 70 and leave the middle open. Their radius is 19 at jitter
 * 0 and 30 at jitter 1.
 */
const smokeRing = Array.from({ length: 11 }, (_, i): Ball => {
  const a = (2 * PI * i) / 11;
  return [74 * cos(a), 70 * sin(a), 19 + 11 * jitter(i + 3)];
});

export const pictures = skillPictures({
  // The fuse ends at (13, -52). Shown 148 wide instead of 120, that point lands near (16, 64) on
  // the node, which is where tumbling pins its twinkle and sparks.
  grenade: () =>
    centred(
      60,
      1.6,
      line('M0 -40 Q2 -52 13 -52', 5, 'bone'),
      form('gold', box(0, -35, 22, 16, 4)),
      form('#565c88', shell),
      trim('#e8482c', within(box(0, 3, 70, 15), shell)),
      [-18, 0, 18].map((x) => flat('gold', oval(x, 3, 3.6))),
      gloss('M-22 -11 Q-18 -22 -7 -25', 5),
    ),
  // The bright hoop has radius 100 in a picture 208 wide. landingMark shows it 1.04 * 240 = 249.6
  // wide, a factor of 1.2, so the hoop ends at exactly 120, the blast radius. Changing the 104
  // here without the 1.04 there would break that match.
  landing: () =>
    centred(
      104,
      1.4,
      flat('#ff5a1a', oval(0, 0, 98), 0.16),
      flat(physical.edge, hoop(102, 9), 0.6),
      flat('#ffc868', hoop(100, 5)),
      wheel(4, () => flat('#fff0cc', 'M-9 -100 L9 -100 L0 -78Z')),
    ),
  // Four stars, each smaller than the one beneath, leave bands of red, orange and yellow around a
  // white core.
  powderBlast: () =>
    centred(
      112,
      1.8,
      trim('#e8482c', spikes(106, 12, 0.66, 2)),
      flat('#ff9422', spikes(92, 12, 0.62, 2)),
      flat('#ffe04a', spikes(72, 9, 0.6, 5)),
      lit('white', spikes(50, 7, 0.58, 1)),
    ),
  powderSmoke: () => centred(108, 1.4, billows(smokeRing, '#3c3450', '#7a7090')),
});

const fumes: ParticleSpec = {
  rate: 18,
  life: [0.3, 0.55],
  speed: [10, 50],
  angle: ALL_AROUND,
  spread: 8,
  size: [26, 54],
  colors: ['#fff0ccb0', '#8a809880'],
  shape: 'smoke',
};

/**
 * Fumes, ribbon and light stay outside the turning node. The twinkle and the fuse sparks are
 * inside it, so they circle with the fuse, one turn in 0.7 s.
 */
export const tumbling: Look = (ui) => [
  emitter(ui, fumes),
  ...ribbon(ui, physical, 26, 0.22),
  light(ui, physical.body, 150),
  ui.node(
    { with: [looping(0.7, { angle: [0, -360] })] },
    shape(ui, 'skills/grenade', 148),
    shape(
      ui,
      'skills/twinkle',
      64,
      { x: 17, y: 64, color: fire.pale },
      looping(0.12, { scale: [0.7, 1.1, 0.7] }),
    ),
    emitter(ui, wake(fire, { rate: 20, spread: 4, size: [16, 4] }), { x: 17, y: 64 }),
  ),
];

/** Closes in on the blast's true size as the grenade comes down. */
export const landingMark: Look = (ui) => [
  shape(
    ui,
    'skills/landing',
    BLAST * 1.04,
    {},
    once(1.6, { scale: [1.3, 1.1, 1.02, 1, 1], angle: [90, 0], opacity: [0, 140, 200, 240, 255] }),
  ),
];

export const blast: Look = (ui) => [
  flare(ui, physical.body, BLAST * 2, 0.24),
  shape(
    ui,
    'skills/powderBlast',
    BLAST * 1.4,
    {},
    once(0.24, { scale: [0.5, 1.05, 1, 1.02, 0.9], angle: [-6, 6], opacity: [255, 255, 255, 240, 0] }),
  ),
];

/**
 * Pieces leave upwards, between 10 and 170 degrees, and the strong gravity brings them down again.
 */
const shrapnel: ParticleSpec = {
  burst: 12,
  life: [0.4, 0.7],
  speed: [320, 620],
  angle: [10, 170],
  gravity: 1500,
  spread: 30,
  size: [26, 16],
  colors: ['#ffc868', '#565c88', '#3c3450'],
  shape: 'shard',
};

/** The smoke is a ring, so that it stays off the victims' faces. */
export const smoke: Look = (ui) => [
  shockRing(ui, physical.bright, BLAST * 1.5, 0.35),
  shape(
    ui,
    'skills/powderSmoke',
    BLAST * 1.1,
    {},
    once(0.7, {
      scale: [0.7, 0.9, 1, 1.06, 1.1, 1.14, 1.16],
      y: [0, 30],
      opacity: [0, 0, 210, 180, 110, 50, 0],
    }),
  ),
  emitter(ui, shrapnel),
  emitter(ui, sparks(physical, { burst: 16, speed: [520, 900], life: [0.25, 0.45] })),
];

export const flashes: Flashes = { Bullet154: flashesOf(physical, { burst: 4 }) };
