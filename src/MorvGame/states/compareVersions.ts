/**
 * Below 0 when `a` is older than `b`, above 0 when it is newer. An empty version equals any other;
 * of two that begin alike the longer is newer.
 */
export function compareVersions(a: string, b: string): number {
  if (!a || !b || a === b) return 0;
  const left = a.split('.');
  const right = b.split('.');
  for (const [i, part] of left.entries()) {
    const difference = (Number.parseInt(part, 10) || 0) - (Number.parseInt(right[i], 10) || 0);
    if (difference) return difference;
  }
  return right.length > left.length ? -1 : 0;
}
