import { buildContextBatches, GpuGraphicsContext, GraphicsContext } from 'pixi.js';
import type { Matrix } from '#engine/Matrix';
import type { Triangles } from '#engine/render/Batch';
import { faded, type Paint, paintOfRgb } from '#engine/render/paint';
import { flatTriangles } from '#engine/render/shapes';
import type { Frame, WidgetView } from '#engine/render/views/WidgetView';
import type { Stroke, VectorDrawing } from '#engine/widgets/VectorDrawing';

interface Shape {
  triangles: Triangles;
  paint: Paint;
}

/** Renders a `VectorDrawing`. */
export class DrawingView implements WidgetView {
  private shapes: readonly Shape[] = [];

  constructor(readonly widget: VectorDrawing) {}

  update(): void {
    const { enabled, strokes } = this.widget;
    this.shapes = triangulate((context) => {
      if (enabled) for (const stroke of strokes) trace(context, stroke);
    });
  }

  draw({ batch }: Frame, matrix: Matrix, alpha: number): void {
    for (const { triangles, paint } of this.shapes) {
      batch.style(faded(paint, alpha));
      batch.triangles(triangles, matrix);
    }
  }
}

/** Returns the fills and strokes that `draw` makes, as triangles. */
export function triangulate(draw: (context: GraphicsContext) => void): Shape[] {
  const context = new GraphicsContext();
  const built = new GpuGraphicsContext();
  draw(context);
  buildContextBatches(context, built);
  const { vertices, indices } = built.geometryData;
  const shapes = built.batches.map(({ indexOffset, indexSize, baseColor, alpha }) => {
    const points = indices
      .slice(indexOffset, indexOffset + indexSize)
      .flatMap((i) => [vertices[2 * i], vertices[2 * i + 1]]);
    return { triangles: flatTriangles(points), paint: paintOfRgb(baseColor, alpha) };
  });
  built.destroy();
  context.destroy();
  return shapes;
}

const RADIANS = Math.PI / 180;

/** The engine has y up and counter-clockwise angles; the screen has the opposite. */
function trace(context: GraphicsContext, stroke: Stroke): void {
  switch (stroke.kind) {
    case 'move':
      context.moveTo(stroke.x, -stroke.y);
      break;
    case 'line':
      context.lineTo(stroke.x, -stroke.y);
      break;
    case 'arc': {
      const { x, y, radius, from, to, clockwise } = stroke;
      context.arc(x, -y, radius, -from * RADIANS, -to * RADIANS, !clockwise);
      break;
    }
    case 'rect': {
      const { x, y, width, height, radius } = stroke;
      if (radius) context.roundRect(x, -y - height, width, height, radius);
      else context.rect(x, -y - height, width, height);
      break;
    }
    case 'close':
      context.closePath();
      break;
    case 'fill':
      context.fill(stroke.color);
      break;
    case 'stroke':
      context.stroke({ color: stroke.color, width: stroke.width });
  }
}
