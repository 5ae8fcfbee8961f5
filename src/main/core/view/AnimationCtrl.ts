import type { AnimationClip } from '#engine/assets';
import { Component } from '#engine/Component';
import { type AnimationEvent, type AnimationState, FrameAnimation } from '#engine/motion/FrameAnimation';

type StateCallback = ((state: AnimationState) => void) | null;

interface TriggeredCall {
  key: string;
  // biome-ignore lint/suspicious/noExplicitAny: the arguments are the caller's own
  func: (...args: any[]) => void;
  args: readonly unknown[];
}

/** Wraps the node's frame animation with playback callbacks and timed clip events. */
export class AnimationCtrl extends Component {
  playEvent: StateCallback = null;
  stopEvent: StateCallback = null;
  pauseEvent: StateCallback = null;
  resumeEvent: StateCallback = null;
  lastFrameEvent: StateCallback = null;
  finishedEvent: StateCallback = null;

  /** At most one callback per clip, keyed by the name it is played under. */
  private readonly calls = new Map<string, TriggeredCall>();
  private readonly listeners: Readonly<Record<AnimationEvent, (state: AnimationState) => void>> = {
    play: (state) => this.playEvent?.(state),
    stop: (state) => this.stopEvent?.(state),
    pause: (state) => this.pauseEvent?.(state),
    resume: (state) => this.resumeEvent?.(state),
    'last-frame': (state) => this.lastFrameEvent?.(state),
    finished: (state) => this.finishedEvent?.(state),
  };

  /** Looked up on every access, because clips are often set before the node is active. */
  private get animation(): FrameAnimation | null {
    return this.getComponent(FrameAnimation);
  }

  override onLoad(): void {
    for (const [event, listener] of Object.entries(this.listeners)) {
      this.animation?.on(event as AnimationEvent, listener, this);
    }
  }

  override onDestroy(): void {
    for (const [event, listener] of Object.entries(this.listeners)) {
      this.animation?.off(event as AnimationEvent, listener, this);
    }
    this.clearTriggeredEvent();
  }

  clearTriggeredEvent(): void {
    this.calls.clear();
  }

  play(name?: string): void {
    this.animation?.play(name);
  }

  stop(): void {
    this.animation?.stop();
  }

  pause(): void {
    this.animation?.pause();
  }

  resume(): void {
    this.animation?.resume();
  }

  setTimeScale(speed: number): void {
    for (const state of this.animation?.allStates ?? []) state.speed = speed;
  }

  // Nothing calls the members below

  /**
   * Calls `func` when the clip reaches `time`, replacing the clip's previous callback. Clips are shared
   * between nodes, so the clip stores only a marker and the callback is kept here.
   */
  setTriggeredEvent(clipName: string, time: number, func: TriggeredCall['func'], ...args: unknown[]): void {
    const key = `${clipName}_${time}_${func.name}`;
    this.calls.set(clipName, { key, func, args });
    for (const { name, clip } of this.animation?.allStates ?? []) {
      if (name !== clipName || clip.events.some((event) => event.args[0] === key)) continue;
      clip.events = [...clip.events, { time, method: 'onAnimationTriggered', args: [key] }];
    }
  }

  /** Called by the clip. */
  onAnimationTriggered(key: string): void {
    for (const call of this.calls.values()) if (call.key === key) call.func(...call.args);
  }

  addClip(clip: AnimationClip, name?: string): void {
    this.animation?.addClip(clip, name);
  }

  setDefaultClip(clip: AnimationClip): void {
    if (this.animation) this.animation.defaultClip = clip;
  }

  clearAllAnimationClip(): void {
    if (!this.animation) return;
    this.animation.removeAllClips();
    this.animation.defaultClip = null;
  }
}
