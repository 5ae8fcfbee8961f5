import { randomInt } from '#engine/random';

/** Picks an item by weight. Returns undefined if no item has any weight. */
export function drawWeighted<T>(items: readonly T[], weightOf: (item: T) => number): T | undefined {
  let total = 0;
  for (const item of items) total += weightOf(item);
  let left = randomInt(0, total);
  for (const item of items) {
    left -= weightOf(item);
    if (left < 0) return item;
  }
  return undefined;
}
