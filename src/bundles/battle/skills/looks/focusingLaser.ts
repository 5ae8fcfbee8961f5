/*
 * Supplies the parts of a red laser: a body, a star with lenses, and a burning spot, with a
 * slimmer body and a smaller spot for the refracted beam. The parts are separate looks that share
 * one palette, and this code leaves placing them to its callers. The two spots come from one
 * factory that derives light, flash and spark rate from a single size.
 */
import { ray, spiral } from '#bundles/battle/skills/beams';
import {
  emitter,
  type Flashes,
  flashesOf,
  type Look,
  light,
  looping,
  shape,
  wake,
} from '#bundles/battle/skills/pieces';
import type { School } from '#bundles/battle/skills/schools';

const ruby: School = { edge: '#b0104c', body: '#ff2e6a', bright: '#ff8fb4', pale: '#ffe0ec' };

/**
 * Full width of the focused beam. Its spiral is 1.8 times as wide, 72, and the refracted beam is
 * 0.75 times as wide, 30, so a change here rescales all three.
 */
export const BEAM_WIDTH = 40;

export const focusedBody: Look = (ui) => [
  ...ray(ui, ruby, BEAM_WIDTH),
  ...spiral(ui, ruby.pale, 1.8 * BEAM_WIDTH),
];

export const refractedBody: Look = (ui) => ray(ui, ruby, 0.75 * BEAM_WIDTH);

/** A star, and two lenses that narrow along the beam. */
export const lenses: Look = (ui) => [
  light(ui, ruby.body, 240),
  ...[
    { x: 50, size: 130 },
    { x: 105, size: 92 },
  ].map(({ x, size }) =>
    shape(
      ui,
      'debuffs/ring',
      [0.34 * size, size],
      { x, color: ruby.pale },
      looping(size / 300, { scale: [1, 0.86, 1] }),
    ),
  ),
  shape(ui, 'skills/twinkle', 150, {}, looping(0.5, { scale: [1, 0.8, 1], angle: [0, 90] })),
];

/** The burning spot, which sprays sparks back along the beam. */
const hotSpot =
  (size: number): Look =>
  (ui) => [
    light(ui, ruby.body, 1.7 * size),
    ui.node(
      { with: [looping(0.18, { scale: [1, 0.78, 1.1, 1], angle: [0, 45] })] },
      shape(ui, 'debuffs/flash', size, { color: ruby.bright }),
      shape(ui, 'debuffs/flash', 0.68 * size),
    ),
    emitter(
      ui,
      wake(ruby, {
        rate: size / 4,
        shape: 'spark',
        angle: [95, 265],
        speed: [260, 560],
        gravity: 900,
        size: [20, 6],
      }),
    ),
  ];

/**
 * Size 140 gives a light of 238, a white core of about 95 and 35 sparks a second.
 */
export const focusedHead = hotSpot(140);
/**
 * Size 90 gives a light of 153 and 22.5 sparks a second.
 */
export const refractedHead = hotSpot(90);

export const flashes: Flashes = { Bullet133: flashesOf(ruby) };
