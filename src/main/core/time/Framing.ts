type Callback = () => void;

/** A queue of jobs of which one runs a call, to spread work over frames. */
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
