import type { Asset } from '#engine/assets';
import type { Color } from '#engine/color';
import type { Arranger } from '#engine/Node';
import { OUTLINE } from '#engine/Picture';
import { drawn, setting } from '#engine/setting';
import type { Touch } from '#engine/Touch';
import { parseMarkup, type Run } from '#engine/widgets/markup';
import {
  breakable,
  continuation,
  type TextStyle,
  textMetrics,
  wrapEvenly,
} from '#engine/widgets/textMetrics';
import { Widget } from '#engine/widgets/Widget';

/** A part of a line in one style. `x` and `y` are its offset from the text's upper left corner, y down. */
export interface Fragment extends Run {
  x: number;
  y: number;
  width: number;
  /** Height of the line. */
  height: number;
  size: number;
}

interface Line {
  pieces: { run: Run; text: string; width: number; size: number }[];
  width: number;
}

/**
 * Text with markup tags: color, outline, size, b, i, u, br, and on for taps. The node is resized to fit. `<on
 * click=onClicked param=7>` calls the method of that name on the node's components with (touch, "7").
 */
export class RichText extends Widget implements Arranger {
  @drawn string = '';
  @drawn fontSize = 36;
  /** Line height; 0 derives it from the largest font size in each line. */
  @drawn lineHeight = 0;
  /** The default colour; tags override it. */
  @drawn color: Color = '#ffffff';
  @drawn outlineColor: Color = OUTLINE;
  /** The default outline width; tags override it. */
  @drawn outlineWidth = 0;
  @drawn bold = true;
  /** Lines wrap at this width; 0 disables wrapping. */
  @drawn maxWidth = 0;
  @drawn align: 'left' | 'center' | 'right' = 'left';
  /** A centred text breaks only between phrases, even if that takes another line. */
  @drawn keepsPhrases = false;
  /** Alignment of the lines when the node is taller than the text. */
  @drawn verticalAlign: 'top' | 'center' | 'bottom' = 'top';
  @drawn font: Asset | null = null;
  @drawn useSystemFont = true;
  @drawn fontFamily = '';
  /** If false, the node keeps its own size. */
  @setting sizesNode = true;
  /** `maxWidth` follows the node's width, for a text that a `Flow` stretches. */
  @setting wrapsAtNode = false;

  private laidOut: readonly Fragment[] | null = null;
  private textWidth = 0;
  private textHeight = 0;

  /** The laid-out fragments, line by line. */
  get fragments(): readonly Fragment[] {
    this.laidOut ??= this.layOut();
    return this.laidOut;
  }

  /** The text without its tags. */
  get plainText(): string {
    return parseMarkup(String(this.string))
      .map((run) => run.text)
      .join('');
  }

  arrange(): void {
    if (this.wrapsAtNode) this.maxWidth = this.node.width;
    if (!this.sizesNode) return;
    void this.fragments;
    this.node.setSize(this.maxWidth || this.textWidth, this.textHeight);
  }

  override redraw(): void {
    this.laidOut = null;
    super.redraw();
    if (!this.node) return;
    this.node.arranger = this;
    this.node.rearrange();
    this.watchTaps();
  }

  override onEnable(): void {
    this.watchTaps();
  }

  onTap(touch: Touch): void {
    const { node } = this;
    const { x, y } = node.toLocal(touch.x, touch.y);
    const left = x + node.anchorX * node.width;
    const top = (1 - node.anchorY) * node.height - y;
    const hit = this.fragments.find(
      (piece) =>
        piece.tap &&
        left >= piece.x &&
        left <= piece.x + piece.width &&
        top >= piece.y &&
        top <= piece.y + piece.height,
    );
    if (!hit?.tap) return;
    for (const component of [...node.components]) {
      const method = (component as unknown as Record<string, unknown>)[hit.tap];
      if (typeof method === 'function') method.call(component, touch, hit.data ?? '');
    }
  }

  /** Listens to touches only if the text has a tap tag, so other text doesn't intercept them. */
  private watchTaps(): void {
    if (!this.isRunning) return;
    if (/<on\W/i.test(String(this.string))) this.listen(this.node, 'touch-end', this.onTap);
    else this.stopListening(this.node, 'touch-end', this.onTap);
  }

  private layOut(): Fragment[] {
    const lines = this.align === 'center' ? this.evenLines() : this.breakLines(this.maxWidth);
    this.textWidth = Math.max(0, ...lines.map((line) => line.width));
    const room = this.maxWidth || this.textWidth;
    const fragments: Fragment[] = [];
    let y = 0;
    for (const { pieces, width } of lines) {
      const largest = Math.max(...pieces.map((piece) => piece.size), 0) || this.fontSize;
      const height = this.lineHeight || largest * 1.25;
      let x = { left: 0, center: (room - width) / 2, right: room - width }[this.align];
      for (const { run, text, width: length, size } of pieces) {
        if (text) fragments.push({ ...run, text, x, y, width: length, height, size });
        x += length;
      }
      y += height;
    }
    this.textHeight = y;
    return fragments;
  }

  private evenLines(): Line[] {
    const { plainText, maxWidth, fontSize, bold, fontFamily } = this;
    if (!maxWidth || plainText.includes('\n')) return this.breakLines(maxWidth);
    const wrap = (width: number, inPhrases: boolean) => this.breakLines(width, inPhrases);
    return wrapEvenly(wrap, plainText, { fontSize, bold, fontFamily }, maxWidth, this.keepsPhrases);
  }

  private breakLines(maxWidth: number, inPhrases = false): Line[] {
    const lines: Line[] = [{ pieces: [], width: 0 }];
    const runs = parseMarkup(String(this.string));
    for (const [index, run] of runs.entries()) {
      const size = run.size ?? this.fontSize;
      const style: TextStyle = { fontSize: size, bold: run.bold ?? this.bold, fontFamily: this.fontFamily };
      const paragraphs = run.text.split('\n');
      const rest = runs
        .slice(index + 1)
        .map(({ text }) => text)
        .join('');
      for (const [i, paragraph] of paragraphs.entries()) {
        if (i > 0) lines.push({ pieces: [], width: 0 });
        const parts = maxWidth ? breakable(paragraph, style, maxWidth, inPhrases) : [paragraph];
        for (const [n, text] of parts.entries()) {
          const width = textMetrics.width(text, style);
          let line = lines.at(-1)!;
          // A run's last word needs room for what belongs to it in the next runs.
          const endsRun = i === paragraphs.length - 1 && n === parts.length - 1;
          const closing = endsRun ? continuation(text, rest, inPhrases) : '';
          const visible = textMetrics.width((text + closing).trimEnd(), style);
          if (maxWidth && line.width && line.width + visible > maxWidth) {
            line = { pieces: [], width: 0 };
            lines.push(line);
          }
          const last = line.pieces.at(-1);
          if (last?.run === run) {
            last.text += text;
            last.width += width;
          } else line.pieces.push({ run, text, width, size });
          line.width += width;
        }
      }
    }
    return lines;
  }
}
