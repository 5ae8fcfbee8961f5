import type { Component } from '#engine/Component';
import type { Matrix } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import type { Batch } from '#engine/render/Batch';
import type { Box } from '#engine/render/Patch';

/** The frame that is being drawn. */
export interface Frame {
  readonly batch: Batch;
  /** Set by a self-animating view to request another frame. */
  isMoving: boolean;
  /** The particles drawn so far. */
  particles: number;
  /** The share of its particles that an emitter sends out. */
  density: number;
}

/** The renderer's counterpart of one component. */
export interface WidgetView {
  readonly widget: Component;
  /** Called before drawing when the widget, the size of its node or the textures changed. */
  update(): void;
  /** `matrix` is the node-to-world transform, with y down in both spaces. */
  draw(frame: Frame, matrix: Matrix, alpha: number): void;
  destroy?(): void;
}

/** Returns the node's rectangle relative to its origin, expanded by a margin. */
export function boxOf({ width, height, anchorX, anchorY }: Node, marginX = 0, marginY = marginX): Box {
  return {
    left: -anchorX * width - marginX,
    top: (anchorY - 1) * height - marginY,
    right: (1 - anchorX) * width + marginX,
    bottom: anchorY * height + marginY,
  };
}

/** Returns a matrix's average scale factor: the square root of its area scale. */
export function scaleOf({ a, b, c, d }: Matrix): number {
  return Math.sqrt(Math.abs(a * d - b * c));
}
