import type { Node } from '#engine/Node';

/** One finger on the screen, as passed to touch listeners. Positions are in world points. */
export class Touch {
  x: number;
  y: number;
  readonly startX: number;
  readonly startY: number;
  /** Movement since the last event. */
  deltaX = 0;
  deltaY = 0;
  /** The touched node and its ancestors at touch start. */
  path: readonly Node[] = [];
  /** The node whose listener is running; an ancestor of the target when the event bubbles. */
  currentTarget: Node;
  /** The object that has claimed the drag, such as a scroll view. */
  owner: object | null = null;
  /** Whether propagation of the current event was stopped. */
  stopped = false;

  constructor(
    readonly id: number,
    x: number,
    y: number,
  ) {
    this.x = x;
    this.y = y;
    this.startX = x;
    this.startY = y;
  }

  get target(): Node {
    return this.path[0];
  }

  /** Stops the current event from propagating to further nodes. */
  stop(): void {
    this.stopped = true;
  }

  /** Distance from where the touch started. */
  get distance(): number {
    return Math.hypot(this.x - this.startX, this.y - this.startY);
  }
}
