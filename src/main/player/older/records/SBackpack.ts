import { type BackpackArray, SBackpackData } from '#main/player/older/records/SBackpackData';

/** The legacy protocol's bag. */
export class SBackpack {
  readonly items = new Map<number, SBackpackData>();

  parsingData(arrays: readonly BackpackArray[]): void {
    for (const array of arrays) this.items.set(array[0], new SBackpackData().parsingData(array));
  }

  getItemById(id: number): SBackpackData | undefined {
    return this.items.get(id);
  }

  /** Adds to an existing item. If the item is new, creates and returns it. */
  syncItemData([, id, amount]: readonly [kind: number, id: number, amount: number]):
    | SBackpackData
    | undefined {
    const held = this.items.get(id);
    if (!held) return this.add([id, amount]);
    held.count.setNewData(held.count.value + amount);
    return undefined;
  }

  /** Overwrites an existing item. If the item is new, creates and returns it. */
  notifyItemData(array: BackpackArray): SBackpackData | undefined {
    const held = this.items.get(array[0]);
    if (!held) return this.add(array);
    held.parsingData(array);
    return undefined;
  }

  lockGemstone(id: number, isLock: boolean): void {
    this.items.get(id)?.isLock.setNewData(isLock);
  }

  private add(array: BackpackArray): SBackpackData {
    const item = new SBackpackData().parsingData(array);
    this.items.set(item.id, item);
    return item;
  }
}
