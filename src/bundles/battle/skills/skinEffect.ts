// The effects of the outfit skills. They are listed by skill id, which is also the name of their node.

import { debris, fallingLava } from '#bundles/battle/skills/looks/meteor';
import {
  emitter,
  flare,
  type Kit,
  type Look,
  light,
  looping,
  once,
  shape,
  shockRing,
  sparks,
  starburst,
  wake,
} from '#bundles/battle/skills/pieces';
import { type School, schools } from '#bundles/battle/skills/schools';
import { part } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';
import { FrameAnimation } from '#engine/motion/FrameAnimation';
import { SkinEffectView } from '#game/battle/area/SkinEffectView';

/**
 * Fire colours both looks of 1001 and the star's impact; physical is used just for the flares of
 * the dust in `charge`.
 */
const { fire, physical } = schools;
/**
 * A school made up here for the green looks of 1002, with the four tones that `outburst` and
 * `aura` pick from.
 */
const life: School = { edge: '#14703a', body: '#3ed05a', bright: '#9dff8a', pale: '#e6ffd0' };

/** The height of the hero's chest above the feet. */
const CHEST = 110;

/**
 * Takes the school first and the kit later, so one recipe serves 1001 in fire and 1002 in green.
 * The two flat rings stay at the feet, while the flare, rays and sparks are raised to `CHEST`.
 */
const outburst =
  (school: School): Look =>
  (ui) => [
    shockRing(ui, school.bright, [1100, 380], 0.7),
    shockRing(ui, school.pale, [620, 210], 0.5),
    ui.node(
      { y: CHEST },
      flare(ui, school.body, 760, 0.7),
      shape(
        ui,
        'debuffs/rays',
        700,
        { color: school.bright, glow: true },
        once(0.6, { scale: [0.3, 0.9, 1, 1.1], angle: [0, 20], opacity: [255, 255, 140, 0] }),
      ),
      emitter(ui, sparks(school, { burst: 28, life: [0.4, 0.8], speed: [600, 1200], size: [34, 10] })),
    ),
  ];

/** Unblended, because a glow turns white on the pale wall. */
const aura =
  (school: School, specks: 'spark' | 'star'): Look =>
  (ui) => [
    ui.node({ y: CHEST }, light(ui, school.body, [380, 460], looping(0.7, { opacity: [40, 90, 40] }))),
    shape(
      ui,
      'debuffs/ring',
      [380, 130],
      { color: school.body },
      looping(0.8, { y: [0, 230], scale: [1, 0.7], opacity: [0, 255, 160, 0] }),
    ),
    ...[-95, 95].map((x) =>
      emitter(
        ui,
        wake(school, {
          rate: 14,
          life: [0.5, 0.9],
          speed: [200, 380],
          angle: [84, 96],
          spread: 46,
          size: [36, 12],
          shape: specks,
          colors: [school.pale, school.body, school.edge],
          glow: false,
        }),
        { x, y: 20 },
      ),
    ),
  ];

/** Dust along the foot of the wall, where the tanks break out. */
const charge: Look = (ui) =>
  [-400, -200, 0, 200, 400].map((x) =>
    ui.node({ x, y: -390, scale: [1.7, 1] }, flare(ui, physical.body, 260), ...debris(ui)),
  );

/**
 * Counted inside a node scaled by 3.6 and tilted by -18, so on the outside the star covers 420 *
 * 3.6 = 1512 units along a slanted line.
 */
const FALL_HEIGHT = 420;
/**
 * The heights are 420, 231 and 0: the first step drops 189 and the second 231, so the star gathers
 * speed.
 */
const STAR_FALL_SECONDS = 0.72;

/** Falls for as long as its unseen projectile does. */
const fallingStar: Look = (ui) => [
  ui.node(
    { y: 200, angle: -18, scale: 3.6 },
    ui.node(
      { with: [once(STAR_FALL_SECONDS, { y: [FALL_HEIGHT, 0.55 * FALL_HEIGHT, 0] })] },
      ...fallingLava(ui),
    ),
  ),
];

/**
 * Raised by the same 200 as the outer node of `fallingStar`, where the fall ends at y 0. Change
 * both together, or the blast will miss the star's landing point.
 */
const starImpact: Look = (ui) => [
  ui.node(
    { y: 200 },
    flare(ui, fire.bright, 2800, 0.7),
    shockRing(ui, fire.pale, 2400, 0.6),
    ui.node({ scale: 6 }, ...debris(ui)),
    shape(
      ui,
      'debuffs/fireCloud',
      700,
      {},
      once(0.6, { scale: [0.4, 0.95, 1.05, 1, 0.7], opacity: [255, 255, 255, 150, 0] }),
    ),
    starburst(ui, fire, 900, 0.22),
  ),
];

/**
 * Builds each look at once but leaves its node inactive, so nothing shows until code activates the
 * node by its name.
 */
const hidden = (ui: Kit, looks: Readonly<Record<string, Look>>): Piece[] =>
  Object.entries(looks).map(([name, look]) => ui.node({ name, active: false }, ...look(ui)));

/**
 * The ids 1001 and 1002 each name two nodes, the lasting aura under `Auras` and the single
 * outburst directly under `Hero`, so a search by name has to start from the right parent. The
 * star's fall and impact are separate nodes too, and whatever activates them sets the moment
 * between the two.
 */
export const skinEffect = (ui: Kit): Piece =>
  ui.node(
    { name: 'skinEffect', with: [part(FrameAnimation), part(SkinEffectView)] },
    ...hidden(ui, { 1003: charge, 1004: fallingStar, '1004End': starImpact }),
    ui.node(
      { name: 'Hero' },
      ui.node({ name: 'Auras' }, ...hidden(ui, { 1001: aura(fire, 'spark'), 1002: aura(life, 'star') })),
      ...hidden(ui, { 1001: outburst(fire), 1002: outburst(life) }),
    ),
  );
