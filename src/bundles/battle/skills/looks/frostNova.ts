/*
 * Draws an ice burst in stages: a snowflake on the ground, an eruption of crystals, drifting snow,
 * and a ring that breaks up. The stages are separate looks with no timing between them, so the
 * caller decides when each one starts. They share RADIUS for the ring, and the break-up reuses the
 * eruption's splinters with other numbers. Pictures are shown at twice the half-size given to
 * centred, for example 104 for 52, so one drawn unit is one unit on screen.
 */
import { centred, hoop, jitter, spikes, wheel } from '#bundles/art/bursts';
import { type Drawing, flat, lit, oval, put, stroke } from '#bundles/art/pen';
import { crystal } from '#bundles/battle/skills/crystal';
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
  shape,
  shockRing,
  sparks,
  starburst,
} from '#bundles/battle/skills/pieces';
import { schools } from '#bundles/battle/skills/schools';
import { skillPictures } from '#bundles/battle/skills/shapes';
import type { ParticleSpec } from '#engine/motion/Particles';

const { sin, cos, PI } = Math;
const { ice } = schools;

/** The looks are drawn for a ring of this radius. */
const RADIUS = 80;
/**
 * Half the side of the crown's picture. It has to leave room for the crystals that stand out
 * beyond RADIUS, and eruption doubles it to show the crown unscaled.
 */
const CROWN_REACH = 116;
/** Purer than the school's blue, which turns grey when a brown road shows through it. */
const POOL = '#0078ff';

/**
 * One arm, pointing up from the centre to -68, with two pairs of barbs. The wheel of six turns it
 * into a flake; novaFlake does so twice, so that a thin white line lies on a wider blue one.
 */
const flakeArm = (color: string, width: number): Drawing =>
  ['M0 0 L0 -68', 'M-15 -43 L0 -30', 'M15 -43 L0 -30', 'M-10 -59 L0 -50', 'M10 -59 L0 -50'].map((path) =>
    flat(color, stroke(path, width, width)),
  );

/** Spikes on the ring, from back to front. They point up and lean outwards. */
function crown(count: number): Drawing {
  const spots = Array.from({ length: count }, (_, i) => {
    // The half step keeps crystals off the exact top and bottom of the ring. With 22 of them the
    // first stands about 8 degrees from the top.
    const a = (2 * PI * (i + 0.5)) / count;
    // Large and small crystals alternate, so an odd count would put two large ones side by side
    // where the ring closes.
    const size = (i % 2 ? 0.62 : 0.95) + 0.25 * jitter(i);
    // Holds x, y, tilt in degrees and scale, the order that put takes. Tilt follows sin(a): 40
    // degrees outwards at the right side, -40 at the left, upright at the back and front.
    return [(RADIUS - 4) * sin(a), 3 - (RADIUS - 4) * cos(a), 40 * sin(a), size] as const;
  });
  // y grows downwards in a drawing, so ascending y paints the far side first and lets nearer
  // crystals overlap it.
  return spots.sort((a, b) => a[1] - b[1]).map((spot) => put(spot, crystal(30, 13)));
}

export const pictures = skillPictures({
  // See-through, because it is drawn over the enemies that stand behind its centre.
  novaRime: () =>
    centred(
      86,
      3,
      flat(POOL, oval(0, 0, RADIUS), 0.4),
      flat(POOL, hoop(RADIUS, 16), 0.55),
      flat(ice.bright, spikes(46, 12, 0.74), 0.14),
      lit(ice.bright, hoop(RADIUS, 2.4)),
    ),
  novaFlake: () =>
    centred(
      74,
      3,
      wheel(6, () => flakeArm(ice.bright, 4.4)),
      wheel(6, () => flakeArm('white', 2.2)),
    ),
  novaCrown: () => centred(CROWN_REACH, 3, crown(22)),
  // Three crystals a side, mirrored by the sign in x and tilt. The later, lower ones cover the
  // feet of the earlier ones.
  novaHeart: () =>
    centred(
      52,
      3,
      [-1, 1].map((side) => [
        put([20 * side, 0, 30 * side], crystal(38, 15)),
        put([22 * side, 5, 66 * side], crystal(25, 12)),
        put([11 * side, 11, 26 * side], crystal(19, 10)),
      ]),
    ),
});

/** A snowflake spreads under the target while the cold gathers. */
export const rime: Look = (ui) => [
  shape(
    ui,
    'skills/novaRime',
    172,
    {},
    once(0.4, { scale: [0.2, 0.7, 0.92, 1], opacity: [60, 140, 190, 255] }),
  ),
  shape(
    ui,
    'skills/novaFlake',
    148,
    {},
    once(0.7, {
      scale: [0.1, 0.6, 0.85, 0.96, 1, 1, 1, 1],
      angle: [-90, -44, -18, -5, 0, 0, 0, 0],
      opacity: [90, 150, 190, 220, 255, 190, 140, 120],
    }),
  ),
];

const splinters: ParticleSpec = {
  burst: 18,
  life: [0.35, 0.6],
  speed: [110, 250],
  angle: [15, 165],
  gravity: 620,
  spread: 64,
  size: [11, 6],
  colors: [ice.pale, ice.bright, ice.body, ice.body],
  shape: 'shard',
};

export const eruption: Look = (ui) => [
  flare(ui, ice.edge, 250, 0.35),
  shockRing(ui, ice.pale, 200, 0.35),
  shape(ui, 'skills/novaCrown', 2 * CROWN_REACH, {}, once(0.2, { scale: [0.45, 0.9, 1.1, 1.02, 1] })),
  shape(ui, 'skills/novaHeart', 104, {}, once(0.2, { scale: [0.2, 1.35, 1.1, 1] })),
  starburst(ui, ice, 110, 0.22),
  emitter(ui, splinters),
  emitter(ui, sparks(ice, { burst: 14, size: [12, 4], speed: [240, 420] })),
];

/**
 * Negative gravity lifts the flakes, while the splinters' positive value pulls them down.
 */
const snow: ParticleSpec = {
  rate: 22,
  life: [0.4, 0.7],
  speed: [14, 46],
  angle: ALL_AROUND,
  gravity: -50,
  spread: RADIUS,
  size: [14, 4],
  colors: ['#ffffff', ice.pale, ice.body],
  shape: 'star',
  glow: true,
};

export const flurry: Look = (ui) => [
  light(ui, ice.edge, 230, looping(0.8, { opacity: [50, 90, 50] })),
  shape(
    ui,
    'debuffs/ring',
    200,
    { color: ice.bright, glow: true },
    once(0.4, { scale: [1, 0.85, 0.55, 0.1], opacity: [0, 220, 220, 0] }),
  ),
  emitter(ui, snow),
];

/** The ring breaks up. It shows above the wall, so it has nothing solid. */
export const thaw: Look = (ui) => [
  shockRing(ui, ice.bright, 180, 0.2),
  emitter(ui, { ...splinters, burst: 36, spread: RADIUS, speed: [60, 190], life: [0.3, 0.55] }),
];

export const flashes: Flashes = { Bullet137: flashesOf(ice, { shape: 'star' }) };
