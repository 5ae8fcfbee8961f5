export interface Point {
  x: number;
  y: number;
}

/** A 2D transform: x' = a x + c y + tx, y' = b x + d y + ty. */
export class Matrix {
  a = 1;
  b = 0;
  c = 0;
  d = 1;
  tx = 0;
  ty = 0;
  /** Changes whenever the matrix does, so dependents can detect stale caches. */
  version = 0;

  apply(x: number, y: number, out: Point): Point {
    const px = this.a * x + this.c * y + this.tx;
    out.y = this.b * x + this.d * y + this.ty;
    out.x = px;
    return out;
  }

  /** Transforms a point from parent space to local space. A singular matrix returns the origin. */
  applyInverse(x: number, y: number, out: Point): Point {
    const det = this.a * this.d - this.b * this.c;
    const dx = x - this.tx;
    const dy = y - this.ty;
    out.x = det ? (this.d * dx - this.c * dy) / det : 0;
    out.y = det ? (this.a * dy - this.b * dx) / det : 0;
    return out;
  }
}
