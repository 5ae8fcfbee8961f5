import { stage } from '#engine/Stage';

export const WIDTH = 1080;
export const HEIGHT = 2160;
export const STEP = 1 / 60;

/** One side of a comparison. */
export interface Field {
  /** Moves everything on by one step and draws it. */
  frame(): void;
  end(): void;
}

/** The stage is paused between frames, so that the page's own frames don't move it. */
export function stepStage(): void {
  stage.resume();
  stage.step(STEP);
  stage.pause();
}

/** Returns a source of chance that gives both sides the same numbers. */
export function chance(): () => number {
  let state = 7;
  return () => {
    state = (state * 48271) % 2147483647;
    return state / 2147483647;
  };
}
