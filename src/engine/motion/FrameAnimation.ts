/*
 * Plays one clip at a time on a node by turning elapsed time into sprite frames and interpolated
 * field values. `play` makes a named state current; from then on `advance` moves its time each
 * frame, applies the pose through `show`, then calls the clip's timed methods through `fire` and
 * emits events. Those calls may change the current clip, so fields are updated before emitting and
 * the state is checked again afterwards.
 */
import type { AnimationClip, SpriteFrame } from '#engine/assets';
import { EventBus, type Listener } from '#engine/EventBus';
import { Animated } from '#engine/motion/Animated';
import type { Node } from '#engine/Node';
import { setting } from '#engine/setting';
import { Sprite } from '#engine/widgets/Sprite';

type MovedFields = Record<MotionTrack['field'], number>;

/** A keyframed field of the node or of a descendant. */
export interface MotionTrack {
  path?: string;
  field: 'x' | 'y' | 'scaleX' | 'scaleY' | 'angle' | 'opacity' | 'width' | 'height';
  /** Keyframes as (time, value), sorted by time. */
  keys: readonly (readonly [time: number, value: number])[];
}

export type AnimationEvent = 'play' | 'stop' | 'pause' | 'resume' | 'last-frame' | 'finished';

/** A clip and the name it is played by. */
export class AnimationState {
  speed = 1;
  time = 0;
  isPlaying = false;

  constructor(
    readonly name: string,
    readonly clip: AnimationClip,
  ) {}
}

/** Plays frame and keyframe clips on its node, one at a time. */
export class FrameAnimation extends Animated {
  @setting defaultClip: AnimationClip | null = null;
  @setting playOnLoad = false;

  private readonly states = new Map<string, AnimationState>();
  readonly events = new EventBus<Record<AnimationEvent, [state: AnimationState]>>();
  private current: AnimationState | null = null;

  /** The clips by name. */
  @setting
  get clips(): Readonly<Record<string, AnimationClip>> {
    return Object.fromEntries(this.allStates.map(({ name, clip }) => [name, clip]));
  }
  set clips(clips: Readonly<Record<string, AnimationClip>>) {
    this.removeAllClips();
    for (const name in clips) this.addClip(clips[name], name);
  }

  get allStates(): readonly AnimationState[] {
    return [...this.states.values()];
  }

  addClip(clip: AnimationClip, name = clip.name): AnimationState {
    const state = new AnimationState(name, clip);
    // A name already taken gets a fresh state with time 0 and speed 1. If the old state is
    // current, it plays on, since `current` still refers to it.
    this.states.set(name, state);
    return state;
  }

  removeAllClips(): void {
    this.stop();
    this.states.clear();
  }

  getState(name: string): AnimationState | null {
    return this.states.get(name) ?? null;
  }

  /** Plays a clip from the start, or the default clip if no name is given. An unknown name is ignored. */
  play(name = this.defaultClip?.name ?? ''): void {
    // Registered on demand, because `removeAllClips`, and so the `clips` setter, also drops the
    // default clip.
    if (this.defaultClip && !this.states.has(this.defaultClip.name)) this.addClip(this.defaultClip);
    const state = this.states.get(name);
    if (!state) return;
    // Done before the new state is marked, since both are the same object when a clip restarts
    // itself. The replaced clip gets no 'stop' event.
    if (this.current) this.current.isPlaying = false;
    this.current = state;
    state.time = 0;
    state.isPlaying = true;
    this.show(state);
    this.events.emit('play', state);
  }

  stop(): void {
    const state = this.current;
    if (!state) return;
    this.current = null;
    state.isPlaying = false;
    this.events.emit('stop', state);
  }

  pause(): void {
    if (!this.current?.isPlaying) return;
    this.current.isPlaying = false;
    this.events.emit('pause', this.current);
  }

  resume(): void {
    if (!this.current || this.current.isPlaying) return;
    this.current.isPlaying = true;
    this.events.emit('resume', this.current);
  }

  /** Listeners receive the state of the clip concerned. */
  on(event: AnimationEvent, listener: Listener<[state: AnimationState]>, owner?: unknown): void {
    this.events.on(event, listener, owner);
  }

  off(event: AnimationEvent, listener?: Listener<[state: AnimationState]>, owner?: unknown): void {
    this.events.off(event, listener, owner);
  }

  override onLoad(): void {
    if (this.playOnLoad) this.play();
  }

  /** Listeners and clip events may stop, replace or destroy the animation. */
  override advance(dt: number): void {
    const state = this.current;
    if (!state?.isPlaying) return;
    const { clip } = state;
    const from = state.time;
    const to = from + dt * state.speed;
    if (to < clip.duration) {
      state.time = to;
      this.show(state);
      this.fire(clip, from, to);
      return;
    }
    // The overshoot carries into the next round: with duration 1, from 0.9 and a step of 0.3, a
    // loop goes on at 0.2. A zero duration would make the remainder NaN, so it takes the other
    // case.
    state.time = clip.loop && clip.duration > 0 ? to % clip.duration : clip.duration;
    this.show(state);
    // The open end includes events placed exactly at the duration, which the window in `fire`
    // would otherwise leave out.
    this.fire(clip, from, Number.POSITIVE_INFINITY);
    if (this.isOn(state)) this.events.emit('last-frame', state);
    if (!this.isOn(state)) return;
    if (clip.loop) {
      this.fire(clip, 0, state.time);
      return;
    }
    state.isPlaying = false;
    // Let go before 'finished', so that a listener can start the next clip.
    this.current = null;
    this.events.emit('finished', state);
  }

  private isOn(state: AnimationState): boolean {
    return this.isRunning && this.current === state && state.isPlaying;
  }

  /** Clip events call a method of that name on every component of the node that has it. */
  private fire(clip: AnimationClip, from: number, to: number): void {
    for (const { time, method, args } of clip.events) {
      // The window includes `from` but not `to`, so an event on the border of two frames fires
      // once: one at 0.1 belongs to 0.1–0.2, not to 0–0.1.
      if (time < from || time >= to) continue;
      for (const component of [...this.node.components]) {
        const target = (component as unknown as Record<string, unknown>)[method];
        if (typeof target === 'function') target.apply(component, args);
      }
      if (!this.isRunning) return;
    }
  }

  private show({ clip, time }: AnimationState): void {
    const { frames, duration } = clip;
    if (frames.length) {
      // With 4 frames over 1 second, time 0.5 gives index 2. Time 1 gives 4, which the clamp below
      // turns into 3, the last frame.
      const at = duration > 0 ? Math.floor((time / duration) * frames.length) : 0;
      this.showFrame(frames[Math.min(at, frames.length - 1)]);
    }
    for (const track of clip.motion) {
      const node: Node | null = track.path ? this.node.getChildByPath(track.path) : this.node;
      if (node) setField(node, track.field, valueAt(track.keys, time));
    }
  }

  private showFrame(frame: SpriteFrame): void {
    const sprite = this.node.getComponent(Sprite);
    if (sprite) sprite.frame = frame;
  }
}

/** A setter reached through a computed name is never inlined, so the common ones are spelled out. */
export function setField(node: MovedFields, field: MotionTrack['field'], value: number): void {
  if (field === 'scaleX') node.scaleX = value;
  else if (field === 'scaleY') node.scaleY = value;
  else if (field === 'opacity') node.opacity = value;
  else if (field === 'angle') node.angle = value;
  else if (field === 'y') node.y = value;
  else node[field] = value;
}

/**
 * Interpolates linearly between the neighbouring keys and holds the first or last value outside
 * them; `keys` must not be empty. For keys (0, 10) and (1, 20), time 0.25 gives 12.5. The earlier
 * key lies strictly before `time` and the later one doesn't, so the division is never by zero.
 */
export function valueAt(keys: MotionTrack['keys'], time: number): number {
  let next = 0;
  while (next < keys.length && keys[next][0] < time) next++;
  if (next === 0) return keys[0][1];
  const from = keys[next - 1];
  if (next === keys.length) return from[1];
  const to = keys[next];
  return from[1] + ((to[1] - from[1]) * (time - from[0])) / (to[0] - from[0]);
}
