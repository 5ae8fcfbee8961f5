import { type CanvasSource, Rectangle, Texture } from 'pixi.js';
import { OUTLINE } from '#engine/Picture';
import { newCanvas } from '#engine/render/canvas';
import { fontOf } from '#engine/render/fonts';
import { textureOf } from '#engine/render/sheets';

const SIZE = 56;
const LINE = 6;
const MARGIN = LINE + 4;
const SHEET = 1024;

/** A cached glyph: white with a dark outline, so a tint colours only its fill. */
export interface Glyph {
  texture: Texture;
  /** Advance width as a fraction of the font size. */
  advance: number;
  width: number;
  height: number;
}

const known = new Map<string, Glyph>();
let context: CanvasRenderingContext2D | undefined;
let sheet: Texture;
let x = 0;
let y = 0;
const rowHeight = Math.ceil(SIZE * 1.3) + 2 * MARGIN;

/** All glyphs share one atlas, so a field full of numbers is drawn in one batch. */
export function glyphOf(letter: string): Glyph {
  let glyph = known.get(letter);
  if (!glyph) known.set(letter, (glyph = draw(letter)));
  return glyph;
}

function draw(letter: string): Glyph {
  context ??= openSheet();
  const advance = context.measureText(letter).width;
  const width = Math.ceil(advance) + 2 * MARGIN;
  if (x + width > SHEET) {
    x = 0;
    y += rowHeight;
  }
  if (y + rowHeight > SHEET) context = openSheet();
  const baseline = y + rowHeight / 2 + SIZE * 0.365;
  context.strokeText(letter, x + MARGIN, baseline);
  context.fillText(letter, x + MARGIN, baseline);
  (sheet.source as CanvasSource).update();
  const texture = new Texture({ source: sheet.source, frame: new Rectangle(x, y, width, rowHeight) });
  x += width;
  return { texture, advance: advance / SIZE, width: width / SIZE, height: rowHeight / SIZE };
}

/** Starts a new atlas page. A full page stays alive for the glyphs on it. */
function openSheet(): CanvasRenderingContext2D {
  const fresh = newCanvas(SHEET, SHEET);
  fresh.font = fontOf(SIZE, 800);
  fresh.lineJoin = 'round';
  fresh.lineWidth = LINE * 2;
  fresh.strokeStyle = OUTLINE;
  fresh.fillStyle = '#fff';
  sheet = textureOf(fresh.canvas, 1);
  sheet.source.autoGarbageCollect = false;
  x = y = 0;
  return fresh;
}

export const GLYPH_MARGIN = MARGIN / SIZE;
