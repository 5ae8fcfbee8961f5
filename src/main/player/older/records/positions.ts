/**
 * The legacy protocol sends records as arrays. A layout maps fields to positions; other positions are
 * skipped.
 */
export type Layout<T> = Readonly<Partial<Record<keyof T, number>>>;

/** Fields past the end of a short array keep their current value. */
export function readPositions<T extends object>(
  target: T,
  array: readonly unknown[],
  layout: Layout<T>,
): void {
  for (const [name, position] of Object.entries(layout) as [keyof T, number][]) {
    if (position < array.length) target[name] = array[position] as T[keyof T];
  }
}
