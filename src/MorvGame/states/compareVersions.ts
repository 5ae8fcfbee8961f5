/**
 * Returns a negative number if `a` is older than `b`, a positive one if it is newer. An empty version equals
 * any other. If one version is a prefix of the other, the longer is newer.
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
