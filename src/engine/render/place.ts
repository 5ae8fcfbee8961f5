import type { Matrix } from '#engine/Matrix';
import type { Placement } from '#engine/Placement';

const RADIANS = Math.PI / 180;

/** Writes the world matrix, y down, of something placed in the space of `outer`. */
export function place(out: Matrix, { a, b, c, d, tx, ty }: Matrix, placement: Placement): void {
  const { x, y, scaleX, scaleY, angle } = placement;
  const cos = angle ? Math.cos(angle * RADIANS) : 1;
  const sin = angle ? -Math.sin(angle * RADIANS) : 0;
  out.a = (a * cos + c * sin) * scaleX;
  out.b = (b * cos + d * sin) * scaleX;
  out.c = (c * cos - a * sin) * scaleY;
  out.d = (d * cos - b * sin) * scaleY;
  out.tx = a * x - c * y + tx;
  out.ty = b * x - d * y + ty;
}
