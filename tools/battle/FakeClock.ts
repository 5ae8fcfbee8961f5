/** Has the methods that Node's own `fetch` calls on a timeout. */
interface Timeout {
  /** Microseconds, which add up without rounding errors. */
  due: number;
  run: () => void;
  unref(): void;
  refresh(): void;
}

/** Replaces `setTimeout`, `Date.now` and `performance.now` with a clock that moves only when it is advanced. */
export class FakeClock {
  private elapsed = 0;
  private timeouts: Timeout[] = [];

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
      clearTimeout: (cleared: Timeout) => {
        this.drop(cleared);
        clearTimeout(cleared as never);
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

  private add(delay: number, run: () => void): Timeout {
    const wait = Math.round(Math.max(1, delay) * 1000);
    const refresh = () => {
      this.drop(timeout);
      this.start(timeout, wait);
    };
    const timeout: Timeout = { due: 0, run, unref() {}, refresh };
    this.start(timeout, wait);
    return timeout;
  }

  private start(timeout: Timeout, wait: number): void {
    timeout.due = this.elapsed + wait;
    this.timeouts.splice(this.timeouts.findLastIndex(({ due }) => due <= timeout.due) + 1, 0, timeout);
  }

  private drop(dropped: Timeout): void {
    this.timeouts = this.timeouts.filter((timeout) => timeout !== dropped);
  }
}
