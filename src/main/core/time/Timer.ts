/** Counts frame times up to a step, at most one step a call. */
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

  get elapsedTime(): number {
    return this._elapsedTime;
  }

  get progress(): number {
    return this._elapsedTime / this._step;
  }

  /** Whether a step completed. The surplus counts for the next one. */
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
}
