interface Timeout {
  id: number;
  /** Microseconds, which add up without rounding errors. */
  due: number;
  run: () => void;
}

/** Replaces `setTimeout`, `Date.now` and `performance.now` with a clock that moves only when it is advanced. */
export class FakeClock {
  private elapsed = 0;
  private timeouts: Timeout[] = [];
  private lastId = 1e9;

  /** `epoch` is the date at which the clock starts, in milliseconds. */
  constructor(private readonly epoch = Date.now()) {}

  /** Returns a function that restores the real clock and hands it the pending timeouts. */
  install(): () => void {
    const { setTimeout, clearTimeout } = globalThis;
    const [dateNow, performanceNow] = [Date.now, performance.now];
    const origin = Math.ceil(performance.now());
    Object.assign(globalThis, {
      setTimeout: (callback: (...args: unknown[]) => void, delay = 0, ...args: unknown[]) =>
        this.add(delay, () => callback(...args)),
      clearTimeout: (id: number) => {
        this.timeouts = this.timeouts.filter((timeout) => timeout.id !== id);
        clearTimeout(id);
      },
    });
    Date.now = () => this.epoch + Math.floor(this.elapsed / 1000);
    performance.now = () => origin + this.elapsed / 1000;
    return () => {
      Object.assign(globalThis, { setTimeout, clearTimeout });
      [Date.now, performance.now] = [dateNow, performanceNow];
      for (const { due, run } of this.timeouts.splice(0)) setTimeout(run, (due - this.elapsed) / 1000);
    };
  }

  /** Runs the timeouts that fall due, in order. */
  advance(seconds: number): void {
    const end = this.elapsed + Math.round(seconds * 1e6);
    while (this.timeouts[0]?.due <= end) {
      const { due, run } = this.timeouts.shift()!;
      this.elapsed = due;
      run();
    }
    this.elapsed = end;
  }

  /** Drops all timeouts and skips to a full minute, so that what follows doesn't depend on what went before. */
  reset(): void {
    this.timeouts = [];
    this.elapsed = (Math.floor(this.elapsed / 60e6) + 1) * 60e6;
  }

  private add(delay: number, run: () => void): number {
    const timeout = { id: ++this.lastId, due: this.elapsed + Math.round(Math.max(1, delay) * 1000), run };
    this.timeouts.splice(this.timeouts.findLastIndex(({ due }) => due <= timeout.due) + 1, 0, timeout);
    return timeout.id;
  }
}
