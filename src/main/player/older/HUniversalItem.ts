/*
 * Pairs an item id with a count, which may arrive as text or number.
 */
import { NumberUtil } from '#main/core/util/NumberUtil';

/** A number of one item. */
export class HUniversalItem {
  id: string | number = '';
  count = 0;

  fromJson({ id, count }: { id: string | number; count: number | string }): void {
    this.id = id;
    this.count = NumberUtil.stringToInt(count);
  }
}
