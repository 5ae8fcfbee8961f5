import { halo, ray, spiral } from '#bundles/battle/skills/beams';
import {
  emitter,
  type Flashes,
  flashesOf,
  type Kit,
  type Look,
  light,
  looping,
  once,
  shape,
  wake,
} from '#bundles/battle/skills/pieces';
import { schools } from '#bundles/battle/skills/schools';
import type { Piece } from '#engine/layout';
import { BEAM_LENGTH } from '#game/skills/CBulletCtrl';

const { laser } = schools;

export const BEAM_WIDTH = 64;

/** Rings that race along the beam. Their size is before the node's stretch. */
function rings(ui: Kit, count: number, size: readonly [number, number]): Piece {
  const gap = BEAM_LENGTH / count;
  return ui.node(
    { with: [looping(0.15, { x: [0, gap] })] },
    ...Array.from({ length: count - 1 }, (_, i) =>
      shape(ui, 'debuffs/ring', size, { x: gap * (i + 0.3), color: laser.pale }),
    ),
  );
}

/** The view restarts a body at each pulse: it swells and flashes, then settles. */
const surging = (ui: Kit, ...pieces: Piece[]): Piece[] => [
  ui.node({ with: [once(0.28, { scaleY: [1.25, 1.15, 0.95, 0.85, 0.8] })] }, ...pieces),
  halo(ui, laser.bright, BEAM_WIDTH * 1.7, once(0.2, { opacity: [190, 70, 0] })),
];

export const pulsedBody: Look = (ui) => surging(ui, ...ray(ui, laser, BEAM_WIDTH), rings(ui, 9, [11, 124]));

/** Translucent, since it covers a crowd. */
export const shockBody: Look = (ui) =>
  surging(
    ui,
    ...ray(ui, laser, BEAM_WIDTH * 1.1, 120),
    ...ray(ui, laser, BEAM_WIDTH * 0.4),
    ...spiral(ui, laser.pale, BEAM_WIDTH * 1.2),
    rings(ui, 6, [20, 92]),
  );

/** `size` is before the node's scale, which is the beam's width factor. */
const muzzle =
  (size: number): Look =>
  (ui) => [
    light(ui, laser.body, 1.9 * size),
    ui.node(
      { with: [looping(0.3, { scale: [1.15, 0.85, 1.15], angle: [0, 45] })] },
      shape(ui, 'debuffs/flash', size, { color: laser.body }),
      shape(ui, 'debuffs/flash', 0.7 * size),
    ),
    emitter(
      ui,
      wake(laser, {
        rate: 30,
        shape: 'spark',
        angle: [-55, 55],
        spread: size / 8,
        speed: [2 * size, 4 * size],
        size: [size / 8, size / 24],
        life: [0.15, 0.3],
      }),
    ),
  ];

export const pulsedMuzzle = muzzle(160);
export const shockMuzzle = muzzle(80);

export const flashes: Flashes = { Bullet127: flashesOf(laser) };
