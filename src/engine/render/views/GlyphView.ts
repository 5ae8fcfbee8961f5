import type { Matrix } from '#engine/Matrix';
import { GLYPH_MARGIN, glyphOf } from '#engine/render/glyphs';
import { Patch } from '#engine/render/Patch';
import { faded, paintOf, WHITE } from '#engine/render/paint';
import type { Frame, WidgetView } from '#engine/render/views/WidgetView';
import type { Label } from '#engine/widgets/Label';

/** A line of cached glyphs, so changing the number creates no texture. */
export class GlyphView implements WidgetView {
  private letters: readonly Patch[] = [];
  private paint = WHITE;

  constructor(readonly widget: Label) {}

  update(): void {
    const { widget } = this;
    const { node, fontSize, align } = widget;
    const text = widget.enabled ? Array.from(String(widget.string), glyphOf) : [];
    const width = text.reduce((sum, glyph) => sum + glyph.advance, 0) * fontSize;
    const room = node.width - width;
    let x = -node.anchorX * node.width + (align === 'left' ? 0 : align === 'right' ? room : room / 2);
    const middle = (node.anchorY - 0.5) * node.height;
    this.paint = paintOf(widget.color);
    this.letters = text.map((glyph) => {
      const left = x - GLYPH_MARGIN * fontSize;
      const half = (glyph.height * fontSize) / 2;
      const right = left + glyph.width * fontSize;
      x += glyph.advance * fontSize;
      return new Patch(glyph.texture, { left, top: middle - half, right, bottom: middle + half });
    });
  }

  draw({ batch }: Frame, matrix: Matrix, alpha: number): void {
    batch.style(faded(this.paint, alpha));
    batch.patches(this.letters, matrix);
  }
}
