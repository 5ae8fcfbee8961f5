// What clings to a monster, drawn for one about 125 high and 90 wide. Its face is in its upper half, so all
// of this stays at its sides, at its feet or over its head.

import type { DebuffPicture } from '#bundles/battle/debuffs/drawings';
import { flicker } from '#bundles/battle/debuffs/fields';
import { emitter, type Look, shape } from '#bundles/battle/debuffs/pieces';
import { looping, once } from '#bundles/battle/wall/motion';
import type { ParticleSpec } from '#engine/motion/Particles';

/**
 * Builds a spec from shared defaults. The spread of `more` comes last, so a field given there
 * replaces the default outright, and a pair such as `speed` must be given whole. The default cone
 * runs 20 degrees either side of 90, which is straight up.
 */
const rising = (colors: readonly string[], more: Partial<ParticleSpec> = {}): ParticleSpec => ({
  rate: 7,
  life: [0.4, 0.7],
  speed: [70, 130],
  angle: [70, 110],
  spread: 42,
  size: [16, 5],
  colors,
  ...more,
});

/**
 * Has the same three colours as the ground fire's cinders in fields.ts, but the two specs are
 * separate, so a change of colour has to be made in both.
 */
const cinders = rising(['#fff3a0', '#ff9422', '#e0341c']);
/**
 * The angles are the default cone turned by 180 degrees, so the flakes sink instead of rising.
 * Life is still the default 0.4 to 0.7, so the fastest flake moves about 50 * 0.7 = 35 before it
 * is gone.
 */
const snow = rising(['#ffffff', '#8fdcff'], {
  rate: 5,
  speed: [20, 50],
  angle: [250, 290],
  size: [26, 10],
  shape: 'star',
});
/**
 * The size pair runs from start to end, so these rings swell from 14 to 26 while the other two
 * specs shrink.
 */
const fumes = rising(['#c8ff6a', '#67c95a', '#7a3cc0'], { speed: [40, 80], size: [14, 26], shape: 'ring' });

/**
 * Multiplied into x, angles and times to mirror a piece. The left one comes first and so lies
 * behind the right one.
 */
const SIDES = [-1, 1] as const;

// Centred on the middle of the body.

/** Drawn behind the monsters, so that a burning crowd keeps its faces. */
export const burning: Look = (ui) => [
  shape(ui, 'flame', 132, { x: -40, y: -50, anchor: [0.5, 0.15] }, flicker(0.42)),
  shape(ui, 'flame', 140, { x: 40, y: -52, anchor: [0.5, 0.15] }, flicker(0.5)),
  shape(ui, 'flame', 170, { y: -14, anchor: [0.5, 0.15] }, flicker(0.58)),
  emitter(ui, cinders, { y: 70 }),
];

/**
 * The crystals lean inwards: 16 degrees at x -34 and -16 at x 34. Scaling keeps the anchored point
 * still, so they shoot up from the feet, overshoot to 1.2 and settle at 1. The small middle one
 * comes later in the list, to cover their bases.
 */
export const frostbite: Look = (ui) => [
  ...SIDES.map((side) =>
    shape(
      ui,
      'crystals',
      76,
      { x: 34 * side, y: -62, angle: -16 * side, anchor: [0.5, 0.1] },
      once(0.18, { scale: [0.5, 1.2, 1] }),
    ),
  ),
  shape(ui, 'crystals', 44, { y: -68, anchor: [0.5, 0.1] }),
  emitter(ui, snow, { y: -10 }),
];

/**
 * `side` also sets the pieces out of step. The left bolt loops in 0.17 s and the right one in 0.23
 * s, and the flashes pulse in opposition: the left one goes 0.4, 1.2, 0.4 while the right one goes
 * 1.2, 0.4, 1.2. A negative `scaleX` mirrors a bolt, which reads as a new discharge. Each track
 * ends on its first value, so no loop jumps.
 */
export const paralysis: Look = (ui) => [
  ...SIDES.map((side) =>
    shape(
      ui,
      'bolt',
      84,
      { x: 58 * side, y: -14 - 6 * side },
      looping(0.2 + 0.03 * side, {
        scaleX: [1, 1, -1, -1, 1],
        angle: [-14 * side, -4 * side, -20 * side, -14 * side],
      }),
    ),
  ),
  shape(ui, 'bolt', 76, { y: -46, angle: 86 }, looping(0.26, { scaleX: [0.8, 0.8, -0.8, -0.8, 0.8] })),
  ...SIDES.map((side) =>
    shape(
      ui,
      'flash',
      46,
      { x: 50 * side, y: 8 + 32 * side, color: '#fff3a0' },
      looping(0.3, { scale: [0.8 + 0.4 * side, 0.8 - 0.4 * side, 0.8 + 0.4 * side] }),
    ),
  ),
];

// Centred on the top of the head.

const ORBIT_STEPS = 12;

/**
 * The stars run round an ellipse that lies along the flattened ring, 46 to each side and 13 up and
 * down around y 12. Scale follows height to suggest depth: 0.68 at the far top of the orbit and
 * 1.12 at the near bottom.
 */
export const stun: Look = (ui) => [
  shape(ui, 'ring', 100, { y: 12, color: '#ffe27a', scale: [1, 0.3] }),
  ...[0, 1, 2].map((i) => {
    // One key more than there are steps, so that the last lies a full turn after the first and the
    // loop closes. The `i / 3` sets the stars 120 degrees apart; star 1 runs from a third of a
    // turn to four thirds.
    const turns = Array.from(
      { length: ORBIT_STEPS + 1 },
      (_, step) => 2 * Math.PI * (step / ORBIT_STEPS + i / 3),
    );
    // The outline has five points and repeats every 72 degrees, so a spin of 144 ends looking as
    // it began.
    return shape(
      ui,
      'stunStar',
      42,
      {},
      looping(0.9, {
        x: turns.map((a) => 46 * Math.cos(a)),
        y: turns.map((a) => 12 + 13 * Math.sin(a)),
        scale: turns.map((a) => 0.9 - 0.22 * Math.sin(a)),
        angle: [0, 144],
      }),
    );
  }),
];

// With the feet on the origin.

export const paralysed: Look = (ui) => [ui.node({ y: 63 }, ...paralysis(ui))];

/**
 * The arrows sink from 56 to 14. Opacity is 0 at both ends, which hides the leap back to the top.
 */
export const slowed: Look = (ui) => [
  shape(ui, 'slush', 128, { scale: [1, 0.4] }),
  ...SIDES.map((side) =>
    shape(
      ui,
      'slowArrows',
      44,
      { x: 62 * side },
      looping(0.9, { y: [56, 14], opacity: [0, 255, 255, 255, 0] }),
    ),
  ),
];

/**
 * The streaks shoot down below the feet while the dust is pushed outwards, from 26 to 54 on its
 * own side.
 */
export const knockedBack: Look = (ui) =>
  SIDES.flatMap((side) => [
    shape(ui, 'streak', 80, { x: 16 * side }, once(0.35, { y: [-24, -56], scaleY: [0.5, 1.1, 0.8] })),
    shape(ui, 'dust', 52, {}, once(0.35, { x: [26 * side, 54 * side], y: [0, -18], scale: [0.5, 1.1, 1] })),
  ]);

/**
 * The squash sits on the outer node and the spin on the inner picture. With both on one node the
 * flattened ellipse itself would swing round instead of turning within its plane.
 */
export const pulled: Look = (ui) => [
  ui.node(
    { y: 14, scale: [1.2, 0.46] },
    shape(ui, 'gusts', 140, { color: '#c8fff0' }, looping(0.5, { angle: [0, -360] })),
  ),
];

/** A sign that bobs beside the monster. Each has a place of its own, so that they can all show at once. */
const badge =
  (name: DebuffPicture, size: number, x: number, y: number): Look =>
  (ui) => [shape(ui, name, size, { x }, looping(0.9, { y: [y, y + 7, y], scale: [1, 1.08, 1] }))];

/**
 * The four badges take the four corners: this one upper right, `weakened` upper left, `doomed`
 * lower left and the skull of `decaying` lower right. A new one needs a free place.
 */
export const exposed = badge('brokenShield', 62, 70, 136);
export const weakened = badge('brokenSword', 70, -68, 136);
export const doomed = badge('bomb', 70, -70, 44);

/**
 * `badge` returns a Look, so it is called with `ui` here and its pieces are spread in after the
 * fumes, which puts the skull in front of them.
 */
export const decaying: Look = (ui) => [emitter(ui, fumes, { y: 20 }), ...badge('venomSkull', 48, 68, 44)(ui)];

/**
 * Nothing turns here, so the squash can sit on the pictures themselves. The ring's motion touches
 * opacity alone and leaves that scale as it is.
 */
export const scorched: Look = (ui) => [
  shape(ui, 'embers', 132, { scale: [1, 0.42] }),
  shape(
    ui,
    'ring',
    130,
    { color: '#ff7a1e', glow: true, scale: [1, 0.42] },
    looping(0.6, { opacity: [255, 110, 255] }),
  ),
];

/**
 * The left flake takes 0.85 s and the right one 1.15 s, so they drift out of step. Both are
 * transparent at either end of the fall, where y leaps from 6 back to 64.
 */
export const chilled: Look = (ui) =>
  SIDES.map((side) =>
    shape(
      ui,
      'snowflake',
      36,
      { x: 48 * side },
      looping(1 + 0.15 * side, { y: [64, 6], angle: [0, 120], opacity: [0, 255, 255, 255, 0] }),
    ),
  );
