import type { Asset } from '#engine/assets';
import type { Color } from '#engine/color';
import type { Arranger } from '#engine/Node';
import { OUTLINE } from '#engine/Picture';
import { drawn } from '#engine/setting';
import { type TextStyle, textMetrics, wrapText } from '#engine/widgets/textMetrics';
import { Widget } from '#engine/widgets/Widget';

/**
 * What happens to a text that doesn't fit: the node takes the text's size; the text is cut off; the letters
 * shrink; or the text wraps at the node's width and the node takes its height.
 */
export type Overflow = 'none' | 'clamp' | 'shrink' | 'resize-height';

/** A text in one style. */
export class Label extends Widget implements Arranger {
  @drawn string = '';
  @drawn fontSize = 36;
  /** Distance between lines; 0 follows the size of the letters. */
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
  /** Whether clamped and shrunk texts may break into lines. */
  @drawn wrap = true;
  /** The game's own font; without it a font of the system is used. */
  @drawn font: Asset | null = null;
  @drawn useSystemFont = true;
  /** A font of the system; "" is the game's usual one. */
  @drawn fontFamily = '';
  /** Drawn from ready letters: for numbers that change every frame. */
  @drawn bitmap = false;

  /** The text as it is broken into lines, before anything shrinks. */
  get lines(): readonly string[] {
    const free = this.overflow === 'none' || (this.overflow !== 'resize-height' && !this.wrap);
    return wrapText(String(this.string), this.style, free ? undefined : this.node.width);
  }

  get style(): TextStyle {
    return { fontSize: this.fontSize, bold: this.bold, fontFamily: this.fontFamily };
  }

  /** From one line to the next. */
  get linePitch(): number {
    return this.lineHeight || this.fontSize * 1.25;
  }

  /** Width of the text when only its own line breaks count. */
  get textWidth(): number {
    const { style } = this;
    return Math.max(
      ...String(this.string)
        .split('\n')
        .map((line) => textMetrics.width(line, style)),
    );
  }

  /** The node follows the text. */
  arrange(): void {
    const { lines, linePitch } = this;
    if (this.overflow === 'none') this.node.setSize(this.textWidth, lines.length * linePitch);
    else this.node.height = lines.length * linePitch;
  }

  override redraw(): void {
    super.redraw();
    if (!this.node) return;
    const follows = this.overflow === 'none' || this.overflow === 'resize-height';
    if (follows) this.node.arranger = this;
    else if (this.node.arranger === this) this.node.arranger = null;
    this.node.rearrange();
  }
}
