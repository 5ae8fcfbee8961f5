/*
 * Trigger shape that hands its own corner list to `placeCorners`.
 */
import { Collider } from '#engine/contact/Collider';
import type { Point } from '#engine/Matrix';
import { setting } from '#engine/setting';

/** A convex shape given by its corners. */
export class PolygonCollider extends Collider {
  @setting private flat: readonly number[] = [];

  setPoints(points: readonly Point[]): void {
    // The new array makes `placeCorners` place again, since it compares lists by identity.
    this.flat = points.flatMap(({ x, y }) => [x, y]);
  }

  override place(): void {
    this.placeCorners(this.flat);
  }
}
