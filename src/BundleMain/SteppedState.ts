import { askToRetry } from '#boot/askToRetry';
import type { State, StateMachine } from '#boot/StateMachine';

/** A state whose work comes in steps, at most one a frame. A callback names the step that follows. */
export abstract class SteppedState<M extends StateMachine = StateMachine> implements State {
  /** Nothing while the state waits for a callback. */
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

  /** Tells the player that something failed; a tap runs the step again. */
  protected retry(error: unknown, step: () => void): void {
    console.error(`[${this}]`, error);
    if (this.ended) return;
    askToRetry(() => {
      this.step = step;
    });
  }
}
