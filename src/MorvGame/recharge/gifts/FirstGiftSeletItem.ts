/*
 * Shows an item's name and cell as an option, and passes a tap on the cell to the owner's
 * callback.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { Toggle } from '#engine/widgets/Toggle';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { ShopManager } from '#game/shop/ShopManager';
import { itemConfigs } from '#main/tables/initConfig';
import { UICell } from '#main/ui/UICell';

/** One option of a choice of items. It calls back when it is chosen. */
export class FirstGiftSeletItem extends UICell {
  declare _params: string;
  lb_name: Label;
  itemContent: Node;

  override start(): void {
    const id = this._params;
    this.lb_name.string = itemConfigs.GetConfig(id)?.name ?? '';
    ShopManager.Instance.showAllItem(this.itemContent, { id, count: 1 }, undefined, null, false, (cell) => {
      // The tap handler is attached when the cell is handed over, and only to an `ItemCmpt`.
      if (cell instanceof ItemCmpt) cell.init(this.onChosen, this);
    });
  }

  onChosen(): void {
    // The owner records the choice first, and the toggle is switched on afterwards.
    this.fun?.call(this.target);
    this.getComponent(Toggle)!.setSilently(true);
  }
}
