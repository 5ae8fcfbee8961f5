/*
 * Small list helpers, some of which change the list they are given while others return a new one.
 * `fisherYatesShuffle` and `removeItem` work in place; the copying, merging and deduplicating
 * helpers leave their input untouched.
 */
import { random, randomInt } from '#engine/random';
import { looseEquals } from '#main/core/util/looseEquals';

export class ArrayUtil {
  /** Shuffles in place. */
  static fisherYatesShuffle<T>(list: T[]): T[] {
    for (let k = list.length; k > 0; k--) {
      const j = randomInt(0, k);
      [list[j], list[k - 1]] = [list[k - 1], list[j]];
    }
    return list;
  }

  static getRandomValueInArray<T>(list: readonly T[]): T | undefined {
    // An empty list gives undefined. With 5 items, a draw of 0.7 gives floor(3.5), index 3.
    return list[Math.floor(random() * list.length)];
  }

  /**
   * Removes the first match only; later duplicates stay.
   */
  static removeItem<T>(list: T[], value: unknown): void {
    const at = list.findIndex((item) => looseEquals(item, value));
    if (at >= 0) list.splice(at, 1);
  }

  static getValueInArray<T>(index: number, list: readonly T[] | null | undefined, fallback: T): T {
    // An entry that is itself null or undefined is returned as it is, not replaced by the
    // fallback.
    return list && index < list.length ? list[index] : fallback;
  }

  /** Removes duplicates, keeping the first. A number and its string form count as equal. */
  static noRepeated<T>(list: readonly T[]): T[] {
    const kept: T[] = [];
    for (const item of list) if (!kept.some((other) => looseEquals(other, item))) kept.push(item);
    return kept;
  }

  static copy2DArray<T>(grid: readonly (readonly T[])[]): T[][] {
    // Rows are copied but cells are shared, so changing an object in a cell shows in both grids.
    return grid.map((row) => [...row]);
  }

  static confound<T>(list: readonly T[]): T[] {
    return ArrayUtil.fisherYatesShuffle([...list]);
  }

  static flattening(list: readonly unknown[]): unknown[] {
    return list.flat(Number.POSITIVE_INFINITY);
  }

  static combineArrays<T>(a: readonly T[], b: readonly T[]): T[] {
    return [...a, ...b];
  }
}
