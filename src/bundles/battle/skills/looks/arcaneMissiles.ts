/*
 * Defines how the arcane missiles and their flashes look. One builder turns a school's colours
 * into a star with light, ribbon and sparks, and the variants differ in the school passed in.
 * `allFlashes` finds the `flashes` export by itself and merges it with those of the other looks by
 * name.
 */
import {
  emitter,
  type Flashes,
  flashesOf,
  flipbook,
  type Look,
  light,
  looping,
  ribbon,
  shape,
  wake,
} from '#bundles/battle/skills/pieces';
import { type School, schools } from '#bundles/battle/skills/schools';
import { BLAZE } from '#bundles/battle/skills/shapes';

/** A spinning star with a long ribbon. */
const shootingStar =
  (school: School): Look =>
  (ui) => [
    light(ui, school.body, 170),
    ...ribbon(ui, school, 56, 0.3),
    emitter(ui, wake(school, { shape: 'star', size: [30, 10], spread: 26 })),
    ui.node(
      { with: [looping(0.3, { angle: [0, 90], scale: [1, 1.14, 1] })] },
      shape(ui, 'skills/twinkle', 118, { color: school.body }),
      shape(ui, 'skills/twinkle', 62, { color: school.bright, angle: 45 }),
      shape(ui, 'skills/twinkle', 88),
    ),
  ];

export const missile = shootingStar(schools.arcane);
export const shadowMissile = shootingStar(schools.shadow);

/**
 * Fire with an arcane edge; whatever isn't overridden still comes from `schools.fire`.
 */
const witchfire: School = { ...schools.fire, edge: schools.arcane.body, body: '#ff6a1e', bright: '#ffd83c' };

/** Still a star, so that it isn't taken for a fireball. */
export const flameMissile: Look = (ui) => [
  ...flipbook(ui, 'skills/blaze', [150, 46], { anchor: BLAZE.anchor, x: -22 }),
  ...shootingStar(witchfire)(ui),
];

const stars = { shape: 'star', size: [38, 10] } as const;

/**
 * Names must be unique across all looks, since a later duplicate replaces an earlier one when they
 * are merged. The flame variant flashes in plain fire colours, not in `witchfire`.
 */
export const flashes: Flashes = {
  Bullet101: flashesOf(schools.arcane, stars),
  Bullet101Flame: flashesOf(schools.fire, stars),
};
