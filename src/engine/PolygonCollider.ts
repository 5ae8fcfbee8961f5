import { Collider } from '#engine/Collider';
import type { Point } from '#engine/Matrix';

/** A convex shape given by its corners. */
export class PolygonCollider extends Collider {
  private local = new Float64Array(0);

  setPoints(points: readonly Point[]): void {
    this.local = new Float64Array(points.flatMap(({ x, y }) => [x, y]));
    this.reshaped();
  }

  override copyFrom(source: this): void {
    super.copyFrom(source);
    this.local = source.local;
    this.reshaped();
  }

  protected override place(): void {
    this.placeCorners(this.local);
  }
}
