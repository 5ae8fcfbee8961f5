/** Lowers a stored time that is later than `latest`. */
export function capTime<Key extends PropertyKey>(
  times: NoInfer<{ [K in Key]?: number }>,
  key: Key,
  latest: number,
): void {
  const time = times[key];
  if (time !== undefined && time > latest) times[key] = latest;
}
