/*
 * Lays out a label as a row of textured quads, one for each character. An update sums the glyphs'
 * advances, derives the starting x from the alignment and walks a pen along the line, reusing the
 * quads of earlier texts.
 */
import { Container } from 'pixi.js';
import { GLYPH_MARGIN, glyphOf } from '#engine/render/glyphs';
import { paintOf, Quad } from '#engine/render/Quad';
import type { WidgetView } from '#engine/render/widgets';
import type { Label } from '#engine/widgets/Label';

/** A line of ready letters: a new number costs no drawing. */
export class GlyphView implements WidgetView {
  readonly display = new Container();
  private readonly letters: Quad[] = [];

  constructor(readonly widget: Label) {}

  update(): void {
    const { widget, letters } = this;
    const { node, fontSize, align } = widget;
    const text = widget.enabled ? Array.from(widget.string, glyphOf) : [];
    const width = text.reduce((sum, glyph) => sum + glyph.advance, 0) * fontSize;
    const room = node.width - width;
    // A centred text 60 wide in a node 100 wide with anchor 0.5 starts at -50 + 20 = -30. Too wide
    // a text makes the room negative and sticks out.
    let x = -node.anchorX * node.width + (align === 'left' ? 0 : align === 'right' ? room : room / 2);
    const middle = (node.anchorY - 0.5) * node.height;
    const paint = paintOf(widget.color);
    for (const [i, glyph] of text.entries()) {
      const quad = (letters[i] ??= this.display.addChild(new Quad()));
      // The quad starts a margin before the pen, which moves on by the advance alone.
      const left = x - GLYPH_MARGIN * fontSize;
      const half = (glyph.height * fontSize) / 2;
      const right = left + glyph.width * fontSize;
      quad.show(glyph.texture, { left, right, top: middle - half, bottom: middle + half }, paint);
      x += glyph.advance * fontSize;
    }
    // Quads left over from a longer text stay in place for the next one.
    for (let i = text.length; i < letters.length; i++) letters[i].hide();
  }

  destroy(): void {
    this.display.destroy({ children: true });
  }
}
