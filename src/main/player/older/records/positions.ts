/** The older protocol tells records as arrays. A layout names the field at each position; others are skipped. */
export type Layout<T> = Readonly<Partial<Record<keyof T, number>>>;

/** Fields behind the end of a shorter array keep their value. */
export function readPositions<T extends object>(
  target: T,
  array: readonly unknown[],
  layout: Layout<T>,
): void {
  for (const [name, position] of Object.entries(layout) as [keyof T, number][]) {
    if (position < array.length) target[name] = array[position] as T[keyof T];
  }
}
