import type { Color } from '#engine/color';
import { setting } from '#engine/setting';
import { Widget } from '#engine/widgets/Widget';

/** One drawing command. Points are relative to the node's origin, y up; angles are in degrees. */
export type Stroke =
  | { kind: 'move' | 'line'; x: number; y: number }
  | { kind: 'arc'; x: number; y: number; radius: number; from: number; to: number; clockwise: boolean }
  | { kind: 'rect'; x: number; y: number; width: number; height: number; radius: number }
  | { kind: 'close' }
  | { kind: 'fill'; color: Color }
  | { kind: 'stroke'; color: Color; width: number };

/** Lines and shapes drawn by code. Shapes accumulate until they are filled or stroked. */
export class VectorDrawing extends Widget {
  @setting fillColor: Color = '#ffffff';
  @setting strokeColor: Color = '#000000';
  @setting lineWidth = 1;
  /** The commands for the renderer. */
  readonly strokes: Stroke[] = [];

  clear(): void {
    this.strokes.length = 0;
    this.redraw();
  }

  moveTo(x: number, y: number): void {
    this.strokes.push({ kind: 'move', x, y });
  }

  lineTo(x: number, y: number): void {
    this.strokes.push({ kind: 'line', x, y });
  }

  arc(x: number, y: number, radius: number, from: number, to: number, clockwise = false): void {
    this.strokes.push({ kind: 'arc', x, y, radius, from, to, clockwise });
  }

  circle(x: number, y: number, radius: number): void {
    this.arc(x, y, radius, 0, 360);
    this.close();
  }

  /** `x` and `y` are the lower left corner. */
  rect(x: number, y: number, width: number, height: number, radius = 0): void {
    this.strokes.push({ kind: 'rect', x, y, width, height, radius });
  }

  close(): void {
    this.strokes.push({ kind: 'close' });
  }

  fill(): void {
    this.strokes.push({ kind: 'fill', color: this.fillColor });
    this.redraw();
  }

  stroke(): void {
    this.strokes.push({ kind: 'stroke', color: this.strokeColor, width: this.lineWidth });
    this.redraw();
  }
}
