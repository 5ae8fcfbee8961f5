import { YrjActivityMgr } from '#game/events/darkmoon/YrjActivityMgr';
import { EventExchangeCell } from '#game/events/shared/EventExchangeCell';
import { WAND } from '#main/net/contracts/darkmoon';

/** A ware of the circus's shop, paid with magic wands. */
export class ShopYrjItemCmpt extends EventExchangeCell {
  protected readonly xiaohaoId = WAND;

  protected take(done: () => void, customId?: string): void {
    YrjActivityMgr.Instance.sendGetDarkShop(this.data._id, done, customId);
  }
}
