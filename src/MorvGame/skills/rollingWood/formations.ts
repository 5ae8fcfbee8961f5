import type { Point } from '#engine/Matrix';
import { WALL_LINE } from '#game/skills/drag/DragType';

/** The width of the lane of one of the wall's tanks, at size 1. */
export const WALL_TANK_SPACING = 160;

const COLUMNS = 6;

/** Rows that span the battlefield, the first of them behind the wall. */
export function fullRows(rows: number): Point[] {
  return Array.from({ length: COLUMNS * rows }, (_, i) => ({
    x: 195 * (i % COLUMNS) - 495,
    y: 120 * Math.floor(i / COLUMNS) - 550,
  }));
}

/** One row on the wall line, centred on `x`. */
export function centredRow(count: number, x: number, spacing: number): Point[] {
  return Array.from({ length: count }, (_, i) => ({ x: x + spacing * (i - (count - 1) / 2), y: WALL_LINE }));
}
