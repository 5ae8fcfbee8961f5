import { Component } from '#engine/Component';
import { input } from '#engine/input';
import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import { setting } from '#engine/setting';
import type { Touch } from '#engine/Touch';
import { callAll, type Handler } from '#engine/widgets/Handler';

/** Handlers receive the index of the event in this list. */
const scrollEvents = [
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

/** A touch that moves less than this is still a tap. */
const SLOP = 12;
/** The fraction of the speed that remains after one second. */
const FRICTION = 0.04;
const SLOWEST = 20;
const BOUNCE_SECONDS = 0.25;

interface Glide {
  from: Point;
  to: Point;
  seconds: number;
  passed: number;
}

/** Scrolls content inside a smaller viewport. Events are emitted on the node, with the view as argument. */
export class ScrollView extends Component {
  @setting content: Node | null = null;
  @setting horizontal = false;
  @setting vertical = true;
  /** Whether the viewport, and the content's cross-axis size, follow this node's size. */
  @setting viewFollows = false;
  /** Whether the content keeps moving after a flick. */
  @setting inertia = true;
  /** Whether the content can be dragged past its ends. */
  @setting elastic = true;
  /** Whether dragging cancels the touch for buttons in the content. */
  @setting cancelInnerEvents = true;
  /** Called with (view, event index, layout data). */
  @setting events: Handler[] = [];

  private touch: Touch | null = null;
  private pulling = false;
  private glide: Glide | null = null;
  private speedX = 0;
  private speedY = 0;
  /** Drag distance since the last frame. */
  private pulledX = 0;
  private pulledY = 0;
  /** The maximum offset at the last check. */
  private maxX = 0;
  private maxY = 0;

  /** The viewport node. */
  get view(): Node {
    return this.content?.parent ?? this.node;
  }

  /** Whether the content is being dragged or is still moving. */
  get isScrolling(): boolean {
    return this.pulling || this.glide !== null || this.speedX !== 0 || this.speedY !== 0;
  }

  /** Returns the viewport's offset from the content's left and top edges. */
  getScrollOffset(): Point {
    const { content, view } = this;
    if (!content) return { x: 0, y: 0 };
    const left = content.x - content.anchorX * content.width * content.scaleX;
    const top = content.y + (1 - content.anchorY) * content.height * content.scaleY;
    return { x: -view.anchorX * view.width - left, y: top - (1 - view.anchorY) * view.height };
  }

  /** Returns the offset at the right and bottom ends; 0 if the content fits. */
  getMaxScrollOffset(): Point {
    const { content, view } = this;
    if (!content) return { x: 0, y: 0 };
    return {
      x: Math.max(0, content.width * content.scaleX - view.width),
      y: Math.max(0, content.height * content.scaleY - view.height),
    };
  }

  /** The offset is clamped. Without a duration the content jumps there. */
  scrollToOffset(offset: Partial<Point>, seconds = 0): void {
    this.stopScrolling();
    const from = this.getScrollOffset();
    const to = this.withinBounds({
      x: this.horizontal ? (offset.x ?? from.x) : from.x,
      y: this.vertical ? (offset.y ?? from.y) : from.y,
    });
    if (seconds > 0 && this.isRunning) this.glide = { from, to, seconds, passed: 0 };
    else this.moveTo(to.x, to.y);
  }

  scrollToTop(seconds = 0): void {
    this.scrollToOffset({ y: 0 }, seconds);
  }

  scrollToBottom(seconds = 0): void {
    this.scrollToOffset({ y: Number.POSITIVE_INFINITY }, seconds);
  }

  scrollToLeft(seconds = 0): void {
    this.scrollToOffset({ x: 0 }, seconds);
  }

  scrollToRight(seconds = 0): void {
    this.scrollToOffset({ x: Number.POSITIVE_INFINITY }, seconds);
  }

  stopScrolling(): void {
    this.glide = null;
    this.speedX = 0;
    this.speedY = 0;
  }

  override onLoad(): void {
    if (this.content) this.scrollToOffset(this.getScrollOffset());
  }

  override onEnable(): void {
    this.listen(this.node.capturePhase, 'touch-start', this.onPullStart);
    this.listen(this.node.capturePhase, 'touch-move', this.onPullMove);
    this.listen(this.node.capturePhase, 'touch-end', this.onPullEnd);
    this.listen(this.node.capturePhase, 'touch-cancel', this.onPullEnd);
    this.listen(this.node, 'resized', this.fitView);
    this.fitView();
  }

  override onDisable(): void {
    this.touch = null;
    this.pulling = false;
    this.stopScrolling();
  }

  override update(dt: number): void {
    if (!this.content || dt <= 0) return;
    if (this.pulling) {
      this.speedX = this.speedX * 0.4 + (this.pulledX / dt) * 0.6;
      this.speedY = this.speedY * 0.4 + (this.pulledY / dt) * 0.6;
      this.pulledX = 0;
      this.pulledY = 0;
    } else if (this.glide) this.glideOn(this.glide, dt);
    else if (this.speedX || this.speedY) this.runOn(dt);
    else this.followContent();
  }

  /** Called when a drag ends. Paged views override it to snap. */
  protected release(_speedX: number, _speedY: number): void {
    this.comeToRest();
  }

  protected comeToRest(): void {
    if (!this.inertia) this.stopScrolling();
    if (!this.returnToBounds() && !this.speedX && !this.speedY) this.tell('scroll-ended');
  }

  protected tell(event: ScrollEvent): void {
    callAll(this.events, this, scrollEvents.indexOf(event));
    this.node?.emit(event, this);
  }

  /** Called after every move of the content. */
  protected scrolled(): void {
    this.tell('scrolling');
  }

  /** Called after the viewport is resized. */
  protected viewResized(): void {}

  private fitView(): void {
    const { node, view, content } = this;
    if (!this.viewFollows || !content || (view.width === node.width && view.height === node.height)) return;
    const offset = this.getScrollOffset();
    view.setSize(node.width, node.height);
    if (!this.horizontal) content.width = node.width;
    else if (!this.vertical) content.height = node.height;
    const { x, y } = this.withinBounds(offset);
    const now = this.getScrollOffset();
    content.setPosition(content.x + now.x - x, content.y + y - now.y);
    this.viewResized();
  }

  private onPullStart(touch: Touch): void {
    if (this.touch) return;
    this.touch = touch;
    this.pulling = false;
    this.stopScrolling();
  }

  private onPullMove(touch: Touch): void {
    if (touch !== this.touch || !this.content) return;
    if (!this.pulling) {
      if (!this.wants(touch)) return;
      this.pulling = true;
      if (this.cancelInnerEvents) input.take(touch, this.node);
      this.tell('scroll-began');
    }
    const offset = this.getScrollOffset();
    const max = this.getMaxScrollOffset();
    const x = this.horizontal ? this.pull(offset.x, max.x, -touch.deltaX) : offset.x;
    const y = this.vertical ? this.pull(offset.y, max.y, touch.deltaY) : offset.y;
    if (this.horizontal) this.pulledX -= touch.deltaX;
    if (this.vertical) this.pulledY += touch.deltaY;
    this.moveTo(x, y);
  }

  /** Also runs when an inner or outer view has taken over the touch. */
  private onPullEnd(touch: Touch): void {
    if (touch !== this.touch) return;
    this.touch = null;
    this.tell('touch-up');
    if (!this.pulling) return;
    this.pulling = false;
    this.release(this.speedX, this.speedY);
  }

  /** Accepts only drags along the scroll axis, and only one view can own a touch. */
  private wants(touch: Touch): boolean {
    if (touch.distance < SLOP || touch.owner) return false;
    const across = Math.abs(touch.x - touch.startX);
    const along = Math.abs(touch.y - touch.startY);
    if (across > along ? !this.horizontal : !this.vertical) return false;
    touch.owner = this;
    return true;
  }

  /** Past the ends the content moves at half speed, or not at all if it isn't elastic. */
  private pull(offset: number, max: number, by: number): number {
    const to = offset + by;
    if (to >= 0 && to <= max) return to;
    return this.elastic ? offset + by / 2 : clamp(to, max);
  }

  private glideOn(glide: Glide, dt: number): void {
    glide.passed += dt;
    const left = Math.max(0, 1 - glide.passed / glide.seconds);
    const share = 1 - left ** 3;
    const { from, to } = glide;
    this.moveTo(from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share);
    if (left > 0 || this.glide !== glide) return;
    this.glide = null;
    this.tell('scroll-ended');
  }

  private runOn(dt: number): void {
    const offset = this.getScrollOffset();
    const max = this.getMaxScrollOffset();
    const slower = FRICTION ** dt;
    this.moveTo(offset.x + this.speedX * dt, offset.y + this.speedY * dt);
    this.speedX *= offset.x < 0 || offset.x > max.x ? 0 : slower;
    this.speedY *= offset.y < 0 || offset.y > max.y ? 0 : slower;
    if (Math.hypot(this.speedX, this.speedY) > SLOWEST) return;
    this.stopScrolling();
    if (!this.returnToBounds()) this.tell('scroll-ended');
  }

  /** Springs the content back after it was dragged past an end. */
  private returnToBounds(): boolean {
    const offset = this.getScrollOffset();
    const max = this.getMaxScrollOffset();
    const to = this.withinBounds(offset);
    if (Math.abs(to.x - offset.x) < 0.5 && Math.abs(to.y - offset.y) < 0.5) return false;
    this.stopScrolling();
    this.glide = { from: offset, to, seconds: BOUNCE_SECONDS, passed: 0 };
    if (offset.y < 0) this.tell('bounce-top');
    else if (offset.y > max.y) this.tell('bounce-bottom');
    if (offset.x < 0) this.tell('bounce-left');
    else if (offset.x > max.x) this.tell('bounce-right');
    return true;
  }

  /** Keeps the offset in range when the content shrinks, so the viewport isn't left empty. */
  private followContent(): void {
    const { x, y } = this.getMaxScrollOffset();
    if (x === this.maxX && y === this.maxY) return;
    this.maxX = x;
    this.maxY = y;
    this.scrollToOffset(this.getScrollOffset());
  }

  /** Clamps only the axes that scroll. */
  private withinBounds({ x, y }: Point): Point {
    const max = this.getMaxScrollOffset();
    return { x: this.horizontal ? clamp(x, max.x) : x, y: this.vertical ? clamp(y, max.y) : y };
  }

  private moveTo(x: number, y: number): void {
    const { content } = this;
    if (!content) return;
    const before = this.getScrollOffset();
    if (Math.abs(x - before.x) < 0.001 && Math.abs(y - before.y) < 0.001) return;
    content.setPosition(content.x + before.x - x, content.y + y - before.y);
    this.scrolled();
    const max = this.getMaxScrollOffset();
    if (before.y > 0 && y <= 0) this.tell('scroll-to-top');
    if (before.y < max.y && y >= max.y) this.tell('scroll-to-bottom');
    if (before.x > 0 && x <= 0) this.tell('scroll-to-left');
    if (before.x < max.x && x >= max.x) this.tell('scroll-to-right');
  }
}

function clamp(value: number, max: number): number {
  return Math.max(0, Math.min(value, max));
}
