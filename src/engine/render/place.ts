import type { Matrix } from '#engine/Matrix';
import type { Placement } from '#engine/Placement';

/** Writes the world matrix, y down, of something placed in the space of `outer`. */
export function place(out: Matrix, { a, b, c, d, tx, ty }: Matrix, placement: Readonly<Placement>): void {
  const { x, y, scaleX, scaleY, cos, sin } = placement;
  out.a = (a * cos - c * sin) * scaleX;
  out.b = (b * cos - d * sin) * scaleX;
  out.c = (c * cos + a * sin) * scaleY;
  out.d = (d * cos + b * sin) * scaleY;
  out.tx = a * x - c * y + tx;
  out.ty = b * x - d * y + ty;
}
