/*
 * Lists the offers of one edition that are bought with lucky crystals, above the player's current
 * count of them. A change of items refreshes the count alone, while a change of the events either
 * redraws the list or closes the store.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { offersOfEdition } from '#game/events/shared/eventOffers';
import { LabourDayActivityMgr } from '#game/events/treasure/LabourDayActivityMgr';
import { ShopLabourDayItemCmpt } from '#game/events/treasure/ShopLabourDayItemCmpt';
import { fillCells } from '#game/shop/RowCell';
import { TreasureShop } from '#main/net/contracts/treasure';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { UICmpt } from '#main/ui/UICmpt';

/** The store that takes lucky crystals. Its parameter is the event's edition. */
export class LabourDayItembuyCmpt extends UICmpt {
  /**
   * Compared strictly with the record's `activityId`, so it has to be a number and not its text.
   */
  declare _params: number;
  item2Num: Label;
  list: Node;
  itemPrefab: Prefab;

  override start(): void {
    this.listen(gameEvents, 'ITEM_MODIFIED', this.updateItems);
    this.listen(gameEvents, 'customActivitiesFiled', this.follow);
    this.show();
  }

  show(): void {
    this.updateItems();
    fillCells(this.list, offersOfEdition(TreasureShop.crystals, this._params), [
      this.itemPrefab,
      ShopLabourDayItemCmpt,
    ]);
  }

  updateItems(): void {
    this.item2Num.string = ItemManager.Instance.GetItemCountString(Item.crystals);
  }

  private follow(): void {
    // The store belongs to the edition it was opened for. If another one has begun, or the record
    // is gone, its offers no longer apply and it closes.
    if (LabourDayActivityMgr.Instance.getData()?.activityId === this._params) this.show();
    else this.doClose();
  }
}
