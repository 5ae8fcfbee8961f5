/*
 * Holds the campaign results by level id and answers questions about all of them together. A full
 * update rebuilds the map with new HLevelData objects, while the single-level updates change the
 * held ones, so references outlast only the latter.
 */
import { NumberUtil } from '#main/core/util/NumberUtil';
import { HLevelData } from '#main/player/progress/HLevelData';
import type { Keyed, LevelRecord } from '#main/player/records';

/** The player's results in the campaign. */
export class HPVE {
  readonly levels = new Map<number, HLevelData>();

  constructor(part: Keyed<LevelRecord>) {
    this.updateData(part);
  }

  updateData(part: Keyed<LevelRecord> = {}): void {
    this.levels.clear();
    for (const record of Object.values(part)) {
      const level = new HLevelData();
      level.parsingData(record);
      this.levels.set(level.levelId, level);
    }
  }

  /** An existing level is updated in place. */
  updateOneLevel(record: LevelRecord): HLevelData | undefined {
    const id = NumberUtil.stringToInt(record.levelId);
    // Ids of 0 or below are refused, so nothing is stored for them.
    if (id <= 0) return undefined;
    const level = this.levels.get(id) ?? new HLevelData();
    level.updateData(record);
    this.levels.set(id, level);
    return level;
  }

  getLevelDataById(id: number): HLevelData | undefined {
    return this.levels.get(id);
  }

  /** Marks box 1, 2 or 3 of the level as collected. */
  updateLevelDataById(id: number, box: number): void {
    const level = this.levels.get(id);
    if (!level) return;
    if (box === 1) level.pickReward1 = true;
    else if (box === 2) level.pickReward2 = true;
    else if (box === 3) level.pickReward3 = true;
  }

  getMaxLevel(): number {
    // The 0 covers an empty map, for which Math.max would otherwise give -Infinity.
    return Math.max(0, ...this.levels.keys());
  }

  allLevelBoxHasGot(): boolean {
    // A level with 2 stars needs boxes 1 and 2 collected, and one with 0 stars needs none. An
    // empty map also gives true.
    return Array.from(this.levels.values()).every((level) => level.isCollected);
  }
}
