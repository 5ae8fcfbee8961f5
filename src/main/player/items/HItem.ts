/*
 * Wraps an item record in a stack whose count can be observed.
 */
import { NumberUtil } from '#main/core/util/NumberUtil';
import type { ItemRecord } from '#main/player/records';
import { ValueEx } from '#main/player/ValueEx';

/** A stack of one item owned by the player. */
export class HItem {
  readonly id: string;
  readonly count: ValueEx<number>;

  constructor(record: ItemRecord) {
    this.id = record.id;
    this.count = new ValueEx(HItem.countOf(record));
  }

  /**
   * Used wherever a record is compared with a held count, so that both sides are parsed alike.
   */
  static countOf(record: ItemRecord): number {
    return NumberUtil.stringToInt(record.count);
  }

  updateData(record: ItemRecord): void {
    this.count.setNewData(HItem.countOf(record));
  }
}
