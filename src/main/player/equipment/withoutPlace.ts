import type { Keyed } from '#main/player/records';

/** A thing's places without one of them; absent when none is left. */
export function withoutPlace<T>(places: Keyed<T> | undefined, key: string): Keyed<T> | undefined {
  const { [key]: _left, ...rest } = places ?? {};
  return Object.keys(rest).length > 0 ? rest : undefined;
}
