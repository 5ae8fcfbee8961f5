/*
 * Interpolates and clamps numbers, rolls chances and moves between angles in degrees. The angle
 * methods reduce both ends to less than a full turn, let shorterWay shift the target when it is
 * over 180 degrees away, then interpolate or step towards that shifted value.
 */
import type { Point } from '#engine/Matrix';
import { random } from '#engine/random';

export interface Point3 extends Point {
  z: number;
}

/** Interpolation and angles. */
export class MathUtil {
  static readonly deg2Rad = Math.PI / 180;
  static readonly rad2Deg = 180 / Math.PI;

  static sign(x: number): number {
    return x > 0 ? 1 : x < 0 ? -1 : 0;
  }

  static progress(a: number, b: number, t: number): number {
    return a + (b - a) * t;
  }

  static clamp(value: number, low: number, high: number): number {
    return value < low ? low : Math.min(value, high);
  }

  static probability(chance: number): boolean {
    return random() < chance;
  }

  // Nothing calls the members below

  static lerp(a: number, b: number, t: number): number {
    const share = MathUtil.clamp(t, 0, 1);
    return a * (1 - share) + b * share;
  }

  /** Interpolates along the shorter arc. Returns degrees from 0 up to 360. */
  static lerpAngle(from: number, to: number, t: number): number {
    const start = from % 360;
    // From 350 to 10 at t 0.5, the target becomes 370, lerp gives 360, and positive turns that
    // into 0.
    return positive(MathUtil.lerp(start, shorterWay(start, to % 360), t));
  }

  /** Turns by at most `step` degrees. */
  static angleTowards(current: number, target: number, step: number): number {
    const start = current % 360;
    const end = shorterWay(start, target % 360);
    const difference = end - start;
    return step > Math.abs(difference) ? end : positive(start + step * MathUtil.sign(difference));
  }

  static twoBezier(t: number, p0: Point, p1: Point, p2: Point): Point3 {
    // The three weights add up to 1: at t 0.5 they are 0.25, 0.5 and 0.25.
    const [a, b, c] = [(1 - t) ** 2, 2 * t * (1 - t), t ** 2];
    return { x: a * p0.x + b * p1.x + c * p2.x, y: a * p0.y + b * p1.y + c * p2.y, z: 0 };
  }
}

function shorterWay(from: number, to: number): number {
  const difference = to - from;
  if (difference > 180) return to - 360;
  if (difference < -180) return to + 360;
  return to;
}

function positive(angle: number): number {
  // % keeps the sign of its left side, so -30 needs the added turn to become 330.
  return ((angle % 360) + 360) % 360;
}
