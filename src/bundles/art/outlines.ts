import { bezier, clip, type Point, type Points, parsePath, simplify } from '#bundles/art/points';

/**
 * The edge of a shape, y down: a path of the absolute commands M, L, Q, C and Z, or a function that returns
 * its points. Evaluated lazily, when a picture is requested.
 */
export type Outline = string | (() => Points);

const { sin, cos, min, max, PI } = Math;

export const pointsOf = (outline: Outline): Points =>
  typeof outline === 'string' ? parsePath(outline) : outline();

/** Moves every point of an outline. */
export const bend =
  (outline: Outline, move: (point: Point) => Point): Outline =>
  () =>
    pointsOf(outline).map(move);

/** An outline of `count` points, sampled at equal angles over a full turn. */
export const around =
  (count: number, at: (radians: number, index: number) => Point): Outline =>
  () =>
    Array.from({ length: count }, (_, i) => at((2 * PI * i) / count, i));

export const oval = (x: number, y: number, rx: number, ry = rx): Outline =>
  around(16 + 2 * Math.ceil(rx + ry), (a) => [x + rx * cos(a), y + ry * sin(a)]);

export const star = (x: number, y: number, r: number, rays = 5, waist = 0.5): Outline =>
  around(2 * rays, (a, i) => {
    const reach = r * (i % 2 ? waist : 1);
    return [x + reach * sin(a), y - reach * cos(a)];
  });

/** An oval with round bumps: clouds, fleece and blossoms. */
export const puff = (x: number, y: number, rx: number, ry = rx, bumps = 7, depth = 0.2): Outline =>
  around(12 * bumps, (a) => {
    const reach = 1 - depth + depth * Math.abs(cos((bumps * a) / 2));
    return [x + rx * reach * sin(a), y - ry * reach * cos(a)];
  });

/** A rounded rectangle centred on (x, y). */
export function box(x: number, y: number, width: number, height: number, radius = 0): Outline {
  const [l, t, r, b] = [x - width / 2, y - height / 2, x + width / 2, y + height / 2];
  return [
    `M${l + radius} ${t} L${r - radius} ${t} Q${r} ${t} ${r} ${t + radius}`,
    `L${r} ${b - radius} Q${r} ${b} ${r - radius} ${b} L${l + radius} ${b} Q${l} ${b} ${l} ${b - radius}`,
    `L${l} ${t + radius} Q${l} ${t} ${l + radius} ${t}Z`,
  ].join(' ');
}

/** A symmetric shape built from its right half, which starts and ends on the centre line. */
export const whole =
  (half: Outline): Outline =>
  () => {
    const right = pointsOf(half);
    return [...right, ...right.map(([x, y]): Point => [-x, y]).reverse()];
  };

/** A round-topped door or window that stands on (0, 0). */
export const arch = (half: number, height: number): Outline =>
  whole(`M0 ${-height} Q${half} ${-height} ${half} ${half - height} L${half} 0 L0 0`);

/** The part of an outline inside a convex one: stripes, patches and filled levels. */
export const within =
  (outline: Outline, convex: Outline): Outline =>
  () =>
    clip(pointsOf(outline), simplify(pointsOf(convex)));

/** A round-ended stroke along a path that blends through the given widths: limbs, horns, tails and brows. */
export const stroke =
  (path: Outline, ...widths: number[]): Outline =>
  () => {
    const spine = pointsOf(path);
    const last = spine.length - 1;
    const edge = (i: number, turn: number): Point => {
      const [from, to] = [spine[max(0, i - 1)], spine[min(last, i + 1)]];
      const angle = Math.atan2(to[1] - from[1], to[0] - from[0]) + turn;
      const radius = bezier(widths, last ? i / last : 0) / 2;
      return [spine[i][0] + radius * cos(angle), spine[i][1] + radius * sin(angle)];
    };
    const side = (turn: number) => spine.map((_, i) => edge(i, turn));
    const cap = (i: number, start: number) =>
      Array.from({ length: 11 }, (_, step) => edge(i, start + ((step + 1) * PI) / 12));
    return [...side(-PI / 2), ...cap(last, -PI / 2), ...side(PI / 2).reverse(), ...cap(0, PI / 2)];
  };
