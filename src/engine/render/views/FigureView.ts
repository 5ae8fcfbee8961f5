import { Matrix } from '#engine/Matrix';
import type { Figure } from '#engine/motion/Figure';
import type { Skeleton } from '#engine/motion/Skeleton';
import type { Batch } from '#engine/render/Batch';
import { PLACEMENT_SIZE, type Poses } from '#engine/render/FigureArt';
import type { Patch } from '#engine/render/Patch';
import { faded, type Paint, paintOf, WHITE } from '#engine/render/paint';
import { textures } from '#engine/render/Textures';
import { type Frame, scaleOf, type WidgetView } from '#engine/render/views/WidgetView';

const FLASH = paintOf('#fffffff0');

/** World transforms of the parts of the figure being drawn. */
const placed: { matrix: Matrix; alpha: number }[] = [];

/** Draws a skeleton's figure in its current pose: the rims of all parts, then the parts. */
export class FigureView implements WidgetView {
  private figure: Figure | null = null;
  private paint = WHITE;
  private dye: Paint = 0;
  private rim: Paint = 0;
  private restingClip = '';

  constructor(readonly widget: Skeleton) {}

  update(): void {
    const { figure, clips, color, dye, rim } = this.widget;
    this.figure = figure;
    this.paint = paintOf(color);
    this.dye = dye ? paintOf(dye) : 0;
    this.rim = rim ? paintOf(rim) : 0;
    this.restingClip = clips.idle ? 'idle' : (Object.keys(clips)[0] ?? '');
    // Rasterise here, where an error affects only this figure; in `draw` it would abort the frame.
    if (figure) textures.ofFigure(figure, scaleOf(this.widget.node.world));
  }

  draw({ batch }: Frame, matrix: Matrix, alpha: number): void {
    const { figure } = this;
    const { shownClip, phase, flashLeft } = this.widget;
    if (!figure) return;
    const art = textures.ofFigure(figure, scaleOf(matrix));
    pose(art.posesOf(shownClip || this.restingClip), art.parts.length, phase, matrix);
    // The rim fades faster than the figure, or it would show through the parts.
    const rim = faded(this.rim, (alpha * ((this.paint >>> 24) / 255)) ** 4);
    batch.style(rim);
    if (rim >>> 24) drawParts(batch, art.rims, rim);
    batch.dye = flashLeft > 0 ? FLASH : this.dye;
    drawParts(batch, art.parts, faded(flashLeft > 0 ? this.paint | 0xffffff : this.paint, alpha));
  }
}

/** Fills `placed` by interpolating between the two poses around the phase. */
function pose({ steps, table }: Poses, parts: number, phase: number, outer: Matrix): void {
  const position = Math.min(Math.max(phase || 0, 0), 1) * steps;
  const step = Math.min(Math.floor(position), steps - 1);
  const late = position - step;
  const early = 1 - late;
  const stride = parts * PLACEMENT_SIZE;
  for (let i = 0; i < parts; i++) {
    const from = step * stride + i * PLACEMENT_SIZE;
    const to = from + stride;
    const a = table[from] * early + table[to] * late;
    const b = table[from + 1] * early + table[to + 1] * late;
    const c = table[from + 2] * early + table[to + 2] * late;
    const d = table[from + 3] * early + table[to + 3] * late;
    const x = table[from + 4] * early + table[to + 4] * late;
    const y = table[from + 5] * early + table[to + 5] * late;
    const part = (placed[i] ??= { matrix: new Matrix(), alpha: 1 });
    part.alpha = table[from + 6] * early + table[to + 6] * late;
    const { matrix } = part;
    matrix.a = outer.a * a + outer.c * b;
    matrix.b = outer.b * a + outer.d * b;
    matrix.c = outer.a * c + outer.c * d;
    matrix.d = outer.b * c + outer.d * d;
    matrix.tx = outer.a * x + outer.c * y + outer.tx;
    matrix.ty = outer.b * x + outer.d * y + outer.ty;
  }
}

function drawParts(batch: Batch, patches: readonly (Patch | null)[], paint: Paint): void {
  for (let i = 0; i < patches.length; i++) {
    const patch = patches[i];
    const { matrix, alpha } = placed[i];
    if (!patch || alpha <= 0) continue;
    batch.paint = faded(paint, alpha);
    batch.patch(patch, matrix);
  }
}
