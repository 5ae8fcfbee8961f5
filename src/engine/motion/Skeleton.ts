import type { Color } from '#engine/color';
import { Change } from '#engine/drawing';
import { EventBus, type Listener } from '#engine/EventBus';
import { FRACTIONAL_ZERO } from '#engine/fractionalZero';
import { Animated } from '#engine/motion/Animated';
import type { Figure, FigureClip } from '#engine/motion/Figure';
import { drawn, setting } from '#engine/setting';

/**
 * "start" is emitted synchronously by `play`, and "complete" at the end of every loop. Both carry the clip's
 * name.
 */
export type SkeletonEvent = 'start' | 'complete';

const NO_CLIPS: Figure['clips'] = {};

/** Plays the clips of a figure, whose feet are on the node's origin. The node's size doesn't matter. */
export class Skeleton extends Animated {
  @drawn figure: Figure | null = null;
  /** A clip that starts looping when the skeleton loads. */
  @setting defaultClip = '';
  @setting timeScale = 1;
  /** Multiplies the figure's colours. */
  @drawn color: Color = '#ffffff';
  /**
   * Blends the figure's colours towards this one by its alpha, as for frost or poison. The dark lines stay.
   */
  @drawn dye: Color | null = null;
  /** A line around the figure's outline, which keeps it visible on dark ground. */
  @drawn rim: Color | null = '#fff3d94d';
  paused = false;
  /** The clip whose pose is shown. While it is "", that is "idle", or else the figure's first clip. */
  @setting shownClip = '';
  /** The position in the shown clip, from 0 to 1. */
  @setting phase = 0;
  /** Seconds of white flash left after a hit. */
  flashLeft = FRACTIONAL_ZERO;

  readonly events = new EventBus<Record<SkeletonEvent, [clip: string]>>();
  private clip: FigureClip | null = null;
  private loop = false;
  private time = 0;

  get clips(): Figure['clips'] {
    return this.figure?.clips ?? NO_CLIPS;
  }

  /** The name of the playing clip, or "". */
  get playing(): string {
    return this.clip ? this.shownClip : '';
  }

  /** Plays a clip from its beginning. An unknown name is ignored. */
  play(name: string, loop = false): void {
    const clip = this.clips[name];
    if (!clip) return;
    this.show(name, 0);
    this.clip = clip;
    this.loop = loop;
    this.time = 0;
    this.events.emit('start', name);
  }

  /** Holds one pose of a clip, without events. */
  show(name: string, phase: number): void {
    this.clip = null;
    this.shownClip = name;
    this.phase = phase;
    this.node?.lookChanged();
  }

  /** Stops the clip and keeps the current pose. */
  clear(): void {
    this.clip = null;
  }

  /** Turns the figure white for a moment; its dark lines stay. */
  flash(seconds = 0.1): void {
    if (seconds === this.flashLeft) return;
    this.flashLeft = seconds;
    this.node?.lookChanged();
  }

  on(event: SkeletonEvent, listener: Listener<[clip: string]>, owner?: unknown): void {
    this.events.on(event, listener, owner);
  }

  off(event: SkeletonEvent, listener?: Listener<[clip: string]>, owner?: unknown): void {
    this.events.off(event, listener, owner);
  }

  redraw(): void {
    this.node?.changed(Change.Content);
  }

  override onLoad(): void {
    if (!this.shownClip) this.play(this.defaultClip, true);
  }

  override onEnable(): void {
    super.onEnable();
    this.node.lookChanged();
  }

  /** A pooled node must not come back with the flash of its last hit. */
  override onDisable(): void {
    super.onDisable();
    this.flash(0);
  }

  override advance(dt: number): void {
    if (this.flashLeft > 0) this.flash(Math.max(0, this.flashLeft - dt));
    const { clip } = this;
    const step = dt * this.timeScale;
    if (!clip || this.paused || !step) return;
    this.time += step;
    const ended = this.time >= clip.duration;
    if (ended) this.time = this.loop ? this.time % clip.duration : clip.duration;
    this.phase = this.time / clip.duration;
    this.node.lookChanged();
    if (!ended) return;
    if (!this.loop) this.clear();
    this.events.emit('complete', this.shownClip);
  }
}
