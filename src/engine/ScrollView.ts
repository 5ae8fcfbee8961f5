import { Component } from '#engine/Component';
import type { Handler } from '#engine/Handler';
import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import { setting } from '#engine/setting';

/** In the order of their numbers, which handlers get. */
export const scrollEvents = [
  'scroll-to-top',
  'scroll-to-bottom',
  'scroll-to-left',
  'scroll-to-right',
  'scrolling',
  'bounce-top',
  'bounce-bottom',
  'bounce-left',
  'bounce-right',
  'scroll-ended',
  'touch-up',
  'scroll-began',
] as const;

export type ScrollEvent = (typeof scrollEvents)[number];

/** Moves a content that is larger than the view in front of it. Events are emitted on the node, with the view. */
export class ScrollView extends Component {
  @setting content: Node | null = null;
  @setting horizontal = false;
  @setting vertical = true;
  @setting inertia = true;
  /** Whether the content may be pulled beyond its ends. */
  @setting elastic = true;
  /** Whether moving the content takes the touch from buttons in it. */
  @setting cancelInnerEvents = true;
  /** Called with (view, number of the event, text of the layout). */
  @setting events: Handler[] = [];

  /** The node through which the content is seen. */
  get view(): Node {
    return this.content?.parent ?? this.node;
  }

  /** Way from the upper left end: x to the right, y downwards. */
  getScrollOffset(): Point {
    return { x: 0, y: 0 };
  }
  getMaxScrollOffset(): Point {
    return { x: 0, y: 0 };
  }
  scrollToOffset(_offset: Point, _seconds = 0): void {}
  scrollToTop(_seconds = 0): void {}
  scrollToBottom(_seconds = 0): void {}
  scrollToLeft(_seconds = 0): void {}
  scrollToRight(_seconds = 0): void {}
  /** Shares of the way: 0 is left or top, 1 right or bottom. */
  scrollToPercent(_x: number, _y: number, _seconds = 0): void {}
  stopScrolling(): void {}
  get isScrolling(): boolean {
    return false;
  }
}
