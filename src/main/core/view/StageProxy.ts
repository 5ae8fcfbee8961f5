/*
 * Keeps the stage, its root and the point of the latest touch release in static fields, so every
 * caller shares one state. `init` sets the nodes, empties the target list and subscribes to the
 * stage's events.
 */
import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import type { Touch } from '#engine/Touch';

/** Tracks objects that resize with a custom stage. */
export class StageProxy {
  /** Undefined until `init`. */
  static stage?: Node;
  static root?: Node;
  static lastTouchPos: Point = { x: 0, y: 0 };
  static autoAdjustTargets: unknown[] = [];
  static readonly width = 0;
  static readonly height = 0;

  static get center(): Point {
    return { x: 0, y: 0 };
  }

  static init(stage: Node, root: Node): void {
    StageProxy.stage = stage;
    StageProxy.root = root;
    StageProxy.autoAdjustTargets = [];
    stage.on('touch-end', (touch: Touch) => {
      StageProxy.lastTouchPos = { x: touch.x, y: touch.y };
    });
    // The method is passed without its class, so its body must refer to `StageProxy` and not to
    // `this`.
    stage.on('resized', StageProxy.onStageResize);
  }

  static onStageResize(): void {}

  // Nothing calls the members below

  static registerAutoAdjust(target: unknown): void {
    // Targets are compared by identity, so registering one twice keeps a single entry.
    if (!StageProxy.autoAdjustTargets.includes(target)) StageProxy.autoAdjustTargets.push(target);
    StageProxy.onStageResize();
  }

  static unregisterAutoAdjust(target: unknown): void {
    StageProxy.autoAdjustTargets = StageProxy.autoAdjustTargets.filter((other) => other !== target);
  }
}
