/*
 * Lays out labels, rich texts and edit boxes and shows them as textured patches. Each subclass's
 * `update` turns its widget into runs, with x at the left and y at the middle of the line, finds
 * the text's position in the node and passes both to `show`. That splits tall texts into blocks,
 * takes a texture for each and lays pictures over their blanks. `draw` then only submits the
 * patches. Textures are held by key until the next `show` or `destroy`, so a view that is dropped
 * without `destroy` keeps its keys.
 */
import type { TextureSource } from 'pixi.js';
import type { Color } from '#engine/color';
import type { Matrix } from '#engine/Matrix';
import { fontFor } from '#engine/render/fonts';
import { Patch } from '#engine/render/Patch';
import { faded, WHITE } from '#engine/render/paint';
import { textures } from '#engine/render/Textures';
import { giveBackText, TEXT_MARGIN, type TextRun, takeText } from '#engine/render/texts';
import type { Frame, WidgetView } from '#engine/render/views/WidgetView';
import { type EditBox, PADDING } from '#engine/widgets/EditBox';
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import { textMetrics, wrapText } from '#engine/widgets/textMetrics';
import { textPictures } from '#engine/widgets/textPictures';

/** The texture size that every supported GPU can handle. */
const MOST_PIXELS = 4096;
/** Maximum height of one text texture, in points. */
const MOST_HEIGHT = 1200;
/** A picture in a text, as fractions of the font size: its side, and its left edge from that of its blank. */
const PICTURE = { side: 1.35, x: -0.1 } as const;

/** Renders a text as one texture, or a very long one as several stacked textures. */
abstract class TextView<W> {
  private patches: Patch[] = [];
  /**
   * One key for each block's texture. Picture patches have none, as their textures don't come from
   * `takeText`.
   */
  private keys: string[] = [];

  constructor(readonly widget: W) {}

  get sources(): TextureSource[] {
    return this.patches.map(({ source }) => source);
  }

  draw({ batch }: Frame, matrix: Matrix, alpha: number): void {
    batch.style(faded(WHITE, alpha));
    batch.patches(this.patches, matrix);
  }

  destroy(): void {
    this.keys.forEach(giveBackText);
  }

  /** `left` and `top` are relative to the node's origin, y down. */
  protected show(runs: readonly TextRun[], left: number, top: number, width: number, height: number): void {
    const old = this.keys;
    this.keys = [];
    this.patches = [];
    const blocks = width > 0 ? blocksOf(runs) : [];
    if (blocks.length === 1) this.addBlock(runs, left, top, width, height);
    else {
      for (const block of blocks) {
        // A block gets its own box, one font size beyond its first and last line centres. With
        // size 20 and centres from 1210 to 2390 it spans 1190 to 2410, and its first run moves to
        // y 20.
        const from = block[0].y - block[0].size;
        const to = block.at(-1)!.y + block[0].size;
        const moved = block.map((run) => ({ ...run, y: run.y - from }));
        this.addBlock(moved, left, top + from, width, to - from);
      }
    }
    // The old keys go back after the new ones are taken, so a key used both before and after stays
    // held throughout.
    old.forEach(giveBackText);
    this.addPictures(runs, left, top);
  }

  /** Lays pictures over the blanks that stand for them. */
  private addPictures(runs: readonly TextRun[], left: number, top: number): void {
    for (const [blank, pictureOf] of textPictures) {
      for (const { text, x, y, size } of runs) {
        const at = text.indexOf(blank);
        const picture = at < 0 ? undefined : pictureOf();
        // A picture that isn't available leaves its blank empty.
        if (!picture) continue;
        const side = size * PICTURE.side;
        const before = textMetrics.width(text.slice(0, at), { fontSize: size });
        // At size 40 the picture is 54 wide, starts 4 left of its blank and is centred on the
        // line.
        const corner = { left: left + x + before + size * PICTURE.x, top: top + y - side / 2 };
        const box = { ...corner, right: corner.left + side, bottom: corner.top + side };
        this.patches.push(new Patch(textures.of(picture), box));
      }
    }
  }

  private addBlock(runs: readonly TextRun[], left: number, top: number, width: number, height: number): void {
    // Lowers the density of wide texts to keep the texture's width within the limit. The extra 1
    // covers the rounding up of the width. The height isn't considered here; `blocksOf` limits
    // that.
    const density = Math.min(textures.density, MOST_PIXELS / (width + 2 * TEXT_MARGIN + 1));
    const { key, texture } = takeText(runs, width, height, density);
    this.keys.push(key);
    const right = left + Math.ceil(width) + TEXT_MARGIN;
    const bottom = top + Math.ceil(height) + TEXT_MARGIN;
    this.patches.push(
      new Patch(texture, { left: left - TEXT_MARGIN, top: top - TEXT_MARGIN, right, bottom }),
    );
  }
}

/** Groups whole lines into blocks that each fit one texture. */
function blocksOf(runs: readonly TextRun[]): TextRun[][] {
  const blocks: TextRun[][] = [];
  for (const run of runs) {
    const block = blocks.at(-1);
    // Measured between line centres, so runs must come from top to bottom. With centres 50 apart
    // from 25, the line at 1225 still fits and the one at 1275 opens a new block.
    if (block && run.y - block[0].y <= MOST_HEIGHT) block.push(run);
    else blocks.push([run]);
  }
  return blocks;
}

/**
 * The share of the free space that goes before the text, for both axes: 100 free points with
 * `center` put 50 before it.
 */
const shares = { left: 0, top: 0, center: 0.5, right: 1, bottom: 1 };

/**
 * Shows a label with the lines, font size and line pitch that `widget.fitted` has worked out.
 */
export class LabelView extends TextView<Label> implements WidgetView {
  update(): void {
    const { widget } = this;
    const { node, align, verticalAlign } = widget;
    if (!widget.enabled || !widget.string) {
      // Showing no runs gives back the textures held so far.
      this.show([], 0, 0, 0, 0);
      return;
    }
    const { lines, size, pitch } = widget.fitted;
    const style = { ...widget.style, fontSize: size };
    const font = fontFor(style, widget.italic);
    const widths = lines.map((line) => textMetrics.width(line, style));
    const width = Math.max(...widths);
    // Lines are aligned within the widest one here; `left` below then aligns that whole block in
    // the node.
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
    // In a node 300 wide with anchor 0.5, a centred text 100 wide starts at -150 + 100 = -50.
    const left = -node.anchorX * node.width + (node.width - width) * shares[align];
    const top = (node.anchorY - 1) * node.height + (node.height - height) * shares[verticalAlign];
    this.show(runs, left, top, width, height);
  }
}

/**
 * Shows fragments that already have their positions, so only the vertical alignment is applied
 * here. Style values missing from a fragment come from the widget.
 */
export class RichTextView extends TextView<RichText> implements WidgetView {
  update(): void {
    const { widget } = this;
    const { node, fragments } = widget;
    const runs = fragments.map((piece): TextRun => {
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
    // The 0 covers an empty list, for which `Math.max` would return -Infinity.
    const width = Math.max(0, ...fragments.map((piece) => piece.x + piece.width));
    const height = Math.max(0, ...fragments.map((piece) => piece.y + piece.height));
    const top = (node.anchorY - 1) * node.height + (node.height - height) * shares[widget.verticalAlign];
    this.show(widget.enabled ? runs : [], -node.anchorX * node.width, top, width, height);
  }
}

export class EditBoxView extends TextView<EditBox> implements WidgetView {
  update(): void {
    const { widget } = this;
    const { node, string, fontSize: size } = widget;
    // Only typed text is masked; the placeholder stays readable in a password box.
    const text = string ? (widget.password ? '•'.repeat(string.length) : string) : widget.placeholder;
    const color: Color = string ? widget.color : widget.placeholderColor;
    const style = { fontSize: size };
    const room = node.width - 2 * PADDING;
    // Without a width, a single-line box isn't wrapped to its room.
    const lines = wrapText(text, style, widget.multiline ? room : undefined);
    const font = fontFor(style);
    const runs = lines.map((line, i): TextRun => {
      const x = PADDING + (room - textMetrics.width(line, style)) * shares[widget.align];
      return { text: line, x, y: (i + 0.5) * size * 1.25, size, font, color };
    });
    const height = lines.length * size * 1.25;
    // Multiline text starts just below the top edge, while a single line is centred: at size 40 in
    // a node 80 high, it starts 15 below the top.
    const top = (node.anchorY - 1) * node.height + (widget.multiline ? PADDING : (node.height - height) / 2);
    // While the player types, the DOM input shows the text.
    this.show(
      text && widget.enabled && !widget.isFocused ? runs : [],
      -node.anchorX * node.width,
      top,
      node.width,
      height,
    );
  }
}
