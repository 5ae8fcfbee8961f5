import type { HItems } from '#main/player/items/HItems';
import { ItemManager } from '#main/player/items/ItemManager';
import { Morv } from '#main/player/Morv';
import type { ItemList } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';

/** Item counts by id, exposed as `Morv.itemSystem`. */
export class ItemSystem {
  private held: HItems;

  constructor() {
    Morv.itemSystem = this;
  }

  init(): void {
    this.held = SPlayer.Inst.hItems;
  }

  getItemCountById(id: string | number): number {
    return ItemManager.Instance.GetItemCount(id);
  }

  /** Sets new totals without counting them as rewards. */
  updateItem(list: ItemList): void {
    this.held.setTotals(list);
  }
}
