import { EventExchangeCell } from '#game/events/shared/EventExchangeCell';
import { LabourDayActivityMgr } from '#game/events/treasure/LabourDayActivityMgr';
import { Item } from '#main/player/items/Item';

/** A ware of the treasure's store, paid with lucky crystals. */
export class ShopLabourDayItemCmpt extends EventExchangeCell {
  protected readonly xiaohaoId = Item.crystals;

  protected take(done: () => void, customId?: string): void {
    LabourDayActivityMgr.Instance.sendGetLabourDayShop(this.data._id, done, customId);
  }
}
