/** Returns an object with one value per slot or plan number. */
export const keyed = <T>(keys: readonly number[], value: (key: number) => T): Record<string, T> =>
  Object.fromEntries(keys.map((key) => [key, value(key)]));
