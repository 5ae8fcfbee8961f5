/*
 * Counts ad views by id, starting from the received record. Its keys are strings, so they are
 * converted to the numbers used for lookups.
 */
import { NumberUtil } from '#main/core/util/NumberUtil';
import type { Keyed } from '#main/player/records';

/** Today's ad view counts, by `ADID`. */
export class AdList {
  readonly values = new Map<number, number>();

  constructor(list: Keyed<{ count: number }> = {}) {
    for (const [id, { count }] of Object.entries(list)) {
      this.values.set(NumberUtil.stringToInt(id), NumberUtil.stringToInt(count));
    }
  }

  updateADCount(id: number, amount: number): void {
    // An id not counted yet starts from 0.
    this.values.set(id, this.getAdCount(id) + amount);
  }

  getAdCount(id: number): number {
    return this.values.get(id) ?? 0;
  }
}
