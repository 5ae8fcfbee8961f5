/*
 * Keeps a circle's centre, radius and bounds in world space, recomputed by sync after the node
 * moves or the radius changes.
 */
import { Collider } from '#engine/Collider';

export class CircleCollider extends Collider {
  private _radius = 50;

  get radius(): number {
    return this._radius;
  }
  set radius(radius: number) {
    this._radius = radius;
    this.reshaped();
  }

  override copyFrom(source: this): void {
    super.copyFrom(source);
    // Goes through the setter, so the next sync recomputes the shape.
    this.radius = source.radius;
  }

  /** A circle stays a circle: an uneven scale counts with its larger side. */
  protected override place(): void {
    const { a, b, c, d, tx, ty } = this.node.world;
    // With radius 50 and a node scaled 2 by 3, the squared axis lengths are 4 and 9, which gives
    // 150.
    const radius = this._radius * Math.sqrt(Math.max(a * a + b * b, c * c + d * d));
    this.centreX = a * this.offsetX + c * this.offsetY + tx;
    this.centreY = b * this.offsetX + d * this.offsetY + ty;
    this.worldRadius = radius;
    this.left = this.centreX - radius;
    this.right = this.centreX + radius;
    this.bottom = this.centreY - radius;
    this.top = this.centreY + radius;
  }
}
