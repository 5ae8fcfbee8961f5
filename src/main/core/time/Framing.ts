type Callback = () => void;

/** A job queue that runs one job per call, to spread work across frames. */
export class Framing {
  private readonly _callbacks: { cb: Callback; complete?: Callback }[] = [];

  add(cb: Callback, complete?: Callback): this {
    this._callbacks.push({ cb, complete });
    return this;
  }

  doOnce(): void {
    const job = this._callbacks.shift();
    job?.cb();
    job?.complete?.();
  }
}
