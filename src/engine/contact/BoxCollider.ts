/*
 * Rectangular trigger shape: it holds a size and lets `placeCorners` do the placing.
 */
import { Collider } from '#engine/contact/Collider';
import { setting } from '#engine/setting';

/**
 * Unit square about the origin, so width 100 gives local x from -50 to 50.
 */
const SQUARE = [-0.5, -0.5, 0.5, -0.5, 0.5, 0.5, -0.5, 0.5];

export class BoxCollider extends Collider {
  @setting width = 100;
  @setting height = 100;

  setSize(width: number, height: number): void {
    this.width = width;
    this.height = height;
  }

  override place(): void {
    this.placeCorners(SQUARE, this.width, this.height);
  }
}
