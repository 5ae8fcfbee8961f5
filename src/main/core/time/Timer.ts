/** Accumulates frame time and fires at a fixed interval, at most once per update. */
export class Timer {
  callback?: (this: Timer) => void;
  private _step = 0;
  private _elapsedTime = 0;

  constructor(step = 0) {
    this.step = step;
  }

  get step(): number {
    return this._step;
  }

  /** Seconds; 0 or less stops the timer. */
  set step(step: number) {
    this._step = step;
    this._elapsedTime = 0;
  }

  get progress(): number {
    return this._elapsedTime / this._step;
  }

  /** Returns true when an interval has elapsed. The remainder carries over to the next one. */
  update(dt: number): boolean {
    if (this._step <= 0) return false;
    this._elapsedTime += dt;
    if (this._elapsedTime < this._step) return false;
    this._elapsedTime -= this._step;
    this.callback?.call(this);
    return true;
  }

  reset(): void {
    this._elapsedTime = 0;
  }

  stop(): void {
    this.step = -1;
  }

  // Nothing calls the members below

  get elapsedTime(): number {
    return this._elapsedTime;
  }
}
