/*
 * Decides whether two colliders overlap, choosing the test by shape: distance for two circles,
 * nearest edge or inside for a circle and a polygon, separating axes for two polygons. It reads
 * only the world-space fields, so both must have been placed first. Shapes that just touch count
 * as overlapping.
 */
import type { Collider } from '#engine/contact/Collider';

/** Whether the world shapes of two colliders overlap. */
export function overlap(one: Collider, two: Collider): boolean {
  const oneRound = one.corners.length === 0;
  const twoRound = two.corners.length === 0;
  if (oneRound && twoRound) {
    const dx = one.centreX - two.centreX;
    const dy = one.centreY - two.centreY;
    const reach = one.worldRadius + two.worldRadius;
    return dx * dx + dy * dy <= reach * reach;
  }
  if (oneRound) return circleMeetsCorners(one, two.corners);
  if (twoRound) return circleMeetsCorners(two, one.corners);
  // Each call tries only the edges of its first shape, so both orders are needed.
  return !isParted(one.corners, two.corners) && !isParted(two.corners, one.corners);
}

/** True if the centre is inside the polygon or an edge is within the radius. */
function circleMeetsCorners(
  { centreX: x, centreY: y, worldRadius }: Collider,
  corners: Float64Array,
): boolean {
  const reach = worldRadius * worldRadius;
  let left = 0;
  let right = 0;
  const count = corners.length;
  // Starting at the last corner makes the first edge the closing one.
  let ax = corners[count - 2];
  let ay = corners[count - 1];
  for (let i = 0; i < count; i += 2) {
    const bx = corners[i];
    const by = corners[i + 1];
    const ex = bx - ax;
    const ey = by - ay;
    const px = x - ax;
    const py = y - ay;
    const side = ex * py - ey * px;
    if (side >= 0) left++;
    if (side <= 0) right++;
    const length = ex * ex + ey * ey;
    // Position of the nearest point along the edge, clamped to its ends; a zero-length edge counts
    // as its corner.
    const share = length > 0 ? Math.max(0, Math.min(1, (px * ex + py * ey) / length)) : 0;
    const dx = px - share * ex;
    const dy = py - share * ey;
    if (dx * dx + dy * dy <= reach) return true;
    ax = bx;
    ay = by;
  }
  // Inside means on the same side of every edge, whichever way the corners wind. `count` is two
  // per corner: a square has 8 and needs 4.
  return left * 2 === count || right * 2 === count;
}

/** Separating axis test, using the edges of the first shape. */
function isParted(one: Float64Array, two: Float64Array): boolean {
  let ax = one[one.length - 2];
  let ay = one[one.length - 1];
  for (let i = 0; i < one.length; i += 2) {
    const bx = one[i];
    const by = one[i + 1];
    // Edge normal, left unnormalised since both shapes are projected on the same one.
    const nx = by - ay;
    const ny = ax - bx;
    let oneMin = Number.POSITIVE_INFINITY;
    let oneMax = Number.NEGATIVE_INFINITY;
    for (let j = 0; j < one.length; j += 2) {
      const along = one[j] * nx + one[j + 1] * ny;
      if (along < oneMin) oneMin = along;
      if (along > oneMax) oneMax = along;
    }
    let twoMin = Number.POSITIVE_INFINITY;
    let twoMax = Number.NEGATIVE_INFINITY;
    for (let j = 0; j < two.length; j += 2) {
      const along = two[j] * nx + two[j + 1] * ny;
      if (along < twoMin) twoMin = along;
      if (along > twoMax) twoMax = along;
    }
    if (oneMax < twoMin || twoMax < oneMin) return true;
    ax = bx;
    ay = by;
  }
  return false;
}
