import type { Triangles } from '#engine/render/Batch';
import { flatTriangles } from '#engine/render/shapes';
import { triangulate } from '#engine/render/views/DrawingView';
import { boxOf, type WidgetView } from '#engine/render/views/WidgetView';
import type { Mask } from '#engine/widgets/Mask';

/** Holds the shape to which the scene clips a node and its descendants. */
export class MaskView implements WidgetView {
  shape: Triangles | null = null;

  constructor(readonly widget: Mask) {}

  update(): void {
    const { node, enabled, shape, radius } = this.widget;
    const { left, top } = boxOf(node);
    const { width, height } = node;
    const [outline] = triangulate((context) => {
      if (shape === 'ellipse') context.ellipse(left + width / 2, top + height / 2, width / 2, height / 2);
      else if (radius) context.roundRect(left, top, width, height, radius);
      else context.rect(left, top, width, height);
      context.fill();
    });
    this.shape = enabled ? (outline?.triangles ?? flatTriangles([])) : null;
  }

  draw(): void {}
}
