/*
 * Decodes campaign results from the legacy protocol and derives the level to play next. Both a
 * full parse and a single update end in findCurrent, because either can change the highest level
 * or its victories.
 */
import { type Layout, readPositions } from '#main/player/older/records/positions';

const LAYOUT: Layout<SLevelData> = {
  id: 0,
  star: 1,
  starAwardBitmap: 2,
  totalVictoryTimes: 3,
  lastPlayTime: 4,
  defendTime: 5,
  remainHP: 6,
};

/** A level result in the legacy protocol. */
export class SLevelData {
  id = 0;
  star = 0;
  /** One bit for each collected box. */
  starAwardBitmap = 0;
  totalVictoryTimes = 0;
  lastPlayTime = 0;
  defendTime = 0;
  remainHP = 0;

  parsingData(array: readonly unknown[]): this {
    readPositions<SLevelData>(this, array, LAYOUT);
    return this;
  }

  updateStarAwardBitmap(bits: number): void {
    this.starAwardBitmap = bits;
  }
}

/** Campaign progress in the legacy protocol. */
export class SLevels {
  levels: SLevelData[] = [];
  /** The level to play next. */
  currLevel = 0;

  parsingData(arrays: readonly unknown[][]): void {
    this.levels = arrays.map((array) => new SLevelData().parsingData(array));
    this.findCurrent();
  }

  getLevelDataById(id: number): SLevelData | undefined {
    return this.levels.find((level) => level.id === id);
  }

  /**
   * Uses just the first array; an empty list changes no level. The id selects the entry to
   * refresh, and a level not held yet is appended.
   */
  updateLevelDataById(id: number, [array]: readonly unknown[][]): void {
    if (array) {
      const held = this.getLevelDataById(id);
      if (held) held.parsingData(array);
      else this.levels.push(new SLevelData().parsingData(array));
    }
    this.findCurrent();
  }

  private findCurrent(): void {
    // Sorts a copy, since sort works in place and would reorder levels.
    const [highest] = [...this.levels].sort((a, b) => b.id - a.id);
    // If the highest id is 12 with 3 victories, the next level is 13; with 0 victories it is still
    // 12. An empty list gives 0.
    this.currLevel = highest ? highest.id + (highest.totalVictoryTimes > 0 ? 1 : 0) : 0;
  }
}
