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

export const flameMissile: Look = (ui) => [
  light(ui, schools.fire.bright, 190),
  ...ribbon(ui, { ...schools.fire, edge: schools.arcane.body }, 60, 0.3),
  emitter(ui, wake(schools.fire, { shape: 'star', size: [32, 10], spread: 26 })),
  ...flipbook(ui, 'skills/blaze', [170, 60], { anchor: BLAZE.anchor }),
  shape(ui, 'skills/twinkle', 96, {}, looping(0.3, { angle: [0, 90] })),
];

const stars = { shape: 'star', size: [38, 10] } as const;

export const flashes: Flashes = {
  Bullet101: flashesOf(schools.arcane, stars),
  Bullet101Flame: flashesOf(schools.fire, stars),
};
