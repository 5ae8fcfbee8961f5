import type { Node } from '#engine/Node';

/** One finger on the screen, as listeners of touch events get it. Positions count in world points. */
export class Touch {
  x: number;
  y: number;
  readonly startX: number;
  readonly startY: number;
  /** Way since the last event. */
  deltaX = 0;
  deltaY = 0;
  /** The touched node and its parents, as they stood when the finger came down. */
  path: readonly Node[] = [];
  /** The node whose listener runs; a parent of the target when the event rose. */
  currentTarget: Node;
  /** Whoever follows the finger's moves, such as a list that is pulled. */
  owner: object | null = null;
  /** Set: no node further on hears of this event. */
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

  /** The node that was touched. */
  get target(): Node {
    return this.path[0];
  }

  /** Neither parents nor other listeners further on hear of this event. */
  stop(): void {
    this.stopped = true;
  }

  /** How far the finger is from where it came down. */
  get distance(): number {
    return Math.hypot(this.x - this.startX, this.y - this.startY);
  }
}
