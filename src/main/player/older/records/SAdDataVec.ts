/**
 * Turns positional ad tuples into records that can be looked up by ad id.
 */
export interface SAdData {
  adId: number;
  finishTimes: number;
  lastPlayTime: number;
}

export type AdArray = readonly [adId: number, finishTimes: number, lastPlayTime: number];

/** Watched ads in the legacy protocol. */
export class SAdDataVec {
  readonly adDataVec = new Map<number, SAdData>();

  parsingData(arrays: readonly AdArray[]): void {
    // The map is not cleared first: an ad listed again replaces its record, and the others stay.
    for (const [adId, finishTimes, lastPlayTime] of arrays) {
      this.adDataVec.set(adId, { adId, finishTimes, lastPlayTime });
    }
  }

  getAdDataById(id: number): SAdData | undefined {
    return this.adDataVec.get(id);
  }
}
