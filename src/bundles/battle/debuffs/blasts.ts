// Explosions and bursts. At scale 1 a blast is about 100 in radius, which spans its collider and the
// monsters that touch it. Its core is gone within a third of a second, so faces are soon clear again.

import type { DebuffPicture } from '#bundles/battle/debuffs/drawings';
import { ALL_AROUND, emitter, type Kit, type Look, shape } from '#bundles/battle/debuffs/pieces';
import { once } from '#bundles/battle/wall/motion';
import type { ParticleSpec } from '#engine/motion/Particles';

/**
 * The scale ends at 1, so `size` is the ring's final width. The largest step, 0.3 to 0.72, comes
 * first, which makes it burst out and then ease off as it fades to nothing.
 */
const shockWave = (ui: Kit, color: string, size: number) =>
  shape(
    ui,
    'ring',
    size,
    { color },
    once(0.4, { scale: [0.3, 0.72, 0.9, 0.98, 1], opacity: [255, 255, 190, 90, 0] }),
  );

/**
 * Keeps its size and only fades, and at 0.45 s it outlasts the clouds and discharges in front of
 * it.
 */
const light = (ui: Kit, color: string, size: number) =>
  shape(ui, 'glow', size, { color, glow: true }, once(0.45, { opacity: [220, 170, 70, 0] }));

/**
 * The shortest piece of a blast. It lies over the drawn core, so it has to clear within 0.12 s to
 * let that be seen.
 */
const flash = (ui: Kit, size: number) =>
  shape(ui, 'flash', size, {}, once(0.12, { scale: [0.7, 1, 0.6], opacity: [255, 230, 0] }));

/**
 * Inside this function `shape` is the parameter and hides the imported helper of that name. It
 * also picks the size: sparks shrink from 22 to 9, while any other shape, such as 'star', gets 46
 * to 12 to be readable.
 */
const sparks = (colors: readonly string[], shape: ParticleSpec['shape'] = 'spark'): ParticleSpec => ({
  burst: 16,
  life: [0.28, 0.48],
  speed: [420, 820],
  angle: ALL_AROUND,
  drag: 4.5,
  spread: 30,
  size: shape === 'spark' ? [22, 9] : [46, 12],
  colors,
  shape,
  glow: true,
});

/**
 * `flying` is used twice, for the particles and for the tint of the rays, which take its second
 * colour. It therefore needs at least two colours; with `embers` the rays become '#ffd83c'.
 */
function cloudBlast(cloud: DebuffPicture, tint: string, flying: ParticleSpec): Look {
  // The list runs from back to front. The cloud is gone at 0.32 s, while the smoke behind it lives
  // to 0.5 s and climbs by 38, so it is what remains of the blast.
  return (ui) => [
    light(ui, tint, 380),
    shockWave(ui, tint, 290),
    shape(
      ui,
      'smoke',
      230,
      {},
      once(0.5, {
        scale: [0.4, 0.9, 1.05, 1.12, 1.16],
        y: [0, 8, 18, 28, 38],
        opacity: [0, 255, 230, 130, 0],
      }),
    ),
    shape(
      ui,
      'rays',
      320,
      { color: flying.colors[1] },
      once(0.28, { scale: [0.4, 0.9, 1, 1.05], opacity: [255, 255, 170, 0] }),
    ),
    shape(
      ui,
      cloud,
      216,
      {},
      once(0.32, {
        scale: [0.35, 0.95, 1.05, 1.03, 1, 0.85, 0.5],
        opacity: [255, 255, 255, 255, 230, 130, 0],
        angle: [-8, 6],
      }),
    ),
    flash(ui, 240),
    emitter(ui, flying),
  ];
}

/** One goes off on each enemy that is hit, so the light is dim enough to overlap. */
function electricBlast(discharge: DebuffPicture, size: number): Look {
  // Made once for each blast and shared by every run of its Look. The other parts follow `size`:
  // at 230 the light is 368, the ring 264.5 and the flash 138 across. Paired angles such as 40, 40
  // hold the discharge still before it snaps on to the next one.
  const flying = sparks(['#ffffff', '#ffe83c', '#ffb020']);
  return (ui) => [
    light(ui, '#6a4410', size * 1.6),
    shockWave(ui, '#ffc830', size * 1.15),
    shape(
      ui,
      discharge,
      size,
      {},
      once(0.34, {
        scale: [0.4, 1.05, 0.9, 1.05, 0.9, 1, 0.7],
        angle: [0, 0, 40, 40, 95, 95, 130],
        opacity: [255, 255, 255, 255, 220, 150, 0],
      }),
    ),
    flash(ui, 0.6 * size),
    emitter(ui, flying),
  ];
}

/**
 * Has to stand above the blasts, because `cloudBlast` is called with it while the module loads.
 */
const embers = sparks(['#ffffff', '#ffd83c', '#ff5a1a']);

export const fireBlast = cloudBlast('fireCloud', '#ff8a2a', embers);
export const bloodBlast = cloudBlast('bloodCloud', '#ff4a2a', embers);
/**
 * The magic blasts throw stars, so they also get the larger particle size from `sparks`.
 */
export const arcaneBlast = cloudBlast(
  'arcaneCloud',
  '#b04dff',
  sparks(['#ffffff', '#ff9af0', '#8a3cff'], 'star'),
);
export const witchfireBlast = cloudBlast(
  'witchfireCloud',
  '#ff4f9a',
  sparks(['#ffffff', '#ffc83a', '#ff4f9a'], 'star'),
);
export const chainBlast = electricBlast('spark', 230);
export const thunderBlast = electricBlast('thunder', 280);
/**
 * Has the same drawing as `chainBlast`, but at 290 instead of 230 the light, ring and flash grow
 * with it. The particles stay the same.
 */
export const shock = electricBlast('spark', 290);

/**
 * Ends by drawing in: the gusts swell to 1.05 and then shrink to 0.5 while they spin backwards. No
 * particles are thrown out, as that would work against the pull.
 */
export const vacuum: Look = (ui) => [
  light(ui, '#0c4a40', 300),
  shockWave(ui, '#2fd8b0', 230),
  shape(
    ui,
    'gusts',
    220,
    { color: '#4ae8c0' },
    once(0.44, {
      scale: [0.6, 1, 1.05, 0.9, 0.5],
      angle: [0, -320],
      opacity: [255, 255, 255, 180, 0],
    }),
  ),
  flash(ui, 80),
];

/**
 * Copies `embers` before changing it, so the fire blasts keep their 16 longer-lived sparks.
 */
export const blow: Look = (ui) => [
  shockWave(ui, '#ffe27a', 240),
  shape(ui, 'blow', 210, {}, once(0.24, { scale: [0.5, 1.05, 1, 0.6], opacity: [255, 255, 230, 0] })),
  emitter(ui, { ...embers, burst: 8, life: [0.2, 0.4] }),
];
