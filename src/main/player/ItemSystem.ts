/*
 * Gives callers item counts through ItemManager and merges new totals into a map of HItem entries,
 * which init takes from SPlayer.
 */
import { HItem } from '#main/player/HItem';
import { ItemManager } from '#main/player/ItemManager';
import { Morv } from '#main/player/Morv';
import type { ItemList } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';

/** The player's items for older callers. */
export class ItemSystem {
  private items: Map<string, HItem> = new Map();

  constructor() {
    Morv.itemSystem = this;
  }

  /**
   * SPlayer must have built its hItems first, or this throws. Until it runs, updateItem fills the
   * private map created above.
   */
  init(): void {
    this.items = SPlayer.Inst.hItems.items;
  }

  getItemCountById(id: string | number): number {
    return ItemManager.Instance.GetItemCount(id);
  }

  /** Takes new totals without counting them as rewards. */
  updateItem(list: ItemList): void {
    for (const [id, record] of Object.entries(list)) {
      const held = this.items.get(id);
      if (held) held.updateData(record);
      else this.items.set(id, new HItem(record));
    }
  }
}
