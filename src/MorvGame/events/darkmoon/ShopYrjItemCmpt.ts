import { YrjActivityMgr } from '#game/events/darkmoon/YrjActivityMgr';
import { EventExchangeCell } from '#game/events/shared/EventExchangeCell';
import { Item } from '#main/player/items/Item';

/** A ware of the Faire's shop, paid with magic wands. */
export class ShopYrjItemCmpt extends EventExchangeCell {
  protected readonly xiaohaoId = Item.wands;

  protected take(done: () => void, customId?: string): void {
    YrjActivityMgr.Instance.sendGetDarkShop(this.data._id, done, customId);
  }
}
