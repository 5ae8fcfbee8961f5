import { stage } from '#engine/Stage';

export const WIDTH = 1080;
export const HEIGHT = 2160;
export const STEP = 1 / 60;

/** One side of a comparison. */
export interface Field {
  /** Advances everything by one step and draws it. */
  frame(): void;
  end(): void;
}

/** The stage is paused between steps, so the page's frame loop doesn't advance it. */
export function stepStage(): void {
  stage.resume();
  stage.step(STEP);
  stage.pause();
}

/** Returns a random number generator that gives both sides the same sequence. */
export function chance(): () => number {
  let state = 7;
  return () => {
    state = (state * 48271) % 2147483647;
    return state / 2147483647;
  };
}
