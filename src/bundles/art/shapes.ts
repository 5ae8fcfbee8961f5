import { bend, type Outline, stroke } from '#bundles/art/outlines';
import type { Point } from '#bundles/art/points';

/** An outline filled with the colour of a palette's slot. */
export interface Shape {
  slot: string;
  outline: Outline;
  /** Has a thin dark line. */
  lined?: boolean;
  /** Has a shade and a highlight. If also `lined`, it contributes to the thick line around the drawing. */
  solid?: boolean;
  glows?: boolean;
  alpha?: number;
}

/** Shapes from back to front; may be nested. */
export type Drawing = Shape | readonly Drawing[];

/** Where `put` places a drawing; the angle is in degrees, clockwise. */
export type Spot = readonly [x: number, y: number, angle?: number, scale?: number];

/** A solid: outlined, with one shade and one highlight. */
export const form = (slot: string, outline: Outline): Shape => ({ slot, outline, lined: true, solid: true });
/** A solid that blends into the one below it, with no line between them. */
export const swell = (slot: string, outline: Outline): Shape => ({ slot, outline, solid: true });
/** A small detail with a thin line. */
export const trim = (slot: string, outline: Outline): Shape => ({ slot, outline, lined: true });
export const flat = (slot: string, outline: Outline, alpha?: number): Shape => ({ slot, outline, alpha });
/** A flat shape with a halo. */
export const lit = (slot: string, outline: Outline): Shape => ({ slot, outline, glows: true });
/** A pen line that tapers at both ends. */
export const line = (path: Outline, width = 3, slot = 'ink'): Shape =>
  flat(slot, stroke(path, width * 0.6, width * 1.4, width * 0.6));
/** A streak of light on something wet or polished. */
export const gloss = (path: Outline, width = 5): Shape =>
  flat('white', stroke(path, width * 0.5, width * 1.5, width * 0.5), 0.75);

export const shapesOf = (drawing: Drawing): Shape[] =>
  'slot' in drawing ? [drawing] : drawing.flatMap(shapesOf);

/** Moves every point of a drawing. */
export const warp = (drawing: Drawing, move: (point: Point) => Point): Shape[] =>
  shapesOf(drawing).map((shape) => ({ ...shape, outline: bend(shape.outline, move) }));

export const mirrored = (...drawing: Drawing[]): Drawing => warp(drawing, ([x, y]) => [-x, y]);

/** A drawing of the right side, plus its mirror image on the left. */
export const both = (...drawing: Drawing[]): Drawing => [mirrored(drawing), drawing];

/** Scales, rotates and moves a drawing. */
export function put([x, y, angle = 0, scale = 1]: Spot, ...drawing: Drawing[]): Drawing {
  const radians = (angle * Math.PI) / 180;
  const [c, s] = [Math.cos(radians) * scale, Math.sin(radians) * scale];
  return warp(drawing, ([px, py]) => [x + px * c - py * s, y + px * s + py * c]);
}

/** Repeats a drawing at several spots. */
export const scatter = (spots: readonly Spot[], ...drawing: Drawing[]): Drawing =>
  spots.map((spot) => put(spot, drawing));

/** Swaps some of a drawing's colour slots, including their shades and highlights. */
export const recolored = (slots: Readonly<Record<string, string>>, ...drawing: Drawing[]): Drawing =>
  shapesOf(drawing).map((shape) => ({
    ...shape,
    slot: shape.slot.replace(/^[^+-]+/, (slot) => slots[slot] ?? slot),
  }));
