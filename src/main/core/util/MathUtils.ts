/*
 * Draws random values, picks list items by weight and answers geometric questions about points,
 * segments, polygons and grids. Whole-number draws mostly go through makeRandomInt. The weighted
 * picks hand their list to pick along with a function that gives an item's weight, and turn the
 * index it returns into an item or an id. Nothing is kept between calls, but the mixing methods
 * reorder the caller's own array, and a pick with `remove` shortens it.
 */
import Big from 'big.js';
import type { Point } from '#engine/Matrix';
import { random, randomInt } from '#engine/random';
import { MathUtil, type Point3 } from '#main/core/util/MathUtil';

interface WeightedCard {
  strengthenSkillWeight: number;
  strengthenSkillWeightAdd?: number;
}

/** Random numbers, weighted selection and 2D geometry. */
export class MathUtils {
  /** Both bounds are inclusive, but each is half as likely as the values between them. */
  static makeRandomInt(max: number, min = 0): number {
    // With max 3 and min 0, rounding gives 0 and 3 a sixth of the draws each, and 1 and 2 a third
    // each.
    return Math.round(random() * (max - min)) + min;
  }

  static makeRandom100(max = 100, min = 1): number {
    return MathUtils.makeRandomInt(max, min);
  }

  static makeRandom1000(max = 1000, min = 1): number {
    return MathUtils.makeRandomInt(max, min);
  }

  static makeRandomFloat(max: number, min = 0): number {
    return random() * (max - min) + min;
  }

  static makeRandomByRange(centre: number, spread: number): number {
    return centre + random() * 2 * spread - spread;
  }

  static getRandomFromArray<T>(list: T[], remove = false): T | undefined {
    if (!list.length) return undefined;
    // Draws a position counted from 1, then shifts it to an index. A single item draws between 1
    // and 1, so it gets index 0.
    const at = MathUtils.makeRandomInt(list.length, 1) - 1;
    return remove ? list.splice(at, 1)[0] : list[at];
  }

  /** Weighted random pick. Cards with no base weight are never picked, regardless of bonus weight. */
  static getWeightFromArray<T extends WeightedCard>(list: T[], remove = false): T | undefined {
    const at = pick(list, (card) =>
      card.strengthenSkillWeight > 0 ? card.strengthenSkillWeight + (card.strengthenSkillWeightAdd ?? 0) : 0,
    );
    // The check on `at` matters because splice(-1, 1) would remove the last item. When nothing can
    // be picked, list[-1] gives undefined instead.
    return remove && at >= 0 ? list.splice(at, 1)[0] : list[at];
  }

  static randomWeight<I>(
    list: readonly { id: I; weight: number }[],
    excluded: readonly I[] | null = null,
  ): I | undefined {
    // Excluded ids get weight 0, which pick never selects. If no weight is left, the index is -1
    // and the result undefined.
    return list[pick(list, ({ id, weight }) => (excluded?.includes(id) ? 0 : weight))]?.id;
  }

  static distance(x1: number, y1: number, x2: number, y2: number): number {
    return Math.sqrt((x2 - x1) ** 2 + (y2 - y1) ** 2);
  }

  static distancePoint(p: Point, q: Point): number {
    return MathUtils.distance(p.x, p.y, q.x, q.y);
  }

  static centerPoint(p: Point, q: Point): Point {
    return { x: (p.x + q.x) / 2, y: (p.y + q.y) / 2 };
  }

  /** Direction from p to q. */
  static radian(p: Point, q: Point): number {
    return Math.atan2(q.y - p.y, q.x - p.x);
  }

  static angle(p: Point, q: Point): number {
    return MathUtils.radiusToAngle(MathUtils.radian(p, q));
  }

  static radiusToAngle(radians: number): number {
    return (radians * 180) / Math.PI;
  }

  static sign(value: number): number {
    return value === 0 ? 0 : value > 0 ? 1 : -1;
  }

  static fix1(value: number | string, width: number): string {
    // Pads only: 7 at width 3 becomes "007", while 1234 stays whole.
    return String(value).padStart(width, '0');
  }

  static fixedRound(value: number, decimals: number): number {
    // Math.round sends halves upwards, so with one decimal 1.25 becomes 1.3 but -1.25 becomes
    // -1.2.
    return Math.round(value * 10 ** decimals) / 10 ** decimals;
  }

  // Nothing calls the members below

  static makeRandomIntArr(count: number, max: number): number[] {
    return Array.from({ length: count }, () => MathUtils.makeRandomInt(max));
  }

  static makeOrderIntArray(max: number, start = 0, step = 1): number[] {
    const list: number[] = [];
    // `max` is included if a step lands on it: max 10 with step 4 gives 0, 4, 8. The step must be
    // positive, or the loop never gets past `max`.
    for (let value = start; value <= max; value += step) list.push(value);
    return list;
  }

  /** Partial in-place shuffle: performs length / 2 random swaps. */
  static mixArray<T>(list: T[]): T[] {
    for (let swaps = Math.round(list.length / 2); swaps > 0; swaps--) {
      // Both draws may hit the same index, in which case that swap changes nothing.
      const [a, b] = [randomInt(0, list.length), randomInt(0, list.length)];
      [list[a], list[b]] = [list[b], list[a]];
    }
    return list;
  }

  static mixArray2<T>(grid: T[][]): T[][] {
    const rows = grid.length;
    // The first row sets the width for the whole grid, so the rows must be equally long. An empty
    // grid has no columns, hence no swaps.
    const columns = grid[0]?.length ?? 0;
    for (let swaps = Math.round((rows * columns) / 2); swaps > 0; swaps--) {
      const [r1, c1, r2, c2] = [
        randomInt(0, rows),
        randomInt(0, columns),
        randomInt(0, rows),
        randomInt(0, columns),
      ];
      [grid[r1][c1], grid[r2][c2]] = [grid[r2][c2], grid[r1][c1]];
    }
    return grid;
  }

  /** Splits `total` into random parts. */
  static split(total: number, parts: number): number[] {
    const counts = new Array<number>(parts).fill(0);
    // Drops the units one at a time into random parts, so the counts add up to a whole `total` and
    // some may stay 0. The work grows with `total`.
    for (let i = 0; i < total; i++) counts[randomInt(0, parts)]++;
    return counts;
  }

  /** Evaluates a Bézier curve with any number of control points. */
  static getBezier(points: readonly Point[], t: number): Point3 {
    const n = points.length - 1;
    const out = { x: 0, y: 0, z: 0 };
    let binomial = 1;
    for (let i = 0; i <= n; i++) {
      const share = binomial * (1 - t) ** (n - i) * t ** i;
      out.x += share * points[i].x;
      out.y += share * points[i].y;
      // Derives the next binomial coefficient from the current one, without factorials. Four
      // points give 1, 3, 3, 1.
      binomial = (binomial * (n - i)) / (i + 1);
    }
    return out;
  }

  static angleToRadius(degrees: number): number {
    return (degrees * Math.PI) / 180;
  }

  /** 0 right, 1 up, 2 left, 3 down, -1 for equal points. */
  static calDir(x1: number, y1: number, x2: number, y2: number): number {
    if (x1 === x2 && y1 === y2) return -1;
    const angle = Math.atan2(y2 - y1, x2 - x1);
    // An exact diagonal fails both strict comparisons, so it counts as up or down.
    if (Math.abs(angle) < Math.PI / 4) return 0;
    if (Math.abs(angle) > (3 * Math.PI) / 4) return 2;
    return angle > 0 ? 1 : 3;
  }

  static fixRange(value: number, low: number, high: number): number {
    return MathUtil.clamp(value, low, high);
  }

  static valueRange(value: number, low: number, high: number): number {
    return MathUtils.fixRange(value, low, high);
  }

  /** Wraps the value into the range, by at most one period. */
  static roundFix(value: number, max: number, min = 0): number {
    const period = max - min;
    // The range includes `min` but not `max`. With max 360, 360 becomes 0 and -10 becomes 350,
    // while 800 only comes down to 440.
    return value < min ? value + period : value >= max ? value - period : value;
  }

  /** Rotates a square grid clockwise. */
  static turnRight<T>(grid: readonly (readonly T[])[]): T[][] {
    const n = grid.length;
    // New row i is old column i read from the bottom up: [[1,2],[3,4]] becomes [[3,1],[4,2]].
    return grid.map((row, i) => row.map((_, j) => grid[n - 1 - j][i]));
  }

  static turnLeft<T>(grid: readonly (readonly T[])[]): T[][] {
    const n = grid.length;
    // New row i is a column read from the top down, starting with the last one: [[1,2],[3,4]]
    // becomes [[2,4],[1,3]].
    return grid.map((row, i) => row.map((_, j) => grid[j][n - 1 - i]));
  }

  /** Ray casting: the point is inside if an odd number of edges lie to its left. */
  static pointInPolygon(polygon: readonly Point[], { x, y }: Point): boolean {
    let inside = false;
    // j trails i by one and starts at the last corner, so the closing edge is tested too.
    for (let i = 0, j = polygon.length - 1; i < polygon.length; j = i++) {
      const [a, b] = [polygon[i], polygon[j]];
      // One end must be strictly below y and the other at or above it. A corner level with the
      // point is therefore not counted twice, and horizontal edges drop out before the division by
      // b.y - a.y.
      const crosses = (a.y < y && b.y >= y) || (b.y < y && a.y >= y);
      if (crosses && (a.x <= x || b.x <= x) && a.x + ((y - a.y) / (b.y - a.y)) * (b.x - a.x) < x)
        inside = !inside;
    }
    return inside;
  }

  /** Returns whether two segments intersect. Touching counts; collinear segments don't. */
  static intersectToIntersect(a: Point, b: Point, c: Point, d: Point): boolean {
    const det = (b.x - a.x) * (c.y - d.y) - (c.x - d.x) * (b.y - a.y);
    // Parallel segments, and those of zero length, have no single solution for s and r.
    if (Math.abs(det) <= 1e-6) return false;
    const s = ((c.x - a.x) * (c.y - d.y) - (c.x - d.x) * (c.y - a.y)) / det;
    const r = ((b.x - a.x) * (c.y - a.y) - (c.x - a.x) * (b.y - a.y)) / det;
    // s is the position of the crossing along a-b and r along c-d. Both must lie between the ends,
    // which are included.
    return s >= 0 && s <= 1 && r >= 0 && r <= 1;
  }

  static intersectToPolygon(polygon: readonly Point[], [a, b]: readonly [Point, Point]): boolean {
    // The modulo joins the last corner to the first. A segment wholly inside the polygon meets no
    // edge, so the result is false.
    return polygon.some((corner, k) =>
      MathUtils.intersectToIntersect(a, b, corner, polygon[(k + 1) % polygon.length]),
    );
  }

  /** Returns the intersection point of two segments. Touching doesn't count. */
  static segmentsIntr(a: Point, b: Point, c: Point, d: Point): Point | false {
    const abc = (a.x - c.x) * (b.y - c.y) - (a.y - c.y) * (b.x - c.x);
    const abd = (a.x - d.x) * (b.y - d.y) - (a.y - d.y) * (b.x - d.x);
    // abc and abd are signed areas that tell on which side of line a-b the points c and d lie.
    // Equal signs mean the same side, and 0 means touching.
    if (abc * abd >= 0) return false;
    const cda = (c.x - a.x) * (d.y - a.y) - (c.y - a.y) * (d.x - a.x);
    const cdb = cda + abc - abd;
    if (cda * cdb >= 0) return false;
    // abc and abd have opposite signs here, so the divisor can't be 0. For (0,0)-(2,2) and
    // (0,2)-(2,0), t is -4 / -8 = 0.5, which gives (1,1).
    const t = cda / (abd - abc);
    return { x: a.x + t * (b.x - a.x), y: a.y + t * (b.y - a.y) };
  }

  static isNullArray(list: readonly unknown[]): boolean {
    return list.every((item) => item === null || item === undefined);
  }

  /** Truncates rather than rounds, and pads with zeros. */
  static fixed(value: number, decimals: number): string {
    // Big works on the decimal digits, so 0.29 with two decimals stays "0.29". Flooring 0.29 * 100
    // in binary would give 28.
    return new Big(value).toFixed(decimals, Big.roundDown);
  }

  static toLocaleString(value: number | null | undefined): string | null {
    if (value === null || value === undefined) return null;
    const [whole, ...fraction] = String(value).split('.');
    // Puts a comma wherever a multiple of three digits remains: 1234567.891 becomes 1,234,567.891.
    // \B keeps one from following a minus sign.
    return [whole.replace(/\B(?=(\d{3})+$)/g, ','), ...fraction].join('.');
  }
}

/** Returns a weighted random index, or -1 if no item has any weight. */
function pick<T>(list: readonly T[], weightOf: (item: T) => number): number {
  const weights = list.map((item) => Math.max(0, weightOf(item)));
  const total = weights.reduce((sum, weight) => sum + weight, 0);
  if (!total) return -1;
  // The first item whose running sum reaches the roll wins. Weights 2, 0, 3 give sums 2, 2, 5, so
  // rolls 1 and 2 take the first item and 3 to 5 the third.
  const roll = MathUtils.makeRandomInt(total, 1);
  let sum = 0;
  return weights.findIndex((weight) => {
    sum += weight;
    return weight > 0 && sum >= roll;
  });
}
