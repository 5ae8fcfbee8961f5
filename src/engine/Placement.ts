/**
 * A node's own transform, size and opacity. Node has subclasses, so its fields are slow to read and each number
 * read from one is allocated. This class has a single shape: don't extend it.
 */
export class Placement {
  x = 0;
  y = 0;
  scaleX = 1;
  scaleY = 1;
  /** Of the angle, which is set far less often than it is drawn. */
  cos = 1;
  sin = 0;
  width = 100;
  height = 100;
  anchorX = 0.5;
  anchorY = 0.5;
  opacity = 255;
  private degrees = 0;

  get angle(): number {
    return this.degrees;
  }
  set angle(degrees: number) {
    if (degrees === this.degrees) return;
    this.degrees = degrees;
    const radians = (degrees * Math.PI) / 180;
    this.cos = degrees ? Math.cos(radians) : 1;
    this.sin = degrees ? Math.sin(radians) : 0;
  }
}
