/** Plain geometry on lists of points, y downwards. */

export type Point = readonly [x: number, y: number];
/**
 * `crescents`, `subdivide` and `clip` read such a list as a closed ring: they join the last point
 * to the first by index, so the start need not be repeated at the end.
 */
export type Points = readonly Point[];

export interface Bounds {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** Distance between the points of a parsed path. */
const STEP = 2.5;
/**
 * Points that each command takes per segment, thus half its count of numbers. Z is handled on its
 * own, and any other letter finds no entry and makes `parsePath` throw.
 */
const NODES: Readonly<Record<string, number>> = { M: 1, L: 1, Q: 2, C: 3 };

/** Evaluates a Bézier curve of any degree in one dimension. */
export function bezier(nodes: readonly number[], t: number): number {
  const values = [...nodes];
  for (let count = values.length - 1; count > 0; count--) {
    // Each pass blends neighbours and leaves one value fewer (de Casteljau). Going upwards in
    // place works because `values[i + 1]` still holds the previous pass's value. For [0, 10, 20]
    // at t = 0.5 the passes give 5, 15 and then 10.
    for (let i = 0; i < count; i++) values[i] += (values[i + 1] - values[i]) * t;
  }
  return values[0];
}

/** Parses one run of the absolute commands M, L, Q, C and Z into evenly spaced points. */
export function parsePath(path: string): Points {
  const points: Point[] = [];
  // The letters leave out E and e, so an exponent as in `1e-3` stays part of its number.
  for (const [, command, text] of path.matchAll(/([A-DF-Za-df-z])([^A-DF-Za-df-z]*)/g)) {
    const numbers =
      command === 'Z'
        ? points[0]
        : text
            .trim()
            .split(/[\s,]+/)
            .map(Number);
    const count = command === 'Z' ? 1 : NODES[command];
    // A command without numbers fails here too: its empty text becomes the single number 0, which
    // is no full pair. A C with 8 numbers fails because 8 % 6 is 2.
    if (!count || numbers.length % (2 * count) || numbers.some(Number.isNaN)) {
      throw new Error(`Cannot read "${command}${text.trim()}" in the path "${path}"`);
    }
    for (let at = 0; at < numbers.length; at += 2 * count)
      addCurve(points, numbers.slice(at, at + 2 * count));
  }
  return points;
}

function addCurve(points: Point[], numbers: readonly number[]): void {
  const from = points.at(-1);
  // The very first command only sets the starting point. A later M has a point to start from and
  // is drawn as a line, just like L.
  if (!from) {
    points.push([numbers[0], numbers[1]]);
    return;
  }
  const xs = [from[0], ...numbers.filter((_, i) => i % 2 === 0)];
  const ys = [from[1], ...numbers.filter((_, i) => i % 2 === 1)];
  let length = 0;
  for (let i = 1; i < xs.length; i++) length += Math.hypot(xs[i] - xs[i - 1], ys[i] - ys[i - 1]);
  // The length is measured along the control points, so it is never shorter than the curve. A line
  // of 10 gets 4 steps, while a curve measuring 10 gets 8, as small curves need finer steps to
  // look round. Length 0 adds no point, so Z after an already closed path changes nothing.
  const steps = Math.ceil(length / STEP) * (xs.length > 2 && length < 30 ? 2 : 1);
  for (let i = 1; i <= steps; i++) points.push([bezier(xs, i / steps), bezier(ys, i / steps)]);
}

export function boundsOf(outlines: readonly Points[]): Bounds {
  // Without any points these values survive, and the width and height come out as -Infinity.
  let [left, top, right, bottom] = [Infinity, Infinity, -Infinity, -Infinity];
  for (const points of outlines) {
    for (const [x, y] of points) {
      if (x < left) left = x;
      if (x > right) right = x;
      if (y < top) top = y;
      if (y > bottom) bottom = y;
    }
  }
  return { left, top, width: right - left, height: bottom - top };
}

/** Drops the points that lie within `tolerance` of the line through their neighbours (Douglas–Peucker). */
export function simplify(points: Points, tolerance = 0.06): Points {
  if (points.length < 5) return points;
  const kept: Point[] = [];
  const split = (from: number, to: number): void => {
    const [ax, ay] = points[from];
    const [dx, dy] = [points[to][0] - ax, points[to][1] - ay];
    // The ends of a closed outline may coincide. The 1 then avoids a division by zero, and
    // distances are measured from that one point.
    const squared = dx * dx + dy * dy || 1;
    let farthest = -1;
    let most = tolerance * tolerance;
    for (let i = from + 1; i < to; i++) {
      const x = points[i][0] - ax;
      const y = points[i][1] - ay;
      const t = Math.max(0, Math.min(1, (x * dx + y * dy) / squared));
      const distance = (x - t * dx) ** 2 + (y - t * dy) ** 2;
      if (distance <= most) continue;
      farthest = i;
      most = distance;
    }
    // A span adds only its first point, because its last one is the first of the next span. The
    // very last point is therefore appended after the recursion.
    if (farthest < 0) kept.push(points[from]);
    else {
      split(from, farthest);
      split(farthest, to);
    }
  };
  split(0, points.length - 1);
  return [...kept, points[points.length - 1]];
}

/**
 * Returns the crescents inside a polygon along the edges where the given direction points inwards. They are
 * `depth` thick, but never cover more than `share` of the distance across.
 */
export function crescents(polygon: Points, [dx, dy]: Point, depth: number, share: number): Points[] {
  // Coordinates in a frame turned to the direction: a ray along it keeps `across` constant while
  // `along` grows. The direction must have length 1, or the differences in `along` are no true
  // distances.
  const across = polygon.map(([x, y]) => x * dy - y * dx);
  const along = polygon.map(([x, y]) => x * dx + y * dy);
  const reachAt = (x: number, y: number): number => {
    const u = x * dy - y * dx;
    const v = x * dx + y * dy;
    let exits = 0;
    let nearest = Infinity;
    for (let i = 0, j = polygon.length - 1; i < polygon.length; j = i++) {
      // Comparing both ends with the same `>` counts a corner on the ray once and skips edges
      // parallel to it, which would divide by zero below.
      if (across[i] > u === across[j] > u) continue;
      const distance = along[j] + ((along[i] - along[j]) * (u - across[j])) / (across[i] - across[j]) - v;
      // Ignores the edge on which the point itself lies.
      if (distance <= 0.01) continue;
      exits++;
      if (distance < nearest) nearest = distance;
    }
    // An odd number of exits means that the ray starts out inside the polygon. With a depth of 10,
    // a share of 0.3 and 20 to the far side, the reach is 6.
    return exits % 2 ? Math.min(depth, nearest * share) : 0;
  };
  const edge = subdivide(polygon);
  const reaches = edge.map(([x, y]) => reachAt(x, y));
  // Starting at a point without reach keeps a crescent from being split where the list wraps
  // around. The loop visits this point again at the end to close the last crescent.
  const start = reaches.indexOf(0);
  const found: Points[] = [];
  let outer: Point[] = [];
  let inner: Point[] = [];
  for (let step = 0; start >= 0 && step <= edge.length; step++) {
    const i = (start + step) % edge.length;
    outer.push(edge[i]);
    if (reaches[i]) inner.push([edge[i][0] + dx * reaches[i], edge[i][1] + dy * reaches[i]]);
    else {
      if (inner.length) found.push(simplify([...outer, ...inner.reverse()]));
      // The point without reach ends one crescent and is also the tip of the next, so it is
      // carried over.
      outer = [edge[i]];
      inner = [];
    }
  }
  return found;
}

/** Adds points along the long edges of a polygon, and close to their ends so that corners stay sharp. */
function subdivide(polygon: Points): Points {
  return polygon.flatMap(([ax, ay], i) => {
    const [bx, by] = polygon[(i + 1) % polygon.length];
    const steps = Math.ceil(Math.hypot(bx - ax, by - ay) / STEP);
    // Leaves out 1, since the next edge begins there. An edge of length 0 yields no points, which
    // removes repeated corners.
    const shares = Array.from({ length: steps }, (_, step) => step / steps);
    if (steps > 2) shares.splice(1, 0, 0.002);
    if (steps > 2) shares.push(0.998);
    return shares.map((t): Point => [ax + (bx - ax) * t, ay + (by - ay) * t]);
  });
}

/** Returns the part of a polygon that lies inside a convex one (Sutherland–Hodgman). */
export function clip(polygon: Points, convex: Points): Points {
  const next = (points: Points, i: number) => points[(i + 1) % points.length];
  // Twice the signed area. Its sign lets the convex polygon run either way round.
  const area = convex.reduce((sum, [x, y], i) => sum + x * next(convex, i)[1] - y * next(convex, i)[0], 0);
  return convex.reduce((points: Points, [ax, ay], corner) => {
    const [bx, by] = next(convex, corner);
    const side = ([x, y]: Point) => Math.sign(area) * ((bx - ax) * (y - ay) - (by - ay) * (x - ax));
    return points.flatMap((from, i): Points => {
      const to = next(points, i);
      const [a, b] = [side(from), side(to)];
      const kept = a >= 0 ? [from] : [];
      if (a >= 0 === b >= 0) return kept;
      // The two sides differ in sign here, so the divisor is never 0. With a = 3 and b = -1 the
      // cut lies at 0.75 of the way.
      const t = a / (a - b);
      return [...kept, [from[0] + (to[0] - from[0]) * t, from[1] + (to[1] - from[1]) * t]];
    });
  }, polygon);
}
