/*
 * Gives a collider four corners, which the base class moves into the world when sync finds the
 * node's version changed.
 */
import { Collider, shaped } from '#engine/Collider';

const SQUARE = [-0.5, -0.5, 0.5, -0.5, 0.5, 0.5, -0.5, 0.5];

export class BoxCollider extends Collider {
  @shaped width = 100;
  @shaped height = 100;

  setSize(width: number, height: number): void {
    this.width = width;
    this.height = height;
  }

  protected override place(): void {
    this.placeCorners(SQUARE, this.width, this.height);
  }
}
