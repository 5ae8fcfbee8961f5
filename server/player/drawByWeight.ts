import type { World } from '#server/commands/command';

/** The place of the weight that is drawn; the first when there is none. */
export function drawByWeight(weights: readonly number[], chance: World['chance']): number {
  const total = weights.reduce((sum, weight) => sum + weight, 0);
  let left = chance(Math.max(1, total));
  return Math.max(
    0,
    weights.findIndex((weight) => (left -= weight) < 0),
  );
}
