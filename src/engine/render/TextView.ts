/*
 * Lays out labels, rich text and edit boxes as runs of text and shows each block as a single
 * textured box. The subclasses work out lines, positions and colours; the base class then takes a
 * texture for the runs and places it around the node's origin, y downwards. Textures are borrowed
 * under a key and must be given back when the text changes, disappears or is destroyed. Passing no
 * runs is how a view hides itself.
 */
import type { Color } from '#engine/color';
import type { EditBox } from '#engine/EditBox';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import type { RichText } from '#engine/RichText';
import { fontFor } from '#engine/render/fonts';
import type { NodeView } from '#engine/render/NodeView';
import type { Quad } from '#engine/render/Quad';
import { textures } from '#engine/render/Textures';
import { giveBackText, TEXT_MARGIN, type TextRun, takeText } from '#engine/render/texts';
import type { WidgetView } from '#engine/render/widgets';
import { textMetrics, wrapText } from '#engine/textMetrics';

/** Shows a block of text as one picture. */
export abstract class TextView<W extends { node: Node }> {
  readonly display: Quad;
  /**
   * The key of the text held at present; empty when none is held.
   */
  private key = '';

  constructor(
    readonly widget: W,
    private readonly host: NodeView,
  ) {
    this.display = host.claimPicture(this as unknown as WidgetView);
  }

  destroy(): void {
    if (this.key) giveBackText(this.key);
    // The claimed picture may be the host itself, which isn't this view's to destroy.
    if (this.display !== this.host) this.display.destroy();
  }

  /** `left` and `top` count from the node's origin, y downwards. */
  protected show(runs: readonly TextRun[], left: number, top: number, width: number, height: number): void {
    const old = this.key;
    this.key = '';
    if (runs.length && width > 0) {
      const { key, texture } = takeText(runs, width, height, textures.density);
      this.key = key;
      // The box is rounded up to whole units and widened by the margin on all sides: a width of
      // 80.3 covers 81 plus two margins.
      const right = left + Math.ceil(width) + TEXT_MARGIN;
      const bottom = top + Math.ceil(height) + TEXT_MARGIN;
      this.display.show(texture, { left: left - TEXT_MARGIN, top: top - TEXT_MARGIN, right, bottom });
    } else this.display.hide();
    // The old text is given back after the new one is taken, so a text that stays the same is held
    // throughout.
    if (old) giveBackText(old);
  }
}

/**
 * The share of the free space that goes before the text, for both axes. With 80 free, centred text
 * moves by 40 and right-aligned text by 80.
 */
const shares = { left: 0, top: 0, center: 0.5, right: 1, bottom: 1 };

export class LabelView extends TextView<Label> implements WidgetView {
  update(): void {
    const { widget } = this;
    const { node, align, verticalAlign } = widget;
    if (!widget.enabled || !widget.string) {
      // This also gives back the texture held so far.
      this.show([], 0, 0, 0, 0);
      return;
    }
    const { lines, size, pitch } = fitted(widget);
    const style = { ...widget.style, fontSize: size };
    const font = fontFor(style, widget.italic);
    const widths = lines.map((line) => textMetrics.width(line, style));
    const width = Math.max(...widths);
    // x places a line within the widest one, and y is the line's middle: with a pitch of 30, the
    // first two lie at 15 and 45.
    const runs = lines.map(
      (text, i): TextRun => ({
        text,
        x: (width - widths[i]) * shares[align],
        y: (i + 0.5) * pitch,
        size,
        font,
        color: widget.color,
        outlineColor: widget.outlineWidth ? widget.outlineColor : undefined,
        outlineWidth: widget.outlineWidth || undefined,
        underline: widget.underline ? widths[i] : undefined,
      }),
    );
    const height = lines.length * pitch;
    // A node 200 wide with anchorX 0.5 and centred text 120 wide gives -100 + 40 = -60. Text wider
    // than the node makes the free space negative and sticks out on both sides.
    const left = -node.anchorX * node.width + (node.width - width) * shares[align];
    const top = (node.anchorY - 1) * node.height + (node.height - height) * shares[verticalAlign];
    this.show(runs, left, top, width, height);
  }
}

interface Fitted {
  lines: readonly string[];
  size: number;
  pitch: number;
}

/** Shrinks and clamps a text as its label wants. */
function fitted(label: Label): Fitted {
  const { node, overflow, fontSize } = label;
  const full = { lines: label.lines, size: fontSize, pitch: label.linePitch };
  if (overflow === 'clamp') {
    // A line counts once three quarters of it fit: at a pitch of 40, a height of 72 holds two
    // lines, but 68 only one. At least one line remains.
    const most = Math.max(1, Math.floor(node.height / full.pitch + 0.25));
    return { ...full, lines: full.lines.slice(0, most) };
  }
  if (overflow !== 'shrink') return full;
  // Starts at the full size and steps down, 40, 37, 34 and so on. Rounding down makes sure that
  // the size falls each time. The text is wrapped anew at each size, since smaller letters break
  // elsewhere.
  for (let size = fontSize; size > 8; size = Math.floor(size * 0.94)) {
    const style = { ...label.style, fontSize: size };
    const pitch = (label.linePitch * size) / fontSize;
    const lines = wrapText(label.string, style, label.wrap ? node.width : undefined);
    const widest = Math.max(...lines.map((line) => textMetrics.width(line, style)));
    // A single line passes the height test even in a node lower than its pitch; its width must
    // still fit.
    if (widest <= node.width && lines.length * pitch <= Math.max(node.height, pitch))
      return { lines, size, pitch };
  }
  // If no size above 8 fits, the text keeps its full size and overflows.
  return full;
}

export class RichTextView extends TextView<RichText> implements WidgetView {
  update(): void {
    const { widget } = this;
    const { node, fragments } = widget;
    const runs = fragments.map((piece): TextRun => {
      // A piece's own setting wins even when it is false; the widget's applies only where the
      // piece has none.
      const style = { fontSize: piece.size, bold: piece.bold ?? widget.bold, fontFamily: widget.fontFamily };
      return {
        text: piece.text,
        x: piece.x,
        y: piece.y + piece.height / 2,
        size: piece.size,
        font: fontFor(style, piece.italic),
        color: piece.color ?? widget.color,
        outlineColor: piece.outlineColor ?? widget.outlineColor,
        outlineWidth: piece.outlineWidth ?? widget.outlineWidth,
        underline: piece.underline ? piece.width : undefined,
      };
    });
    // The 0 covers an empty list, for which the maximum would be -Infinity.
    const width = Math.max(0, ...fragments.map((piece) => piece.x + piece.width));
    const height = Math.max(0, ...fragments.map((piece) => piece.y + piece.height));
    // Only the vertical alignment is applied here; the pieces' x is used as it stands, from the
    // node's left edge.
    const top = (node.anchorY - 1) * node.height + (node.height - height) * shares[widget.verticalAlign];
    this.show(widget.enabled ? runs : [], -node.anchorX * node.width, top, width, height);
  }
}

const PADDING = 16;

export class EditBoxView extends TextView<EditBox> implements WidgetView {
  update(): void {
    const { widget } = this;
    const { node, string, fontSize: size } = widget;
    // Only typed text is masked; the placeholder stays readable.
    const text = string ? (widget.password ? '•'.repeat(string.length) : string) : widget.placeholder;
    const color: Color = string ? widget.color : widget.placeholderColor;
    const style = { fontSize: size };
    const lines = wrapText(text, style, widget.multiline ? node.width : undefined);
    const font = fontFor(style);
    const runs = lines.map((line, i): TextRun => {
      // In a box 300 wide, right-aligned text 100 wide starts at 16 + 168 = 184 and so ends 16
      // before the edge.
      const x = PADDING + (node.width - 2 * PADDING - textMetrics.width(line, style)) * shares[widget.align];
      return { text: line, x, y: (i + 0.5) * size * 1.25, size, font, color };
    });
    const height = lines.length * size * 1.25;
    // Several lines start at the node's top, while a single line is centred vertically. The width
    // passed on is the node's, since x already includes the alignment.
    const top = (node.anchorY - 1) * node.height + (widget.multiline ? 0 : (node.height - height) / 2);
    // While the player types, the field of the page shows the text.
    this.show(text && !widget.isFocused ? runs : [], -node.anchorX * node.width, top, node.width, height);
  }
}
