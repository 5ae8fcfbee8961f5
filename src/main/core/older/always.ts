/** Creates a stub that always returns the same value, for legacy calls to features this game doesn't have. */
export const always =
  <T>(answer: T) =>
  (..._asked: unknown[]): T =>
    answer;
