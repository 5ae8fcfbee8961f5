/*
 * Draws a falling rock or lump of lava, the crater it leaves, the shock on the ground, and the
 * debris in the air. Stones, pits and ground share a few helpers that roughen circles with jitter.
 * The falling look takes a stone, a tail and a school, and spins only the stone while tail, smoke
 * and light keep their direction. Ground and air effects are separate looks because enemies are
 * drawn between them, so the caller has to put each on the right layer.
 */
import { type Ball, bolt, centred, jitter, wheel } from '#bundles/art/bursts';
import { around, type Drawing, flat, form, line, lit, oval, put } from '#bundles/art/pen';
import {
  emitter,
  type Flashes,
  flare,
  flashesOf,
  flipbook,
  type Look,
  light,
  looping,
  once,
  ribbon,
  shape,
  shockRing,
  sparks,
  starburst,
  wake,
} from '#bundles/battle/skills/pieces';
import { type School, schools } from '#bundles/battle/skills/schools';
import { BLAZE, blaze, frames, skillPictures } from '#bundles/battle/skills/shapes';
import type { ParticleSpec } from '#engine/motion/Particles';

const { sin, cos, PI } = Math;
const { fire, physical } = schools;

/** An uneven polygon. */
const lump = (radius: number, corners: number, seed: number) =>
  around(corners, (a, i) => {
    // At jitter 0 a corner lies at 0.84 of the radius and at jitter 1 on the full radius. The seed
    // shifts the index, so lumps with the same number of corners can differ.
    const reach = radius * (0.84 + 0.16 * jitter(i + seed));
    return [reach * cos(a), reach * sin(a)];
  });

/**
 * The '+' oval is one unit larger and set down and to the right, so it shows as a thin rim along
 * that side of the '-' oval painted over it. The stone must be a colour string that accepts these
 * suffixes.
 */
const pit = (stone: string, x: number, y: number, radius: number): Drawing => [
  flat(`${stone}+`, oval(x + 1, y + 2, radius + 1, radius * 0.85)),
  flat(`${stone}-`, oval(x, y, radius, radius * 0.8)),
];

/**
 * The two thinner veins start at (8, 24) and (4, -4), which are points of the main vein, so they
 * read as branches. Move them together.
 */
const rock = (stone: string, vein: string) =>
  centred(
    56,
    2.4,
    form(stone, lump(52, 11, 3)),
    pit(stone, -15, -17, 11),
    pit(stone, 20, -6, 7),
    pit(stone, -22, 16, 6),
    line('M38 18 L20 16 L8 24 L-2 10 L4 -4', 4, vein),
    line('M8 24 L2 40', 3, vein),
    line('M4 -4 L10 -24 L24 -32', 2.5, vein),
  );

/** Uneven heaps of dust around a clear middle. */
const dustRing = Array.from({ length: 30 }, (_, i): Ball => {
  // Adding jitter to the index spaces the heaps unevenly around the circle.
  const a = (2 * PI * (i + jitter(i + 40))) / 30;
  const reach = 70 + 14 * jitter(i + 7);
  // Squaring the jitter favours small heaps: 0.5 gives a radius of 12.75, where the plain value
  // would give 16.5.
  return [reach * cos(a), 0.92 * reach * sin(a), 9 + 15 * jitter(i) ** 2];
});

/**
 * Each pass covers the whole ring before the next begins, so the dark edges stay beneath all the
 * bodies. Painting heap by heap would draw dark edges across neighbours.
 */
const dust: Drawing = [
  dustRing.map(([x, y, r]) => flat('#4a2c28', oval(x, y + 2, r + 2))),
  dustRing.map(([x, y, r]) => flat('#9a6a48', oval(x - 1, y - 2, r))),
  dustRing.map(([x, y, r]) => flat('#e0b070', oval(x - 0.25 * r, y - 0.4 * r, 0.5 * r))),
];

export const pictures = skillPictures({
  rock: () => rock('#8a7a8c', '#ffc868'),
  lavaRock: () => rock('#4a2c3c', '#ff9422'),
  // The cracks start 18 from the centre, and the glowing lump of radius 34 comes after them to
  // hide their inner ends. The picture is 208 wide and shown at 132, so the outline of about 100
  // shrinks to about 63, near the impact radius of 60.
  crater: () =>
    centred(
      104,
      1.6,
      flat('#2a1a24', lump(100, 18, 1), 0.55),
      flat('#1e121c', lump(66, 13, 5), 0.8),
      wheel(8, (i) => put([0, -18], lit('#ff9422', bolt(62 + 22 * jitter(i), 6, i)))),
      lit('#ff9422', lump(34, 9, 2)),
      flat('#ffe9a0', lump(22, 8, 6)),
    ),
  dust: () => centred(110, 1.6, dust),
  ...frames('meteorTail', (seed) => blaze(physical, seed)),
});

/**
 * Emitted 70 above the stone and moving upwards, so it stays behind the fall. The puffs grow from
 * 60 to 90.
 */
const smoke: ParticleSpec = {
  rate: 60,
  life: [0.3, 0.5],
  speed: [0, 40],
  angle: [0, 180],
  spread: 18,
  size: [60, 90],
  colors: ['#ffc868b0', '#6a506080', '#3a2c4460'],
  shape: 'smoke',
};

/** The looks are drawn for an impact of radius 60. */
const falling =
  (stone: string, tail: string, school: School): Look =>
  (ui) => [
    ui.node(
      { with: [once(0.12, { opacity: [0, 255] })] },
      light(ui, school.bright, 240),
      emitter(ui, smoke, { y: 70 }),
      ...ribbon(ui, school, 84, 0.34),
      emitter(ui, wake(school, { rate: 50, spread: 40, size: [14, 4] })),
      ...flipbook(ui, tail, [280, 100], { anchor: BLAZE.anchor, angle: -90, y: 4 }),
      shape(ui, stone, 88, {}, looping(1.6, { angle: [0, 360] })),
    ),
  ];

/**
 * The rock burns with the tail drawn above in the physical colours, while the lava uses the shared
 * fire blaze. Both tails are placed by BLAZE.anchor, so a new one has to be made with blaze too.
 */
export const fallingRock = falling('skills/rock', 'skills/meteorTail', physical);
export const fallingLava = falling('skills/lavaRock', 'skills/blaze', fire);

/** Stays on the ground for a while after the impact. */
export const crater: Look = (ui) => [
  shape(ui, 'skills/crater', 132, {}, once(1.4, { opacity: [255, 255, 255, 170, 0] })),
];

/** On the ground, under the enemies. */
export const impact: Look = (ui) => [flare(ui, fire.body, 260), shockRing(ui, physical.bright, 150)];

/**
 * Adds a second, paler ring and a burst of rays to the normal impact, so changes to impact carry
 * over to it.
 */
export const greatImpact: Look = (ui) => [
  ...impact(ui),
  shockRing(ui, physical.pale, 110),
  shape(
    ui,
    'debuffs/rays',
    220,
    { color: fire.bright },
    once(0.3, { scale: [0.5, 1, 1.05], opacity: [255, 220, 0] }),
  ),
];

/**
 * Thrown upwards between 25 and 155 degrees and pulled back by gravity within a life of at most
 * 0.75 s.
 */
const chips: ParticleSpec = {
  burst: 14,
  life: [0.45, 0.75],
  speed: [170, 380],
  angle: [25, 155],
  gravity: 1000,
  spread: 26,
  size: [28, 18],
  colors: ['#ff9422', '#5a4a64', '#3a2c44'],
  shape: 'shard',
};

/** Above the enemies; the dust is a ring, so that it stays off their faces. */
export const debris: Look = (ui) => [
  shape(
    ui,
    'skills/dust',
    150,
    {},
    once(0.6, { scale: [0.35, 0.85, 1, 1.06, 1.1, 1.12], opacity: [255, 255, 220, 150, 70, 0] }),
  ),
  starburst(ui, fire, 220, 0.24),
  starburst(ui, { ...fire, body: fire.pale }, 150, 0.24),
  emitter(ui, chips),
  emitter(ui, sparks(physical, { burst: 12, size: [14, 5], speed: [260, 480] })),
];

export const flashes: Flashes = { Bullet146: flashesOf(physical, { shape: 'shard', burst: 4 }) };
