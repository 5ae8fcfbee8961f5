import type { Component } from '#engine/Component';
import type { Matrix } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import type { Batch } from '#engine/render/Batch';
import type { Box } from '#engine/render/Patch';

/** The frame that is being drawn. */
export interface Frame {
  readonly batch: Batch;
  /** Set by a view that moves by itself, to have the next frame drawn too. */
  isMoving: boolean;
}

/** What the screen shows of one component. */
export interface WidgetView {
  readonly widget: Component;
  /** Called before drawing when the widget, the size of its node or the textures changed. */
  update(): void;
  /** `matrix` leads from the node into the world, both with y downwards. */
  draw(frame: Frame, matrix: Matrix, alpha: number): void;
  destroy?(): void;
}

/** Returns the node's size around its origin, grown by a margin. */
export function boxOf({ width, height, anchorX, anchorY }: Node, marginX = 0, marginY = marginX): Box {
  return {
    left: -anchorX * width - marginX,
    top: (anchorY - 1) * height - marginY,
    right: (1 - anchorX) * width + marginX,
    bottom: anchorY * height + marginY,
  };
}

/** Returns by how much a matrix enlarges areas, as a factor on lengths. */
export function scaleOf({ a, b, c, d }: Matrix): number {
  return Math.sqrt(Math.abs(a * d - b * c));
}
