/*
 * Plays clips by advancing the time of the current state once a frame and deriving pictures, node
 * fields and clip events from it. Animations that play sit in a module-wide set; a stage system
 * walks it and calls advance, which shows the new moment before it fires the events passed on the
 * way. Play, pause, resume and stop change the current state and the set together, so the two have
 * to stay in step. State changes come before the matching event is emitted, so listeners can start
 * another clip.
 */
import type { AnimationClip, SpriteFrame } from '#engine/assets';
import { Component } from '#engine/Component';
import { EventBus, type Listener } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { Sprite } from '#engine/Sprite';
import { stage } from '#engine/Stage';

/** A field of the node, or of a node below it, that follows key values over time. */
export interface MotionTrack {
  /**
   * Unset means the animation's own node.
   */
  path?: string;
  field: 'x' | 'y' | 'scaleX' | 'scaleY' | 'angle' | 'opacity' | 'width' | 'height';
  /** Pairs of time and value, in order of time. */
  keys: readonly (readonly [time: number, value: number])[];
}

export type AnimationEvent = 'play' | 'stop' | 'pause' | 'resume' | 'last-frame' | 'finished';

/** A clip under the name by which it is played. */
export class AnimationState {
  /**
   * Multiplies the frame time: at 2 a clip of 1 second is over in half a second.
   */
  speed = 1;
  time = 0;
  isPlaying = false;

  constructor(
    readonly name: string,
    readonly clip: AnimationClip,
  ) {}
}

/** Plays clips of pictures and motions on its node. One plays at a time. */
export class FrameAnimation extends Component {
  defaultClip: AnimationClip | null = null;
  playOnLoad = false;

  private readonly states = new Map<string, AnimationState>();
  private readonly events = new EventBus();
  private current: AnimationState | null = null;

  get clips(): AnimationClip[] {
    return Array.from(this.states.values(), (state) => state.clip);
  }

  get allStates(): readonly AnimationState[] {
    return [...this.states.values()];
  }

  addClip(clip: AnimationClip, name = clip.name): AnimationState {
    const state = new AnimationState(name, clip);
    // A name already in use gets a fresh state. If the old one is being played, it goes on until
    // it ends or is stopped.
    this.states.set(name, state);
    return state;
  }

  removeClip(name: string): void {
    if (this.current?.name === name) this.stop();
    this.states.delete(name);
  }

  removeAllClips(): void {
    this.stop();
    this.states.clear();
  }

  getState(name: string): AnimationState | null {
    return this.states.get(name) ?? null;
  }

  /** Starts a clip from its beginning; without a name the default one. An unknown name does nothing. */
  play(name = this.defaultClip?.name ?? ''): void {
    // The default clip is registered at the first play, so setting the field is enough.
    if (this.defaultClip && !this.states.has(this.defaultClip.name)) this.addClip(this.defaultClip);
    const state = this.states.get(name);
    if (!state) return;
    // The clip that is replaced gets no "stop" event.
    if (this.current?.isPlaying) this.current.isPlaying = false;
    this.current = state;
    state.time = 0;
    state.isPlaying = true;
    running.add(this);
    // Shows the start at once instead of waiting for the next frame.
    this.show(state);
    this.events.emit('play', state);
  }

  stop(): void {
    const state = this.current;
    if (!state) return;
    this.current = null;
    state.isPlaying = false;
    running.delete(this);
    this.events.emit('stop', state);
  }

  pause(): void {
    if (!this.current?.isPlaying) return;
    // The state stays current and keeps its time, which is what resume continues from.
    this.current.isPlaying = false;
    running.delete(this);
    this.events.emit('pause', this.current);
  }

  resume(): void {
    if (!this.current || this.current.isPlaying) return;
    this.current.isPlaying = true;
    running.add(this);
    this.events.emit('resume', this.current);
  }

  /** Listeners get the state that the event is about. */
  on(event: AnimationEvent, listener: Listener, owner?: unknown): void {
    this.events.on(event, listener, owner);
  }

  off(event: AnimationEvent, listener?: Listener, owner?: unknown): void {
    this.events.off(event, listener, owner);
  }

  override onLoad(): void {
    if (this.playOnLoad) this.play();
  }

  override onDestroy(): void {
    // The set outlives the component and would otherwise keep hold of it.
    running.delete(this);
  }

  override copyFrom(source: this): void {
    this.defaultClip = source.defaultClip;
    this.playOnLoad = source.playOnLoad;
    // The copy shares the clips but gets states of its own, at time 0 and normal speed.
    for (const state of source.states.values()) this.addClip(state.clip, state.name);
  }

  /** Called once a frame while a clip plays. */
  advance(dt: number): void {
    const state = this.current;
    // A disabled component stays in the set with its time frozen and carries on from there once
    // enabled.
    if (!state || !this.isRunning) return;
    const { clip } = state;
    const from = state.time;
    const to = from + dt * state.speed;
    if (to < clip.duration) {
      // Stored before the events fire, so that a method which restarts the clip isn't overruled.
      state.time = to;
      this.show(state);
      this.fire(clip, from, to);
      return;
    }
    // A looping clip of 1 second that goes from 0.9 to 1.1 lands on about 0.1; one that doesn't
    // loop stays at 1. The check for a positive duration avoids a remainder by zero, which would
    // be NaN.
    state.time = clip.loop && clip.duration > 0 ? to % clip.duration : clip.duration;
    this.show(state);
    // The open end includes events placed exactly at the duration. The start of the next round is
    // fired separately below.
    this.fire(clip, from, Number.POSITIVE_INFINITY);
    this.events.emit('last-frame', state);
    // A listener or clip event may have stopped or paused the clip or switched to another one.
    if (this.current !== state || !state.isPlaying) return;
    if (clip.loop) {
      this.fire(clip, 0, state.time);
      return;
    }
    state.isPlaying = false;
    this.current = null;
    running.delete(this);
    this.events.emit('finished', state);
  }

  /** Clip events call a method of that name on every component of the node that has it. */
  private fire(clip: AnimationClip, from: number, to: number): void {
    for (const { time, method, args } of clip.events) {
      // The start counts and the end doesn't, so an event exactly on a frame boundary fires in the
      // later step and not twice.
      if (time < from || time >= to) continue;
      // Walks a copy, because a called method may add or remove components.
      for (const component of [...this.node.components]) {
        const target = (component as unknown as Record<string, unknown>)[method];
        if (typeof target === 'function') target.apply(component, args);
      }
      // A method may have destroyed this animation, which clears its node; the next event would
      // then fail.
      if (!this.isValid) return;
    }
  }

  private show({ clip, time }: AnimationState): void {
    const { frames, duration } = clip;
    if (frames.length) {
      // With 4 frames over 1 second, time 0.6 gives 2, the third frame. At the full duration the
      // result is 4, which the next line limits to 3.
      const at = duration > 0 ? Math.floor((time / duration) * frames.length) : 0;
      this.showFrame(frames[Math.min(at, frames.length - 1)]);
    }
    for (const track of clip.motion) {
      const node: Node | null = track.path ? this.node.getChildByPath(track.path) : this.node;
      if (node) node[track.field] = valueAt(track.keys, time);
    }
  }

  private showFrame(frame: SpriteFrame): void {
    const sprite = this.node.getComponent(Sprite);
    if (sprite) sprite.frame = frame;
  }
}

function valueAt(keys: MotionTrack['keys'], time: number): number {
  // Needs at least one key. Times before the first key give its value, times after the last key
  // the last value.
  let [before, value] = keys[0];
  for (const [at, next] of keys) {
    // Between the keys (0, 0) and (1, 10), time 0.25 gives 2.5. At the first key both times are
    // equal, and the comparison avoids dividing by zero.
    if (at >= time) return at > before ? value + ((next - value) * (time - before)) / (at - before) : next;
    before = at;
    value = next;
  }
  return value;
}

const running = new Set<FrameAnimation>();

stage.addSystem('motion', (dt) => {
  // Works on a copy, since advancing can start or end animations. One that joins the set meanwhile
  // has its first step in the next frame.
  for (const animation of [...running]) {
    try {
      animation.advance(dt);
    } catch (error) {
      console.error(error);
    }
  }
});
