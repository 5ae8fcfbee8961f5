/*
 * Shows a spinning whirl in three schools, with a closing look and a small cut added to the
 * flashes. One drawing and one builder serve all three, so a change to either alters every whirl;
 * the caller of the builder must pass a picture and a school that belong together. In the builder
 * the blades and the draught spin at different speeds inside a node that pops up once, while
 * light, ribbon and particles stay outside it.
 */
import { centred } from '#bundles/art/bursts';
import { flat, lit, oval } from '#bundles/art/pen';
import { crackles, spokes } from '#bundles/battle/skills/crackle';
import { gusts, spin } from '#bundles/battle/skills/gusts';
import {
  emitter,
  type Flashes,
  flashesOf,
  flipbook,
  type Kit,
  type Look,
  light,
  once,
  ribbon,
  shape,
  sparks,
  wake,
} from '#bundles/battle/skills/pieces';
import { type School, schools } from '#bundles/battle/skills/schools';
import { frames, skillPictures } from '#bundles/battle/skills/shapes';
import type { Piece } from '#engine/layout';

const { wind, electric, ice } = schools;

/** A whirl of four blades around a dark eye. */
const cyclone = (school: School) =>
  centred(
    110,
    1.6,
    flat(school.edge, oval(0, 0, 82), 0.75),
    lit(school.body, oval(0, 0, 42)),
    gusts(school, 4, [18, 104], 165, 27),
    flat('white', oval(0, 0, 25)),
    flat(school.edge, oval(0, 0, 15)),
  );

/**
 * The names must match the strings passed to whirl. The drawing is 220 wide and is shown at 196,
 * so blades that reach 104 end near 93.
 */
export const pictures = skillPictures({
  windCyclone: () => cyclone(wind),
  chargedCyclone: () => cyclone(electric),
  frostCyclone: () => cyclone(ice),
  ...frames('cycloneSparks', (seed) => centred(110, 1.2, crackles(electric, spokes(4, 40, 106, 7, seed)))),
});

/**
 * Appends two hex digits of opacity to the school's colours, 60 for about 38% and 50 for about
 * 31%. This works only while bright and body are written as six-digit hex; a short form or a named
 * colour would give an invalid string.
 */
const haze = (school: School) =>
  wake(school, {
    shape: 'smoke',
    size: [120, 50],
    colors: [`${school.bright}60`, `${school.body}50`],
    glow: false,
  });

/** Fills a collider of radius 80. */
const whirl = (ui: Kit, picture: string, school: School): Piece[] => [
  light(ui, school.edge, 300),
  ui.node({ opacity: 130 }, ...ribbon(ui, school, 110, 0.3)),
  emitter(ui, haze(school)),
  emitter(ui, wake(school, { shape: 'spark', spread: 70, size: [22, 8] })),
  ui.node(
    { with: [once(0.16, { scale: [0.3, 0.9, 1.1, 1] })] },
    shape(ui, 'skills/draught', 224, { color: school.pale }, spin(0.5)),
    shape(ui, picture, 196, {}, spin(0.42)),
  ),
];

export const hurricane: Look = (ui) => whirl(ui, 'skills/windCyclone', wind);

/**
 * The sparks come after the whirl, so they lie on top, and they sit outside its popping node, so
 * they show at full size at once.
 */
export const lightningVortex: Look = (ui) => [
  ...whirl(ui, 'skills/chargedCyclone', electric),
  ...flipbook(ui, 'skills/cycloneSparks', 230),
];

export const wallHurricane: Look = (ui) => whirl(ui, 'skills/frostCyclone', ice);

/**
 * Starts at 196, the size whirl uses, so it can take over from the wind whirl without a jump, then
 * grows to 1.5 times that while it fades.
 */
export const hurricaneEnd: Look = (ui) => [
  shape(
    ui,
    'skills/windCyclone',
    196,
    {},
    once(0.28, { scale: [1, 1.35, 1.5], angle: [0, 140, 200], opacity: [230, 90, 0] }),
  ),
  emitter(ui, sparks(wind, { burst: 10, spread: 40 })),
];

const cut: Look = (ui) => [
  shape(
    ui,
    'skills/draught',
    190,
    { color: wind.pale },
    once(0.26, { scale: [0.4, 0.9, 1], angle: [0, 150], opacity: [255, 255, 0] }),
  ),
];

/**
 * Taken apart so that the cut can be added to both standard flashes below instead of replacing
 * them.
 */
const { muzzle, collision } = flashesOf(wind);

export const flashes: Flashes = {
  Bullet157: {
    muzzle: (ui) => [...muzzle(ui), ...cut(ui)],
    collision: (ui) => [...collision(ui), ...cut(ui)],
  },
};
