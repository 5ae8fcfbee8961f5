/*
 * Gives the shared gift cell its product type, and claims a gift through the Faire's manager by
 * the id of its row.
 */
import { YrjActivityMgr } from '#game/events/darkmoon/YrjActivityMgr';
import { EventGiftCell } from '#game/events/shared/EventGiftCell';
import { ProductType } from '#main/net/contracts/orders';

/** A gift of the Darkmoon Faire. */
export class ShopYrjItemNewCmpt extends EventGiftCell {
  protected readonly productType = ProductType.DarkMoonShop;

  protected take(done: () => void): void {
    YrjActivityMgr.Instance.sendGetDarkShop(this.data._id, done);
  }
}
