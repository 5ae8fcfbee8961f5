import { stage } from '#engine/Stage';

interface Entry {
  owner: object;
  run: () => void;
}

/** Timeouts and intervals by id, in milliseconds of game time. They pause and end with their target. */
export class TimerMgr {
  static readonly Instance = new TimerMgr();

  private session = 1;
  private readonly map = new Map<number, Entry>();

  /** Returns an id for `clear`, or 0 unless `register` is set. */
  setTimeout(callback: () => void, delay = 0, target?: object, register = false): number {
    return this.setInterval(callback, 0, target, delay, 0, register);
  }

  /** Calls back after `delay`, then `repeat` more times. Returns the same as `setTimeout`. */
  setInterval(
    callback: () => void,
    interval = 0,
    target?: object,
    delay = 0,
    repeat = Number.POSITIVE_INFINITY,
    register = false,
  ): number {
    const id = register ? this.session++ : 0;
    const owner = target ?? this;
    let left = repeat;
    const run = () => {
      if (left-- <= 0) this.map.delete(id);
      callback.call(target);
    };
    if (register) this.map.set(id, { owner, run });
    stage.timers.add(owner, run, interval / 1000, repeat, delay / 1000);
    return id;
  }

  clearTimeout(idOrTarget?: number | object | null): void {
    this.clear(idOrTarget);
  }

  clearInterval(idOrTarget?: number | object | null): void {
    this.clear(idOrTarget);
  }

  /** Stops one timer, or all timers of a target, including those that it scheduled itself. */
  clear(idOrTarget?: number | object | null): void {
    if (typeof idOrTarget === 'number') {
      const entry = this.map.get(idOrTarget);
      if (entry) stage.timers.remove(entry.owner, entry.run);
      this.map.delete(idOrTarget);
    } else if (idOrTarget) {
      stage.timers.removeAll(idOrTarget);
      for (const [id, { owner }] of this.map) if (owner === idOrTarget) this.map.delete(id);
    }
  }

  /** Null stops every timer of the game. */
  clearAll(target?: object | null): void {
    if (target === null) {
      stage.timers.clear();
      this.map.clear();
    } else {
      this.clear(target);
    }
  }
}

export const timer = TimerMgr.Instance;
