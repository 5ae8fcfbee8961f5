/*
 * Covers the random picks, angles, plane geometry and number texts of MathUtils and MathUtil. The
 * generator is seeded before each test, so the random results repeat from run to run.
 * Distributions are measured by rolling many times and comparing shares, whereas the other results
 * are compared directly or to within a small tolerance.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { seed } from '#engine/random';
import { MathUtil } from '#main/core/util/MathUtil';
import { MathUtils } from '#main/core/util/MathUtils';

beforeEach(() => seed(1));

/** Returns the relative frequency of each result. */
function sharesOf(roll: () => unknown, times = 60_000): Record<string, number> {
  const counts: Record<string, number> = {};
  for (let i = 0; i < times; i++) {
    const key = String(roll());
    // Each roll adds its part of the whole, so the shares sum to about 1 and need no division
    // afterwards.
    counts[key] = (counts[key] ?? 0) + 1 / times;
  }
  return counts;
}

describe('chance', () => {
  it('includes both bounds, each at half the rate', () => {
    // Rounding a number between 0 and 3 gives the outer values half an interval each: 0 covers 0
    // to 0.5, a sixth of the range, and 1 covers 0.5 to 1.5, a third. One decimal of closeness
    // allows a deviation of 0.05, so an even spread of 1/4 would fail.
    const shares = sharesOf(() => MathUtils.makeRandomInt(3));
    for (const [value, share] of [1 / 6, 1 / 3, 1 / 3, 1 / 6].entries())
      expect(shares[value]).toBeCloseTo(share, 1);
    expect(Object.keys(sharesOf(() => MathUtils.makeRandomInt(5, 5), 100))).toEqual(['5']);
    const percents = Object.keys(sharesOf(() => MathUtils.makeRandom100())).map(Number);
    expect([percents.length, Math.min(...percents), Math.max(...percents)]).toEqual([100, 1, 100]);
  });

  it('picks by weight and leaves out what is excluded', () => {
    const chests = [
      { id: 1, weight: 600 },
      { id: 2, weight: 300 },
      { id: 3, weight: 100 },
    ];
    const shares = sharesOf(() => MathUtils.randomWeight(chests));
    expect([shares[1], shares[2], shares[3]].map((share) => Math.round(share * 100))).toEqual([60, 30, 10]);
    // With 1 and 3 excluded their weights no longer count, so 2 is certain; with nothing left
    // there is no result.
    expect(MathUtils.randomWeight(chests, [1, 3])).toBe(2);
    expect(MathUtils.randomWeight(chests, [1, 2, 3])).toBeUndefined();
  });

  it('takes cards out of the pool, but never one without a weight of its own', () => {
    // The added weight of 50 does not help while the base weight is 0.
    const dead = { strengthenSkillWeight: 0, strengthenSkillWeightAdd: 50 };
    const cards = [dead, { strengthenSkillWeight: 10 }, { strengthenSkillWeight: 5 }];
    // The flag removes a picked card from `cards`. Two picks use up the cards weighing 10 and 5,
    // so the third finds nothing to choose.
    const picked = [1, 2, 3].map(() => MathUtils.getWeightFromArray(cards, true));
    expect([cards, picked[2]]).toEqual([[dead], undefined]);
    expect(picked.slice(0, 2)).not.toContain(dead);
  });

  it('picks from lists and splits totals', () => {
    expect(MathUtils.getRandomFromArray([], true)).toBeUndefined();
    expect(MathUtils.getRandomFromArray(['only'])).toBe('only');
    const list = [1, 2, 3, 4];
    const taken = [0, 0].map(() => MathUtils.getRandomFromArray(list, true));
    expect([...taken, ...list].sort()).toEqual([1, 2, 3, 4]);
    expect([...MathUtils.mixArray([1, 2, 3, 4, 5])].sort()).toEqual([1, 2, 3, 4, 5]);
    // 100 does not divide evenly by 3, yet the parts must add up to exactly 100.
    expect(MathUtils.split(100, 3).reduce((sum, part) => sum + part)).toBe(100);
  });
});

describe('angles', () => {
  // Halfway from 350 to 10 is 0, not 180, because the way leads across the full turn. A fraction
  // of 2 is held at the target.
  it.each([
    [350, 10, 0.5, 0],
    [10, 350, 0.5, 0],
    [0, 180, 0.5, 90],
    [0, 90, 2, 90],
  ])('from %i to %i at %f give %i', (from, to, t, angle) => {
    expect(MathUtil.lerpAngle(from, to, t)).toBeCloseTo(angle);
  });

  it('turn by steps along the shorter way', () => {
    // From 350 the shorter way to 20 leads upwards, and 20 degrees on is 370, which reads as 10.
    // In the second call the target is nearer than the step, so the turn stops there.
    expect(MathUtil.angleTowards(350, 20, 20)).toBe(10);
    expect(MathUtil.angleTowards(0, 10, 20)).toBe(10);
  });

  // The larger difference decides: (5, 1) points along x and gives 0, (1, 5) gives 1, and the
  // negative sides give 2 and 3. Equal points have no direction and give -1.
  it.each([
    [0, 0, 0, 0, -1],
    [0, 0, 5, 1, 0],
    [0, 0, 1, 5, 1],
    [0, 0, -5, 1, 2],
    [0, 0, 1, -5, 3],
  ])('from (%i, %i) to (%i, %i) point in direction %i', (x1, y1, x2, y2, direction) => {
    expect(MathUtils.calDir(x1, y1, x2, y2)).toBe(direction);
  });
});

describe('figures', () => {
  const p = (x: number, y: number) => ({ x, y });
  const square = [p(0, 0), p(10, 0), p(10, 10), p(0, 10)];

  it('contain a point whichever way they are listed', () => {
    for (const polygon of [square, square.toReversed()]) {
      expect(MathUtils.pointInPolygon(polygon, p(5, 5))).toBe(true);
      expect(MathUtils.pointInPolygon(polygon, p(15, 5))).toBe(false);
    }
  });

  // The two functions differ on a shared end point: (10, 0) counts as meeting for the first but
  // yields no crossing point from the second. Overlap on one line counts for neither.
  it.each([
    ['cross', [p(0, 0), p(10, 10), p(0, 10), p(10, 0)], true, p(5, 5)],
    ['touch', [p(0, 0), p(10, 0), p(10, 0), p(10, 5)], true, false],
    ['lie on one line', [p(0, 0), p(10, 0), p(5, 0), p(15, 0)], false, false],
    ['are apart', [p(0, 0), p(1, 0), p(5, 5), p(6, 9)], false, false],
  ] as const)('%s', (_, [a, b, c, d], meet, crossing) => {
    expect(MathUtils.intersectToIntersect(a, b, c, d)).toBe(meet);
    expect(MathUtils.segmentsIntr(a, b, c, d)).toEqual(crossing);
  });

  it('meet a segment at any edge, the closing one too', () => {
    // The segment crosses x = 0, the edge from the last corner back to the first. The next one
    // lies wholly inside and touches no edge, so it does not count as meeting.
    expect(MathUtils.intersectToPolygon(square, [p(-5, 5), p(5, 5)])).toBe(true);
    expect(MathUtils.intersectToPolygon(square, [p(2, 5), p(5, 5)])).toBe(false);
  });

  it('curve through any number of points', () => {
    const points = [p(0, 0), p(0, 10), p(10, 10), p(10, 0)];
    // At 0.5 the four points weigh 1, 3, 3 and 1 eighths: x is (30 + 10) / 8 = 5 and y is (30 +
    // 30) / 8 = 7.5.
    expect(MathUtils.getBezier(points, 0.5)).toEqual({ x: 5, y: 7.5, z: 0 });
    expect(MathUtils.getBezier(points.slice(0, 3), 0.25)).toEqual(
      MathUtil.twoBezier(0.25, points[0], points[1], points[2]),
    );
  });

  it('turn as grids', () => {
    const grid = [
      [1, 2],
      [3, 4],
    ];
    expect(MathUtils.turnRight(grid)).toEqual([
      [3, 1],
      [4, 2],
    ]);
    expect(MathUtils.turnLeft(MathUtils.turnRight(grid))).toEqual(grid);
  });
});

describe('numbers as texts', () => {
  // Halves go towards positive infinity, so 2.5 gives 3 and -2.5 gives -2. The binary value of
  // 1.005 lies just below it, which is why it rounds down to 1.
  it.each([
    [1.005, 2, 1],
    [2.5, 0, 3],
    [-2.5, 0, -2],
    [12.345, 2, 12.35],
  ])('%f rounds at %i decimals to %f', (value, decimals, rounded) => {
    expect(MathUtils.fixedRound(value, decimals)).toBe(rounded);
  });

  it('are cut, grouped and filled with zeros', () => {
    expect(MathUtils.fixed(1.999, 2)).toBe('1.99');
    // JavaScript writes this number as 1e-7, so cutting its plain text at a decimal point would go
    // wrong.
    expect(MathUtils.fixed(1e-7, 3)).toBe('0.000');
    expect(MathUtils.fixed(2, 2)).toBe('2.00');
    expect([1234567.891, 999, null].map(MathUtils.toLocaleString)).toEqual(['1,234,567.891', '999', null]);
    expect([MathUtils.fix1(7, 4), MathUtils.fix1(12345, 4)]).toEqual(['0007', '12345']);
  });
});
