import { askToRetry } from '#boot/askToRetry';
import type { State, StateMachine } from '#boot/StateMachine';

/** A state that runs at most one step per frame. Callbacks set the next step. */
export abstract class SteppedState<M extends StateMachine = StateMachine> implements State {
  /** Null while waiting for a callback. */
  protected step: (() => void) | null = null;
  private ended = false;

  constructor(protected readonly machine: M) {}

  stateBegin(): void {}

  stateUpdate(_dt: number): void {
    const { step } = this;
    this.step = null;
    step?.call(this);
  }

  stateEnd(): void {
    this.ended = true;
    this.step = null;
  }

  toString(): string {
    return this.constructor.name;
  }

  /** Shows an error prompt; a tap retries the step. */
  protected retry(error: unknown, step: () => void): void {
    console.error(`[${this}]`, error);
    if (this.ended) return;
    askToRetry(() => {
      this.step = step;
    });
  }
}
