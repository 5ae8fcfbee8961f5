import { CanvasSource, Rectangle, Texture } from 'pixi.js';
import { newCanvas, scrap } from '#engine/render/canvas';

/** A rasterised picture that has no texture yet. */
export interface Cutout {
  canvas: HTMLCanvasElement;
  /** Pixels per point. */
  density: number;
}

const SHEET_SIZE = 2048;
/** Padding that keeps neighbours from bleeding together in the first mipmap levels. */
const GAP = 4;

/** Creates a texture from a canvas. Its GPU memory is released while it is unused. */
export function textureOf(canvas: HTMLCanvasElement, density: number): Texture {
  const source = new CanvasSource({
    resource: canvas,
    autoGenerateMipmaps: true,
    autoGarbageCollect: true,
  });
  // The constructor would multiply the size by it again, and a rounding error there clears the canvas.
  source.resolution = density;
  return new Texture({ source });
}

/** Packs cutouts into as few sheets as possible, and returns their textures in the same order. Consumes them. */
export function packSheets(cutouts: readonly Cutout[]): Texture[] {
  const textures = new Map<Cutout, Texture>();
  const waiting: Cutout[] = [];
  for (const cutout of cutouts) {
    const { width, height } = cutout.canvas;
    if (Math.max(width, height) <= SHEET_SIZE / 2) waiting.push(cutout);
    else textures.set(cutout, textureOf(cutout.canvas, cutout.density));
  }
  waiting.sort((a, b) => b.canvas.height - a.canvas.height);
  while (waiting.length) {
    const frames = shelve(waiting);
    const taken = waiting.splice(0, frames.length);
    const { source } = textureOf(drawSheet(taken, frames), 1);
    for (const [i, cutout] of taken.entries()) {
      const frame = frames[i];
      const orig = new Rectangle(0, 0, frame.width / cutout.density, frame.height / cutout.density);
      textures.set(cutout, new Texture({ source, frame, orig }));
    }
  }
  return cutouts.map((cutout) => textures.get(cutout)!);
}

/** Shelf packing: places as many as fit on one sheet. The input must be sorted tallest first. */
function shelve(cutouts: readonly Cutout[]): Rectangle[] {
  const area = cutouts.reduce((sum, { canvas }) => sum + (canvas.width + GAP) * (canvas.height + GAP), 0);
  const widest = Math.max(...cutouts.map(({ canvas }) => canvas.width + 2 * GAP));
  const sheetWidth = Math.min(SHEET_SIZE, Math.max(widest, Math.sqrt(area) * 1.2));
  const frames: Rectangle[] = [];
  let [x, y, rowHeight] = [GAP, GAP, 0];
  for (const { canvas } of cutouts) {
    if (x + canvas.width + GAP > sheetWidth) [x, y, rowHeight] = [GAP, y + rowHeight + GAP, 0];
    if (y + canvas.height + GAP > SHEET_SIZE) break;
    frames.push(new Rectangle(x, y, canvas.width, canvas.height));
    rowHeight ||= canvas.height;
    x += canvas.width + GAP;
  }
  return frames;
}

function drawSheet(cutouts: readonly Cutout[], frames: readonly Rectangle[]): HTMLCanvasElement {
  const context = newCanvas(
    Math.max(...frames.map(({ right }) => right)) + GAP,
    Math.max(...frames.map(({ bottom }) => bottom)) + GAP,
  );
  context.imageSmoothingEnabled = false;
  for (const [i, { x, y, width, height }] of frames.entries()) {
    // Extrudes the edge pixels, so the edges of a stretched picture don't fade.
    context.drawImage(cutouts[i].canvas, x - 1, y - 1, width + 2, height + 2);
    context.clearRect(x, y, width, height);
    context.drawImage(cutouts[i].canvas, x, y);
    scrap(cutouts[i].canvas);
  }
  return context.canvas;
}
