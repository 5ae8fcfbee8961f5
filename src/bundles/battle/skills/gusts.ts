// Strokes that the wind skills share.

import { centred, wheel } from '#bundles/art/bursts';
import { type Drawing, flat, type Outline, type Point } from '#bundles/art/pen';
import { polar } from '#bundles/battle/skills/crackle';
import { type Look, looping, shape } from '#bundles/battle/skills/pieces';
import { type School, schools } from '#bundles/battle/skills/schools';
import { skillPictures } from '#bundles/battle/skills/shapes';
import type { Part } from '#engine/layout';

const STEPS = 24;

/** A crescent that winds from one radius to another. It is pointed at both ends. */
export function gust(from: number, to: number, degrees: number, width: number): Outline {
  const side = (sign: number) =>
    Array.from({ length: STEPS + 1 }, (_, i): Point => {
      const along = i / STEPS;
      const bulge = Math.sin(Math.PI * along ** 1.3);
      return polar(from + (to - from) * along + (sign * width * bulge) / 2, degrees * along);
    });
  return () => [...side(1), ...side(-1).slice(1, -1).reverse()];
}

/** Crescents all around the origin, each with a saturated edge and a white core. */
export const gusts = (
  { edge, body, bright }: School,
  count: number,
  [from, to]: readonly [number, number],
  degrees: number,
  width: number,
): Drawing =>
  (
    [
      [edge, 1.3],
      [body, 1],
      [bright, 0.62],
      ['white', 0.3],
    ] as const
  ).map(([color, share]) => wheel(count, () => flat(color, gust(from, to, degrees, width * share))));

/** One turn counter-clockwise, so that the crescents' outer ends trail. */
export const spin = (seconds: number, from = 0): Part => looping(seconds, { angle: [from, from + 360] });

export const pictures = skillPictures({
  draught: () =>
    centred(
      104,
      2,
      wheel(5, (i) => flat('white', gust(72 - 8 * (i % 2), 100, 62, 3.6))),
    ),
});

/** Streaks of air that wind inwards from a radius of 100. */
export const suction: Look = (ui) =>
  [0, 36].map((angle, i) =>
    shape(
      ui,
      'skills/draught',
      208,
      { color: schools.wind.bright },
      looping(0.6 + 0.17 * i, {
        scale: [1, 0.85, 0.45],
        angle: [angle, angle + 130],
        opacity: [0, 190, 140, 0],
      }),
    ),
  );
