import type { World } from '#server/commands/command';

/** Returns the index of a weighted random pick, or 0 if there are no weights. */
export function drawByWeight(weights: readonly number[], chance: World['chance']): number {
  const total = weights.reduce((sum, weight) => sum + weight, 0);
  let left = chance(Math.max(1, total));
  return Math.max(
    0,
    weights.findIndex((weight) => (left -= weight) < 0),
  );
}

/** Returns one of the entries, drawn by their own weights. */
export function pickByWeight<T extends { weight: number }>(
  entries: readonly T[],
  chance: World['chance'],
): T {
  const weights = entries.map(({ weight }) => weight);
  return entries[drawByWeight(weights, chance)];
}
