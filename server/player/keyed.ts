/** Returns a record with one value for each slot or plan number. */
export const keyed = <T>(keys: readonly number[], value: (key: number) => T): Record<string, T> =>
  Object.fromEntries(keys.map((key) => [key, value(key)]));
