import type { Component } from '#engine/Component';
import { isGone } from '#engine/isGone';

interface Timer {
  owner: object;
  callback: (dt: number) => void;
  interval: number;
  repeat: number;
  /** Time until the next call. */
  left: number;
  /** Time since the last call. */
  passed: number;
  gone: boolean;
}

/**
 * Timers of components and other objects. They run in game time, pause while a component's node is inactive,
 * and end with their owner. Lists are copy-on-write, so callbacks can schedule and unschedule.
 */
export class Timers {
  private readonly byOwner = new Map<object, Timer[]>();

  add(owner: object, callback: (dt: number) => void, interval: number, repeat: number, delay: number): void {
    if (isGone(owner)) return;
    this.remove(owner, callback);
    const timer: Timer = { owner, callback, interval, repeat, left: delay, passed: 0, gone: false };
    this.byOwner.set(owner, [...(this.byOwner.get(owner) ?? []), timer]);
  }

  remove(owner: object, callback: (dt: number) => void): void {
    const list = this.byOwner.get(owner);
    const at = list?.findIndex((t) => t.callback === callback) ?? -1;
    if (!list || at < 0) return;
    list[at].gone = true;
    if (list.length === 1) this.byOwner.delete(owner);
    else this.byOwner.set(owner, list.toSpliced(at, 1));
  }

  removeAll(owner: object): void {
    for (const timer of this.byOwner.get(owner) ?? []) timer.gone = true;
    this.byOwner.delete(owner);
  }

  /** Cancels all timers. */
  clear(): void {
    for (const owner of [...this.byOwner.keys()]) this.removeAll(owner);
  }

  step(dt: number): void {
    for (const [owner, list] of [...this.byOwner]) {
      if (isGone(owner)) this.removeAll(owner);
      if (isPaused(owner)) continue;
      for (const timer of list) {
        if (timer.gone) continue;
        try {
          this.advance(timer, dt);
        } catch (error) {
          console.error(error);
        }
      }
    }
  }

  /** After a long frame a timer catches up on missed calls, unless it runs every frame. */
  private advance(timer: Timer, dt: number): void {
    timer.left -= dt;
    timer.passed += dt;
    while (timer.left <= 0 && !timer.gone) {
      const passed = timer.passed;
      timer.passed = 0;
      timer.left += timer.interval;
      if (timer.repeat-- <= 0) this.remove(timer.owner, timer.callback);
      timer.callback.call(timer.owner, passed);
      if (timer.interval <= 0) {
        timer.left = 0;
        return;
      }
    }
  }
}

function isPaused(owner: Partial<Component>): boolean {
  return !!owner.node && owner.isRunning === false;
}
