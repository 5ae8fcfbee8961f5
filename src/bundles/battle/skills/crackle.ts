// Strokes that the lightning skills share.

import { jitter } from '#bundles/art/bursts';
import { type Drawing, flat, type Outline, type Point } from '#bundles/art/pen';
import type { School } from '#bundles/battle/skills/schools';

/** A jagged line from one point to another. */
export interface Crackle {
  from: Point;
  to: Point;
  /** Its widths at either end. */
  width: readonly [number, number];
  kinks: number;
  /** How far a kink may leave the straight line. */
  sway: number;
  seed: number;
}

export const polar = (radius: number, degrees: number): Point => [
  radius * Math.cos((degrees * Math.PI) / 180),
  radius * Math.sin((degrees * Math.PI) / 180),
];

/** The corners of its centre line, or of a line `offset` times its width to the side. */
export function spineOf({ from, to, width, kinks, sway, seed }: Crackle, offset = 0): Point[] {
  const [dx, dy] = [to[0] - from[0], to[1] - from[1]];
  const length = Math.hypot(dx, dy);
  return Array.from({ length: kinks + 1 }, (_, i): Point => {
    const isEnd = i % kinks === 0;
    const along = (i + (isEnd ? 0 : 0.7 * (jitter(seed + i) - 0.5))) / kinks;
    const kink = isEnd ? 0 : ((i + seed) % 2 ? sway : -sway) * (0.3 + 0.7 * jitter(seed + 3 * i));
    const thickness = (width[0] + (width[1] - width[0]) * along) * (0.75 + 0.5 * jitter(2 * seed + i));
    const aside = (kink + offset * thickness) / length;
    return [from[0] + dx * along - dy * aside, from[1] + dy * along + dx * aside];
  });
}

const band =
  (line: Crackle, share: number): Outline =>
  () => [...spineOf(line, share / 2), ...spineOf(line, -share / 2).reverse()];

/** Draws lines that merge where they cross: a saturated edge around a white core. */
export const crackles = ({ edge, body, bright }: School, lines: readonly Crackle[]): Drawing => [
  lines.map((line) => flat(edge, band(line, 2.3), 0.45)),
  lines.map((line) => flat(body, band(line, 1.5))),
  lines.map((line) => flat(bright, band(line, 1))),
  lines.map((line) => flat('white', band(line, 0.5))),
];

/** Lines that run outwards between two radii, spread unevenly all around. */
export const spokes = (count: number, inner: number, outer: number, width: number, seed: number): Crackle[] =>
  Array.from({ length: count }, (_, i) => {
    const degrees = (360 * (i + 0.7 * jitter(seed + i))) / count + 40 * seed;
    const reach = outer * (0.85 + 0.15 * jitter(seed + 2 * i));
    const sway = (reach - inner) / 6;
    return {
      from: polar(inner, degrees),
      to: polar(reach, degrees),
      width: [width, 1],
      kinks: 4,
      sway,
      seed: seed + i,
    };
  });
