/*
 * Fills the bag grid with the player's items and shows or hides it. `setView` creates the grid, so
 * it must come before `updateItems`, which has to be called again after the items change.
 */
import type { Node } from '#engine/Node';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { BagGrid } from '#game/equip/page/BagGrid';
import type { UIBagView } from '#game/equip/page/UIBagView';
import type { ItemCountData } from '#main/player/items/ItemCountData';
import { ItemManager } from '#main/player/items/ItemManager';
import { UIe } from '#main/ui/RES';

/** Lists the items that the player holds. */
export class UIBagCtrl {
  private view: UIBagView;
  private grid: BagGrid<ItemCountData>;

  setView(view: UIBagView): void {
    this.view = view;
    this.grid = new BagGrid(view.node, UIe.Prefab.item, showItem);
  }

  updateScrollActive(visible: boolean): void {
    this.view.node.active = visible;
  }

  updateItems(): void {
    // Items with a count of 0 may still be listed, so they are dropped here.
    this.grid.show(ItemManager.Instance.GetItemsInBag().filter(({ count }) => count > 0));
  }
}

function showItem(node: Node, { id, count }: ItemCountData): void {
  const cell = node.getComponent(ItemCmpt)!;
  cell.getNum = count;
  cell.type = ItemManager.Instance.GetItemType(id) ?? 0;
  cell.isShowP_e = false;
  cell.initParams(id, true);
  // A new cell is bound before it enters the scene and starts by itself later. A recycled one has
  // already started, so it is started again by hand to draw the new item.
  if (cell.isStarted) cell.start();
}
