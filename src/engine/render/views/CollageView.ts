import { Matrix } from '#engine/Matrix';
import type { Collage } from '#engine/motion/Collage';
import { FrameAnimation, type MotionTrack, setField, valueAt } from '#engine/motion/FrameAnimation';
import type { Node } from '#engine/Node';
import { Placement } from '#engine/Placement';
import type { Patch } from '#engine/render/Patch';
import { faded, WHITE } from '#engine/render/paint';
import { place } from '#engine/render/place';
import { textures } from '#engine/render/Textures';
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

/** Poses per second of a moving scrap. */
const RATE = 120;
/** The fields of a matrix, and the opacity. */
const POSE_SIZE = 7;
const ORIGIN = new Matrix();

/** A node of a collage's tree. Its motion is worked out once, because a battle draws hundreds of scraps a frame. */
class Scrap {
  /** How long it or anything in it moves. */
  readonly seconds: number;
  private readonly duration: number;
  private readonly loop: boolean;
  private readonly poses: Float32Array;
  private readonly children: readonly Scrap[];
  /** Nearly all scraps are one patch each, which is kept for as long as the textures are. */
  private patch: Patch | null = null;
  private paint = WHITE;
  private mode = 0;
  private version = -1;

  private constructor(private readonly node: Node) {
    const clip = node.getComponent(FrameAnimation)?.defaultClip;
    this.duration = clip?.duration ?? 0;
    this.loop = !!clip?.loop;
    this.poses = posesOf(node, clip?.motion ?? [], this.duration);
    this.children = node.children.map(Scrap.of);
    const own = this.loop ? Number.POSITIVE_INFINITY : this.duration;
    this.seconds = Math.max(own, ...this.children.map(({ seconds }) => seconds));
  }

  static of(node: Node): Scrap {
    let scrap = scraps.get(node);
    if (!scrap) scraps.set(node, (scrap = new Scrap(node)));
    return scrap;
  }

  draw(frame: Frame, outer: Matrix, outerAlpha: number, seconds: number, depth: number): void {
    const { poses, duration, children } = this;
    const time = this.loop ? seconds % duration : Math.min(seconds, duration);
    const at = POSE_SIZE * Math.round(time * RATE);
    const opacity = poses[at + 6];
    if (opacity <= 0) return;
    const alpha = outerAlpha * opacity;
    const matrix = (matrices[depth] ??= new Matrix());
    const { a, b, c, d } = outer;
    matrix.a = a * poses[at] + c * poses[at + 1];
    matrix.b = b * poses[at] + d * poses[at + 1];
    matrix.c = a * poses[at + 2] + c * poses[at + 3];
    matrix.d = b * poses[at + 2] + d * poses[at + 3];
    matrix.tx = a * poses[at + 4] + c * poses[at + 5] + outer.tx;
    matrix.ty = b * poses[at + 4] + d * poses[at + 5] + outer.ty;
    if (this.version !== textures.version) this.takePatch();
    if (this.patch) {
      frame.batch.style(faded(this.paint, alpha), this.mode);
      frame.batch.patch(this.patch, matrix);
    } else NodeView.of(this.node)?.draw(frame, matrix, alpha);
    for (let i = 0; i < children.length; i++) children[i].draw(frame, matrix, alpha, seconds, depth + 1);
  }

  private takePatch(): void {
    const sprite = NodeView.of(this.node)?.onlySprite;
    this.version = textures.version;
    this.patch = sprite?.onlyPatch ?? null;
    if (!sprite) return;
    this.paint = sprite.paint;
    this.mode = sprite.mode;
  }
}

function posesOf({ placement }: Node, tracks: readonly MotionTrack[], duration: number): Float32Array {
  const steps = Math.round(duration * RATE);
  const poses = new Float32Array((steps + 1) * POSE_SIZE);
  const moved = Object.assign(new Placement(), placement);
  const local = new Matrix();
  for (let step = 0; step <= steps; step++) {
    for (const { field, keys } of tracks) setField(moved, field, valueAt(keys, step / RATE));
    place(local, ORIGIN, moved);
    const { a, b, c, d, tx, ty } = local;
    poses.set([a, b, c, d, tx, ty, moved.opacity / 255], step * POSE_SIZE);
  }
  return poses;
}
