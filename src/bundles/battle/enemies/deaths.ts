// The three death bursts. Each is drawn for a body as high as its "ParticleAnimation", and scaled to the monster.

import {
  ALL_AROUND,
  art,
  clipOf,
  emitter,
  playing,
  scaling,
  shockwave,
} from '#bundles/battle/enemies/pieces';
import { merged } from '#bundles/battle/merged';
import { bare, type Layout } from '#bundles/kit/Layout';
import type { Ui } from '#bundles/kit/Ui';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import type { ParticleSpec } from '#engine/motion/Particles';

/**
 * Height of the body that all offsets are measured against. The bursts that start from the feet
 * add `BODY / 2` = 60 to reach its middle or `BODY / 3` = 40 to start lower, while `poof` is
 * already centred and adds nothing.
 */
const BODY = 120;

/**
 * Gravity is negative, so the puffs drift up once drag has slowed them. The larger bursts spread
 * this spec and replace single fields; whatever they leave out, such as drag, comes from here, so
 * a change reaches all three deaths.
 */
const smoke: ParticleSpec = {
  burst: 8,
  life: [0.35, 0.6],
  speed: [190, 330],
  angle: ALL_AROUND,
  drag: 5,
  gravity: -90,
  size: [64, 34],
  spread: 14,
  colors: ['#ffffff', '#e3d8f7', '#a595cc'],
  shape: 'smoke',
};

/**
 * Also the base for the other two bursts. `shatter` replaces nearly all of its look but keeps the
 * speed, angle and drag.
 */
const sparks: ParticleSpec = {
  burst: 7,
  life: [0.25, 0.45],
  speed: [420, 720],
  angle: ALL_AROUND,
  drag: 4,
  size: [32, 12],
  colors: ['#ffffff', '#ffd54a'],
  shape: 'star',
};

/**
 * Thrown up in a fan of 55 degrees either side of vertical and pulled back by strong gravity. The
 * fastest shard flying straight up climbs about 560 * 560 / (2 * 1300) = 121, roughly the height
 * of the body, and has time to fall again within its life.
 */
const rubble: ParticleSpec = {
  burst: 12,
  life: [0.5, 0.8],
  speed: [280, 560],
  angle: [35, 145],
  gravity: 1300,
  size: [28, 18],
  spread: 30,
  colors: ['#e6dcc8', '#8d8098'],
  shape: 'shard',
};

/**
 * Keys are pairs of time and value. The ghost stays unseen for 0.15 s while the burst opens, then
 * rises by 120 from `y` with a slight sway; from 60 it ends at 180. Its last keys are at 0.95 s,
 * later than the longest life of smoke, rubble or sparks, so it is the last thing to go.
 */
const spirit = (ui: Ui<Component>, y: number): Piece =>
  ui.sprite(art('spirit'), {
    w: 44,
    h: 50,
    with: [
      playing(
        clipOf('rise', [
          {
            field: 'y',
            keys: [
              [0.15, y],
              [0.95, y + 120],
            ],
          },
          {
            field: 'x',
            keys: [
              [0.15, 0],
              [0.4, 9],
              [0.7, -8],
              [0.95, 4],
            ],
          },
          {
            field: 'opacity',
            keys: [
              [0, 0],
              [0.15, 0],
              [0.3, 200],
              [0.55, 170],
              [0.95, 0],
            ],
          },
          ...scaling([
            [0.15, 0.4],
            [0.35, 0.9],
          ]),
        ]),
      ),
    ],
  });

/**
 * The pieces sit in an inner node that carries the name and the size of `BODY`, by which the burst
 * is fitted to a monster. Keep both when changing this. Only that inner node is merged, and pieces
 * given later lie in front.
 */
const death = (pieces: (ui: Ui<Component>) => Piece[]): Layout =>
  bare((ui) => ui.node({}, merged(ui.node({ name: 'ParticleAnimation', w: BODY, h: BODY }, ...pieces(ui)))));

/** Centred on the body. */
export const poof = death((ui) => [
  emitter(ui, shockwave('#c9b6ff', 190, 0.28)),
  emitter(ui, smoke),
  emitter(ui, sparks),
  spirit(ui, 0),
]);

/** From the feet, for heavy monsters and elites. */
export const crumble = death((ui) => [
  emitter(ui, shockwave('#ffc83a', 270, 0.36), BODY / 2),
  emitter(ui, { ...smoke, burst: 12, colors: ['#fff3d9', '#d9c3a0', '#8d8098'] }, BODY / 3),
  emitter(ui, rubble, BODY / 3),
  emitter(ui, { ...sparks, burst: 10 }, BODY / 2),
  spirit(ui, BODY / 2),
]);

/** From the feet, for bosses and giants. */
export const shatter = death((ui) => [
  emitter(ui, shockwave('#ff4f5e', 420, 0.55), BODY / 2),
  emitter(ui, shockwave('#ffd54a', 260, 0.3), BODY / 2),
  emitter(ui, { ...smoke, burst: 10, rate: 30, seconds: 0.3, size: [54, 30], spread: 30 }, BODY / 2),
  emitter(ui, { ...rubble, burst: 16, size: [20, 12], colors: ['#ffffff', '#9fdcff'] }, BODY / 2),
  emitter(
    ui,
    {
      ...sparks,
      burst: 22,
      life: [0.35, 0.7],
      size: [20, 8],
      colors: ['#ffffff', '#ff9a2e'],
      shape: 'spark',
      glow: true,
    },
    BODY / 2,
  ),
  spirit(ui, BODY / 2),
]);
