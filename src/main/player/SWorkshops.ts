/*
 * Unpacks positional workshop tuples into objects held in a map by numeric type, which lookups
 * read until the next parse replaces them all.
 */
import { NumberUtil } from '#main/core/NumberUtil';
import type { Keyed } from '#main/player/records';
import type { SWorkshopData } from '#main/player/SWorkshopData';

type WorkshopArray = readonly [level: number, upgradeTime: number, outputNum: number, outputTime: number];

/** The workshops of the older protocol, by type. */
export class SWorkshops {
  readonly workshops = new Map<number, SWorkshopData>();

  parsingData(arrays: Keyed<WorkshopArray>): void {
    this.workshops.clear();
    for (const [key, [level, upgradeTime, outputNum, outputTime]] of Object.entries(arrays)) {
      // Object keys arrive as strings, and a Map treats "3" and 3 as different keys, so lookups by
      // number need this conversion.
      const type = NumberUtil.stringToInt(key);
      this.workshops.set(type, { type, level, upgradeTime, outputNum, outputTime });
    }
  }

  getWorkshopByType(type: number): SWorkshopData | undefined {
    return this.workshops.get(type);
  }
}
