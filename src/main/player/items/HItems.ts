import { Core } from '#main/core/Core';
import { HItem } from '#main/player/items/HItem';
import { Item } from '#main/player/items/Item';
import type { ItemList } from '#main/player/records';

/** The amount of an item gained. */
export interface ItemGain {
  id: string;
  count: number;
}

/** The player's items, and the gains from the last response. */
export class HItems {
  readonly items = new Map<string, HItem>();
  /** Read by reward screens, some of which also append to it or clear it. */
  cacheRewards: ItemGain[] = [];

  constructor(list: ItemList) {
    this.readRecord(list);
  }

  /** Applies a new record without counting any rewards. Existing items are updated in place. */
  readRecord(list: ItemList = {}): void {
    this.cacheRewards = [];
    for (const [id, item] of this.items) if (!list[id]) item.count.setNewData(0);
    this.setTotals(list);
  }

  /** Sets new totals without counting them as rewards. */
  setTotals(list: ItemList): void {
    for (const [id, record] of Object.entries(list)) this.getItemById(id, true).updateData(record);
  }

  /** Without `gained`, all that the counts have risen by is taken for a reward. */
  updateData(list: ItemList, gained?: ItemList): void {
    const isRecovery = this.isStaminaTick(list);
    this.cacheRewards = [];
    for (const record of Object.values(list)) this.take(record);
    if (gained) this.cacheRewards = Object.values(gained).map(({ id, count }) => ({ id, count }));
    else if (isRecovery) this.cacheRewards = [];
    Core.message.dispatchEvent('ItemManagerUpdateItemsCopy', { items: list });
  }

  getItemById(id: string, create: true): HItem;
  getItemById(id: string, create?: boolean): HItem | undefined;
  getItemById(id: string, create = false): HItem | undefined {
    let item = this.items.get(id);
    if (!item && create) {
      item = new HItem({ id, count: 0 });
      this.items.set(id, item);
    }
    return item;
  }

  private take(record: ItemList[string]): void {
    const held = this.items.get(record.id);
    if (!held) {
      const item = new HItem(record);
      this.items.set(record.id, item);
      this.cacheRewards.push({ id: record.id, count: item.count.value });
      return;
    }
    const before = held.count.value;
    const gain = HItem.countOf(record) - before;
    if (gain > 0) this.cacheRewards.push({ id: record.id, count: gain });
    held.updateData(record);
  }

  /** A single point of regenerated stamina doesn't count as a reward. */
  private isStaminaTick(list: ItemList): boolean {
    const ids = Object.keys(list);
    const held = this.items.get(Item.stamina);
    if (ids.length !== 1 || ids[0] !== Item.stamina || !held) return false;
    return HItem.countOf(list[ids[0]]) === held.count.value + 1;
  }
}
