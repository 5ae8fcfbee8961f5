/*
 * Supplies the shared gift cell with the product type of its orders and with the request that
 * takes a gift by its row's id.
 */
import { EventGiftCell } from '#game/events/shared/EventGiftCell';
import { LabourDayActivityMgr } from '#game/events/treasure/LabourDayActivityMgr';
import { ProductType } from '#main/net/contracts/orders';

/** A gift of the lucky treasure. */
export class ShopLabourDayItemNewCmpt extends EventGiftCell {
  protected readonly productType = ProductType.LuckyTreasureShop;

  protected take(done: () => void): void {
    LabourDayActivityMgr.Instance.sendGetLabourDayShop(this.data._id, done);
  }
}
