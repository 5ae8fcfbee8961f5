/** Yields every entry once, in random order, without copying the list. Each step is O(1), so stop early. */
export function* shuffled<T>(entries: readonly T[], chance: (count: number) => number): Generator<T> {
  const swapped = new Map<number, T>();
  for (let next = 0; next < entries.length; next++) {
    const drawn = next + chance(entries.length - next);
    yield swapped.get(drawn) ?? entries[drawn];
    swapped.set(drawn, swapped.get(next) ?? entries[next]);
  }
}
