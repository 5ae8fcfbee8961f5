import type { Color } from '#engine/color';
import { EventBus, type Listener } from '#engine/EventBus';
import { Animated } from '#engine/motion/Animated';
import { type Pose, type PoseName, poses } from '#engine/motion/poses';
import { setting } from '#engine/setting';

/** One motion of a figure. Its length holds without a screen too, since rules wait for it. */
export interface SkeletonClip {
  /** Seconds. */
  duration: number;
  pose: PoseName;
}

/** "start" comes inside the call that plays a clip, "complete" at the end of every round, both with its name. */
export type SkeletonEvent = 'start' | 'complete';

/** A figure with named motions, drawn as one picture that bobs, tilts and lunges. */
export class Skeleton extends Animated {
  @setting clips: Readonly<Record<string, SkeletonClip>> = {};
  @setting timeScale = 1;
  paused = false;
  /** Tint over the figure. */
  @setting color: Color = '#ffffff';
  /** How the figure is drawn at this moment; the renderer reads it. */
  readonly pose: Pose = { x: 0, y: 0, angle: 0, scaleX: 1, scaleY: 1 };
  /** Seconds of white flash left after a hit. */
  flashLeft = 0;

  private readonly events = new EventBus();
  private clipName = '';
  private clip: SkeletonClip | null = null;
  private loop = false;
  private time = 0;

  /** The clip that plays, or "". */
  get playing(): string {
    return this.clipName;
  }

  /** Plays a clip from its beginning. A figure without that clip keeps what it does. */
  play(name: string, loop = false): void {
    const clip = this.clips[name];
    if (!clip) return;
    this.clip = clip;
    this.clipName = name;
    this.loop = loop;
    this.time = 0;
    this.events.emit('start', name);
  }

  /** Ends the motion and leaves the figure as it stands. */
  clear(): void {
    this.clip = null;
    this.clipName = '';
  }

  flash(seconds = 0.1): void {
    this.flashLeft = seconds;
  }

  on(event: SkeletonEvent, listener: Listener, owner?: unknown): void {
    this.events.on(event, listener, owner);
  }

  off(event: SkeletonEvent, listener?: Listener, owner?: unknown): void {
    this.events.off(event, listener, owner);
  }

  override advance(dt: number): void {
    if (this.flashLeft > 0) this.flashLeft -= dt;
    const { clip, clipName } = this;
    if (!clip || this.paused) return;
    this.time += dt * this.timeScale;
    const ended = this.time >= clip.duration;
    if (ended) this.time = this.loop ? this.time % clip.duration : clip.duration;
    poses[clip.pose](this.time / clip.duration, this.pose);
    if (!ended) return;
    if (!this.loop) this.clear();
    this.events.emit('complete', clipName);
  }
}
