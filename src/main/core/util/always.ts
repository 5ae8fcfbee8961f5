/** A function that gives one answer, whatever it is asked: for calls of older code to things that this game doesn't have. */
export const always =
  <T>(answer: T) =>
  (..._asked: unknown[]): T =>
    answer;
