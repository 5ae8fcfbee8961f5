/*
 * Records where a node has been and draws a ribbon through those points that narrows and changes
 * color with age. `draw` adds a mark when the node has moved far enough, drops expired ones and
 * hands the rest to `paint`. Marks hold world positions, so the corners go to the batch without a
 * matrix.
 */
import type { Matrix } from '#engine/Matrix';
import type { Trail, TrailSpec } from '#engine/motion/Trail';
import { type Batch, Mode } from '#engine/render/Batch';
import { lerp } from '#engine/render/Patch';
import { faded, RAMP_STEPS, rampOf } from '#engine/render/paint';
import { shapeOf } from '#engine/render/shapes';
import { type Frame, scaleOf, type WidgetView } from '#engine/render/views/WidgetView';
import { stage } from '#engine/Stage';

/** A point on the node's path. */
interface Mark {
  x: number;
  y: number;
  time: number;
}

/** Minimum distance between marks, in points. */
const LEAST_STEP = 2;

/** Draws a ribbon along a node's path. */
export class TrailView implements WidgetView {
  /** Oldest first. */
  private readonly marks: Mark[] = [];
  private spec: TrailSpec | null = null;
  private flight = -1;

  constructor(readonly widget: Trail) {}

  update(): void {
    this.spec = this.widget.spec;
  }

  draw(frame: Frame, matrix: Matrix, alpha: number): void {
    const { widget, marks, spec } = this;
    if (!spec || !widget.isRunning) return;
    // A new flight starts a new ribbon, so it isn't joined to the old path.
    if (this.flight !== widget.flight) marks.length = 0;
    this.flight = widget.flight;
    const last = marks.at(-1);
    // The distance is |dx| + |dy|, so a move of 1 along both axes counts as 2 and adds a mark.
    if (!last || Math.abs(matrix.tx - last.x) + Math.abs(matrix.ty - last.y) >= LEAST_STEP) {
      marks.push({ x: matrix.tx, y: matrix.ty, time: stage.time });
    }
    // Checks the second mark, not the first: one expired mark stays as the tail's end, where the
    // width is 0, so the ribbon shrinks smoothly.
    while (marks.length > 1 && stage.time - marks[1].time >= spec.seconds) marks.shift();
    // A resting node adds no marks, so its trail runs down to one and stops asking for frames.
    if (marks.length < 2) return;
    frame.isMoving = true;
    this.paint(frame.batch, spec, (spec.width * scaleOf(matrix)) / 2, alpha);
  }

  /** The ribbon's cross-section is a slice through the soft dot texture; its head is the dot's front half. */
  private paint(batch: Batch, spec: TrailSpec, halfWidth: number, alpha: number): void {
    const { marks } = this;
    const { source, u0, v0, u1, v1 } = shapeOf('dot');
    const u = lerp(u0, u1, 0.5);
    const ramp = rampOf(spec.colors);
    batch.style(0, spec.glow ? Mode.Glow : Mode.Plain);
    for (let i = 0; i < marks.length; i++) {
      const { x, y, time } = marks[i];
      const before = marks[Math.max(i - 1, 0)];
      const after = marks[Math.min(i + 1, marks.length - 1)];
      const alongX = after.x - before.x;
      const alongY = after.y - before.y;
      const age = Math.min((stage.time - time) / spec.seconds, 1);
      // Dividing by the distance between the neighbours gives the side vector the wanted length; 1
      // stands in when they coincide.
      const reach = (halfWidth * (1 - age)) / (Math.sqrt(alongX * alongX + alongY * alongY) || 1);
      const sideX = -alongY * reach;
      const sideY = alongX * reach;
      batch.paint = faded(ramp[(age * RAMP_STEPS) | 0], alpha);
      // These corners close the quad opened at the previous mark. Three marks give two segments
      // and the head.
      if (i > 0) {
        batch.corner(x - sideX, y - sideY, u, v1);
        batch.corner(x + sideX, y + sideY, u, v0);
      }
      batch.openQuad(source);
      batch.corner(x + sideX, y + sideY, u, v0);
      batch.corner(x - sideX, y - sideY, u, v1);
      if (i < marks.length - 1) continue;
      // (`sideY`, `-sideX`) points forward, so the head reaches half a width beyond the last mark.
      batch.corner(x - sideX + sideY, y - sideY - sideX, u1, v1);
      batch.corner(x + sideX + sideY, y + sideY - sideX, u1, v0);
    }
  }
}
