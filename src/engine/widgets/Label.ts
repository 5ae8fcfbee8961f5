import type { Asset } from '#engine/assets';
import type { Color } from '#engine/color';
import type { Arranger } from '#engine/Node';
import { OUTLINE } from '#engine/Picture';
import { drawn } from '#engine/setting';
import { type TextStyle, textMetrics, widestPart, wrapEvenly, wrapText } from '#engine/widgets/textMetrics';
import { Widget } from '#engine/widgets/Widget';

/**
 * What happens to a text that doesn't fit:
 * - "none": the node takes the text's size.
 * - "clamp": the text is cut off.
 * - "shrink": the letters shrink until the text fits the node.
 * - "shrink-width": the letters shrink until the unbroken lines fit the width; the node takes their height.
 * - "resize-height": the text wraps at the node's width; the node takes its height.
 */
export type Overflow = 'none' | 'clamp' | 'shrink' | 'shrink-width' | 'resize-height';

/** A text as it is drawn. */
export interface FittedText {
  lines: readonly string[];
  size: number;
  pitch: number;
}

const SMALLEST = 8;
/** Words are kept whole down to this fraction of a text's size. */
const LEAST_WHOLE = 0.55;

/** A text in one style. */
export class Label extends Widget implements Arranger {
  @drawn string = '';
  @drawn fontSize = 36;
  /** Line height; 0 derives it from the font size. */
  @drawn lineHeight = 0;
  @drawn color: Color = '#ffffff';
  @drawn outlineColor: Color = OUTLINE;
  /** 0: no outline. */
  @drawn outlineWidth = 0;
  @drawn bold = true;
  @drawn italic = false;
  @drawn underline = false;
  @drawn align: 'left' | 'center' | 'right' = 'center';
  @drawn verticalAlign: 'top' | 'center' | 'bottom' = 'center';
  @drawn overflow: Overflow = 'none';
  /** Whether clamped and shrunk text may wrap. */
  @drawn wrap = true;
  /** A game font; without one a system font is used. */
  @drawn font: Asset | null = null;
  @drawn useSystemFont = true;
  /** A system font family; "" is the game's default. */
  @drawn fontFamily = '';
  /** Draws from cached glyphs. Use it for numbers that change every frame. */
  @drawn bitmap = false;

  /** The wrapped lines, before any shrinking. */
  get lines(): readonly string[] {
    return this.linesAt(this.fontSize);
  }

  /** The text after shrinking or clamping. One that fits at no size is returned whole. */
  get fitted(): FittedText {
    const { node, overflow, fontSize } = this;
    const full = { lines: this.lines, size: fontSize, pitch: this.linePitch };
    if (overflow === 'clamp') {
      const most = Math.max(1, Math.floor(node.height / full.pitch + 0.25));
      return { ...full, lines: full.lines.slice(0, most) };
    }
    if (overflow !== 'shrink' && overflow !== 'shrink-width') return full;
    for (let size = this.wordSize; size > SMALLEST; size = Math.floor(size * 0.94)) {
      const style = { ...this.style, fontSize: size };
      const pitch = (full.pitch * size) / fontSize;
      const lines = this.linesAt(size);
      const widest = Math.max(...lines.map((line) => textMetrics.width(line, style)));
      if (widest <= node.width && lines.length * pitch <= Math.max(node.height, pitch) + 0.01)
        return { lines, size, pitch };
    }
    return full;
  }

  get style(): TextStyle {
    return { fontSize: this.fontSize, bold: this.bold, fontFamily: this.fontFamily };
  }

  /** The effective line height. */
  get linePitch(): number {
    return this.lineHeight || this.fontSize * 1.25;
  }

  /** Width of the text without wrapping. */
  get textWidth(): number {
    const { style } = this;
    return Math.max(
      ...String(this.string)
        .split('\n')
        .map((line) => textMetrics.width(line, style)),
    );
  }

  /** Resizes the node to the text. */
  arrange(): void {
    const { lines, linePitch } = this;
    if (this.overflow === 'none') this.node.setSize(this.textWidth, lines.length * linePitch);
    else this.node.height = lines.length * linePitch;
  }

  override redraw(): void {
    super.redraw();
    if (!this.node) return;
    const follows = this.overflow !== 'clamp' && this.overflow !== 'shrink';
    if (follows) this.node.arranger = this;
    else if (this.node.arranger === this) this.node.arranger = null;
    this.node.rearrange();
  }

  /** The largest size at which no word has to be cut. */
  private get wordSize(): number {
    const { fontSize, style, node } = this;
    const widest = this.wrap ? widestPart(String(this.string), style) : 0;
    const share = node.width / widest;
    return share < 1 && share >= LEAST_WHOLE ? Math.floor(fontSize * share) : fontSize;
  }

  private linesAt(fontSize: number): string[] {
    const { overflow } = this;
    const breaks =
      overflow === 'resize-height' || (this.wrap && (overflow === 'clamp' || overflow === 'shrink'));
    const style = { ...this.style, fontSize };
    const text = String(this.string);
    if (!breaks) return wrapText(text, style);
    const { width } = this.node;
    if (this.align !== 'center' || overflow === 'clamp') return wrapText(text, style, width);
    return text.split('\n').flatMap((paragraph) => {
      const wrap = (room: number, inPhrases: boolean) => wrapText(paragraph, style, room, inPhrases);
      return wrapEvenly(wrap, paragraph, style, width);
    });
  }
}
