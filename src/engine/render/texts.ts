import type { Texture } from 'pixi.js';
import type { Color } from '#engine/color';
import { OUTLINE } from '#engine/Picture';
import { newCanvas, scrap } from '#engine/render/canvas';
import { textureOf } from '#engine/render/sheets';

/** A run of text in one style. `x` is its left edge and `y` the middle of its line, relative to its block. */
export interface TextRun {
  text: string;
  x: number;
  y: number;
  size: number;
  font: string;
  color: Color;
  outlineColor?: Color;
  outlineWidth?: number;
  /** Length of the underline. */
  underline?: number;
}

interface Entry {
  texture: Texture;
  users: number;
}

/** How many unused text textures stay cached, since many are shown again. */
const MOST_IDLE = 120;
const entries = new Map<string, Entry>();
const idle = new Set<string>();

/** How far outlines extend beyond a block of text. */
export const TEXT_MARGIN = 12;

/** Returns a shared, reference-counted texture for a block of text. The caller must release it by its key. */
export function takeText(
  runs: readonly TextRun[],
  width: number,
  height: number,
  density: number,
): { key: string; texture: Texture } {
  const key = JSON.stringify([density, Math.ceil(width), Math.ceil(height), runs]);
  let entry = entries.get(key);
  if (!entry) {
    entry = { texture: textureOf(drawText(runs, width, height, density), density), users: 0 };
    entries.set(key, entry);
  }
  entry.users++;
  idle.delete(key);
  return { key, texture: entry.texture };
}

export function giveBackText(key: string): void {
  const entry = entries.get(key);
  if (!entry || --entry.users > 0) return;
  idle.add(key);
  if (idle.size <= MOST_IDLE) return;
  const [oldest] = idle;
  idle.delete(oldest);
  const { texture } = entries.get(oldest)!;
  entries.delete(oldest);
  const { resource } = texture.source;
  texture.destroy(true);
  scrap(resource);
}

function drawText(runs: readonly TextRun[], width: number, height: number, density: number) {
  const margins = 2 * TEXT_MARGIN;
  const context = newCanvas((Math.ceil(width) + margins) * density, (Math.ceil(height) + margins) * density);
  context.scale(density, density);
  context.translate(TEXT_MARGIN, TEXT_MARGIN);
  context.lineJoin = 'round';
  for (const run of runs) outline(context, run);
  for (const run of runs) fill(context, run);
  return context.canvas;
}

/** The outline is thicker at the bottom, so the letters look slightly raised. */
function outline(context: CanvasRenderingContext2D, run: TextRun): void {
  if (!run.outlineWidth) return;
  context.font = run.font;
  context.strokeStyle = run.outlineColor ?? OUTLINE;
  context.lineWidth = run.outlineWidth * 2;
  context.strokeText(run.text, run.x, baseline(run));
  context.strokeText(run.text, run.x, baseline(run) + run.outlineWidth * 0.5);
}

function fill(context: CanvasRenderingContext2D, run: TextRun): void {
  context.font = run.font;
  context.fillStyle = run.color;
  context.fillText(run.text, run.x, baseline(run));
  if (run.underline)
    context.fillRect(run.x, run.y + run.size * 0.48, run.underline, Math.max(2, run.size / 16));
}

/** Capitals, digits and Chinese characters are all centred about this far above the baseline. */
function baseline({ y, size }: TextRun): number {
  return y + size * 0.365;
}
