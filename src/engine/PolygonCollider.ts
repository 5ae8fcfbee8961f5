/*
 * Flattens corners into one list of numbers, so (1, 2) and (3, 4) become 1, 2, 3, 4, which `place`
 * passes to the base collider.
 */
import { Collider, shaped } from '#engine/Collider';
import type { Point } from '#engine/Matrix';

/** A convex shape given by its corners. */
export class PolygonCollider extends Collider {
  @shaped private flat: readonly number[] = [];

  setPoints(points: readonly Point[]): void {
    this.flat = points.flatMap(({ x, y }) => [x, y]);
  }

  protected override place(): void {
    this.placeCorners(this.flat);
  }
}
