// Strokes for effects: rays, rings, bolts and billows.

import { around, type Outline, oval } from '#bundles/art/outlines';
import { pictureOf } from '#bundles/art/paint';
import type { Point } from '#bundles/art/points';
import { type Drawing, flat, lit, put } from '#bundles/art/shapes';
import type { Picture } from '#engine/Picture';

const { sin, cos, PI } = Math;

/** A fixed value in [0, 1) for each index, so that uneven shapes are the same on every run. */
export const jitter = (i: number) => (((sin(i * 12.9898 + 1) * 43758.5453) % 1) + 1) % 1;

export const times = (count: number, each: (i: number) => Drawing): Drawing =>
  Array.from({ length: count }, (_, i) => each(i));

/** Repeats a drawing around the origin. */
export const wheel = (count: number, each: (i: number) => Drawing): Drawing =>
  times(count, (i) => put([0, 0, (360 * i) / count], each(i)));

/** A square picture with the drawing's origin in its middle. */
export const centred = (reach: number, scale: number, ...drawing: Drawing[]): Picture =>
  pictureOf(drawing, {
    scale,
    weight: 0.8,
    frame: { left: -reach, top: -reach, width: 2 * reach, height: 2 * reach },
  });

export const spikes = (radius: number, count: number, waist: number, seed = 0): Outline =>
  around(2 * count, (a, i) => {
    const reach = radius * (i % 2 ? waist : 0.68 + 0.32 * jitter(i + seed));
    return [reach * sin(a + seed), -reach * cos(a + seed)];
  });

export const hoop = (radius: number, width: number): Outline =>
  around(130, (a, i) => {
    const [reach, turn] = i < 65 ? [radius, (a * 130) / 64] : [radius - width, (2 * PI * (129 - i)) / 64];
    return [reach * cos(turn), reach * sin(turn)];
  });

/** An arc that winds from one radius to another. Angles are in turns. */
export const spiral =
  (from: number, to: number, turns: number): Outline =>
  () =>
    Array.from({ length: 40 }, (_, i): Point => {
      const [reach, a] = [from + ((to - from) * i) / 39, (2 * PI * turns * i) / 39];
      return [reach * cos(a), reach * sin(a)];
    });

/** A lightning bolt from the origin upwards, tapering to a point. */
export function bolt(length: number, width: number, seed: number, kinks = 4): Outline {
  const spine = Array.from({ length: kinks + 1 }, (_, i): Point => {
    const sway = i ? (i % 2 ? 1 : -1) * (length / kinks) * (0.25 + 0.3 * jitter(i + seed)) : 0;
    return [sway, (-length * i) / kinks];
  });
  const side = (sign: number) =>
    spine.map(([x, y], i): Point => [x + (sign * width * (kinks - i * 0.95)) / kinks, y]);
  return () => [...side(1), ...side(-1).reverse()];
}

export const litBolt = (
  color: string,
  length: number,
  width: number,
  seed: number,
  kinks?: number,
): Drawing => [
  lit(color, bolt(length, width, seed, kinks)),
  flat('white', bolt(length, width * 0.42, seed, kinks)),
];

export type Ball = readonly [x: number, y: number, radius: number];

/** Overlapping balls, each with a lit middle: smoke, dust and flames. */
export const billows = (balls: readonly Ball[], dark: string, bright: string): Drawing =>
  balls.map(([x, y, r]) => [
    flat(dark, oval(x, y, r)),
    flat(bright, oval(x * 0.93, y * 0.93 - r * 0.06, r * 0.8)),
  ]);

/** A disc whose colours run from the centre outwards. */
export const softDisc = (...fill: string[]): Picture => ({
  width: 128,
  height: 128,
  layers: [{ radius: 64, fill, radial: true }],
});
