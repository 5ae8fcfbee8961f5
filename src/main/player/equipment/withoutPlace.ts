import type { Keyed } from '#main/player/records';

/** Returns `places` without `key`, or undefined if none remain. */
export function withoutPlace<T>(places: Keyed<T> | undefined, key: string): Keyed<T> | undefined {
  const { [key]: _left, ...rest } = places ?? {};
  return Object.keys(rest).length > 0 ? rest : undefined;
}
