import type { AnimationClip } from '#engine/assets';
import { Matrix } from '#engine/Matrix';
import type { Collage } from '#engine/motion/Collage';
import { FrameAnimation, type MotionTrack, setField, valueAt } from '#engine/motion/FrameAnimation';
import type { Node } from '#engine/Node';
import { Placement } from '#engine/Placement';
import { place } from '#engine/render/place';
import { NodeView } from '#engine/render/views/NodeView';
import type { Frame, WidgetView } from '#engine/render/views/WidgetView';
import { stage } from '#engine/Stage';

export class CollageView implements WidgetView {
  private scrap: Scrap | null = null;

  constructor(readonly widget: Collage) {}

  update(): void {
    const { pictures, enabled } = this.widget;
    this.scrap = pictures && enabled ? Scrap.of(pictures) : null;
  }

  draw(frame: Frame, matrix: Matrix, alpha: number): void {
    const { scrap } = this;
    if (!scrap) return;
    const seconds = stage.time - this.widget.startedAt;
    if (seconds < scrap.seconds) frame.isMoving = true;
    scrap.draw(frame, matrix, alpha, seconds, 0);
  }
}

const scraps = new WeakMap<Node, Scrap>();
/** The world matrix at each depth of a collage. */
const matrices: Matrix[] = [];
const moved = new Placement();

/** A node of a collage's tree. */
class Scrap {
  /** How long it or anything in it moves. */
  readonly seconds: number;
  private readonly clip: AnimationClip | null;
  private readonly fading: MotionTrack['keys'] | undefined;
  private readonly tracks: readonly MotionTrack[];
  private readonly children: readonly Scrap[];

  private constructor(private readonly node: Node) {
    this.clip = node.getComponent(FrameAnimation)?.defaultClip ?? null;
    const { motion = [], duration = 0, loop = false } = this.clip ?? {};
    this.fading = motion.find(({ field }) => field === 'opacity')?.keys;
    this.tracks = motion.filter(({ field }) => field !== 'opacity');
    this.children = node.children.map(Scrap.of);
    const own = loop ? Number.POSITIVE_INFINITY : duration;
    this.seconds = Math.max(own, ...this.children.map(({ seconds }) => seconds));
  }

  static of(node: Node): Scrap {
    let scrap = scraps.get(node);
    if (!scrap) scraps.set(node, (scrap = new Scrap(node)));
    return scrap;
  }

  draw(frame: Frame, outer: Matrix, outerAlpha: number, seconds: number, depth: number): void {
    const { node, clip, fading, children } = this;
    const time = clip?.loop ? seconds % clip.duration : seconds;
    const opacity = fading ? valueAt(fading, time) : node.placement.opacity;
    if (opacity <= 0) return;
    const alpha = (outerAlpha * opacity) / 255;
    const matrix = (matrices[depth] ??= new Matrix());
    place(matrix, outer, this.tracks.length ? this.placementAt(time) : node.placement);
    NodeView.of(node)?.draw(frame, matrix, alpha);
    for (const child of children) child.draw(frame, matrix, alpha, seconds, depth + 1);
  }

  private placementAt(time: number): Placement {
    const { x, y, scaleX, scaleY, angle } = this.node.placement;
    moved.x = x;
    moved.y = y;
    moved.scaleX = scaleX;
    moved.scaleY = scaleY;
    moved.angle = angle;
    for (const { field, keys } of this.tracks) setField(moved, field, valueAt(keys, time));
    return moved;
  }
}
