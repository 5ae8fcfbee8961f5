export function median(values: readonly number[]): number {
  return quantile(values, 0.5);
}

/** Returns the value that this share of the values lies below. */
export function quantile(values: readonly number[], share: number): number {
  return values.toSorted((a, b) => a - b)[Math.floor(values.length * share)];
}
