/*
 * Keeps the legacy workshops by type. The type is the key of the received record and not part of
 * the array, so parsing converts it to a number and also stores it in the entry.
 */
import { NumberUtil } from '#main/core/util/NumberUtil';
import type { SWorkshopData } from '#main/player/older/records/SWorkshopData';
import type { Keyed } from '#main/player/records';

type WorkshopArray = readonly [level: number, upgradeTime: number, outputNum: number, outputTime: number];

/** The legacy protocol's workshops, by type. */
export class SWorkshops {
  readonly workshops = new Map<number, SWorkshopData>();

  parsingData(arrays: Keyed<WorkshopArray>): void {
    // Workshops missing from the new record are dropped.
    this.workshops.clear();
    for (const [key, [level, upgradeTime, outputNum, outputTime]] of Object.entries(arrays)) {
      const type = NumberUtil.stringToInt(key);
      this.workshops.set(type, { type, level, upgradeTime, outputNum, outputTime });
    }
  }

  getWorkshopByType(type: number): SWorkshopData | undefined {
    return this.workshops.get(type);
  }
}
