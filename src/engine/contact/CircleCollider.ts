/*
 * Places a circle in world space as a centre, a radius and bounds, recomputed on every call;
 * `corners` stays empty, which is how `overlap` recognises a circle.
 */
import { Collider } from '#engine/contact/Collider';
import { setting } from '#engine/setting';

export class CircleCollider extends Collider {
  @setting radius = 50;

  /** A circle stays a circle: a non-uniform scale uses the larger axis. */
  override place(): void {
    const { offsetX, offsetY } = this;
    const { a, b, c, d, tx, ty } = this.node.world;
    // The lengths of the matrix columns are the axis scales: radius 50 scaled 2 by 3 becomes 150.
    const radius = this.radius * Math.sqrt(Math.max(a * a + b * b, c * c + d * d));
    this.centreX = a * offsetX + c * offsetY + tx;
    this.centreY = b * offsetX + d * offsetY + ty;
    this.worldRadius = radius;
    this.left = this.centreX - radius;
    this.right = this.centreX + radius;
    this.bottom = this.centreY - radius;
    this.top = this.centreY + radius;
  }
}
