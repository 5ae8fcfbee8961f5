import type { Matrix } from '#engine/Matrix';
import type { Picture } from '#engine/Picture';
import { Mode, type Triangles } from '#engine/render/Batch';
import { type Box, Patch, sliced } from '#engine/render/Patch';
import { faded, paintOf } from '#engine/render/paint';
import { flatTriangles } from '#engine/render/shapes';
import { textures } from '#engine/render/Textures';
import { boxOf, type Frame, type WidgetView } from '#engine/render/views/WidgetView';
import type { HoleMask } from '#engine/widgets/HoleMask';

const FAR = 4000;

/** Dims everything except the node. */
export class HoleView implements WidgetView {
  private around: Triangles;
  private hole: readonly Patch[] = [];

  constructor(readonly widget: HoleMask) {}

  update(): void {
    const { node, frame, radius } = this.widget;
    const box = boxOf(node);
    const corners = { left: radius, top: radius, right: radius, bottom: radius };
    this.around = surroundings(box);
    if (frame?.picture) this.hole = [new Patch(textures.of(frame.picture), box)];
    else this.hole = sliced(textures.of(roundBox(radius)), box, corners);
  }

  draw({ batch }: Frame, matrix: Matrix, alpha: number): void {
    if (!this.widget.enabled) return;
    batch.style(faded(paintOf(this.widget.color), alpha));
    batch.triangles(this.around, matrix);
    batch.mode = Mode.Hole;
    batch.patches(this.hole, matrix);
  }
}

const roundBoxes = new Map<number, Picture>();

function roundBox(radius: number): Picture {
  const size = 4 * Math.ceil(radius / 2) + 8;
  const picture = roundBoxes.get(radius) ?? {
    width: size,
    height: size,
    layers: [{ radius, fill: ['#fff'] }],
  };
  roundBoxes.set(radius, picture);
  return picture;
}

function surroundings({ left, top, right, bottom }: Box): Triangles {
  const sides = [
    [-FAR, -FAR, FAR, top],
    [-FAR, bottom, FAR, FAR],
    [-FAR, top, left, bottom],
    [right, top, FAR, bottom],
  ];
  return flatTriangles(sides.flatMap(([x0, y0, x1, y1]) => [x0, y0, x1, y0, x1, y1, x0, y0, x1, y1, x0, y1]));
}
