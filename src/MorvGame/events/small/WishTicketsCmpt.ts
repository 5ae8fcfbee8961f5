/*
 * Lists the wish tickets on sale and buys them through the shop manager. The node arrays run
 * parallel to the values of TicketGoods, so one index finds all the parts of a ware. Stock is
 * computed on each redraw, which happens on opening, on a new day and after a purchase.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Touch } from '#engine/Touch';
import type { Label } from '#engine/widgets/Label';
import { showStacks } from '#game/activity/tasks/showStacks';
import { demandPayment, diamonds } from '#game/city/items/purse';
import { TicketGoods } from '#game/events/small/wishRules';
import { askToBuy } from '#game/shop/payInstead';
import { ShopManager } from '#game/shop/ShopManager';
import { lang } from '#main/lang/Language';
import { itemConfigs, shopConfig } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/** Sells wish tickets: a free one each day, and more for diamonds. */
export class WishTicketsCmpt extends UICmpt {
  /** These hold one entry for each of `TicketGoods`. */
  goods: Node[] = [];
  limits: Label[] = [];
  prices: Label[] = [];
  buttons: Node[] = [];
  soldOut: Node[] = [];

  override start(): void {
    this.listen(gameEvents, 'newDay', this.show);
    this.show();
  }

  show(): void {
    // The order of the values in TicketGoods decides which slot a ware takes, so the arrays must
    // be laid out in that order.
    for (const [i, id] of Object.values(TicketGoods).entries()) {
      const { rewards, price, times } = shopConfig.GetConfig(id)!;
      // A ware with no sale on record counts as unbought: with 3 allowed, none bought leaves 3,
      // and 3 bought leaves 0, which swaps the button for the sold-out mark.
      const left = times - (ShopManager.Instance.GetItemsaleById(id)?.count ?? 0);
      showStacks(this.goods[i], rewards);
      this.limits[i].string = lang.format('wish_left', left);
      this.prices[i].string = price ? String(price) : lang.format('free');
      this.buttons[i].active = left > 0;
      this.soldOut[i].active = left <= 0;
    }
  }

  onBuy(_touch: Touch, id: string): void {
    const { price, itemID } = shopConfig.GetConfig(id)!;
    // A player who cannot pay is stopped here, before the question whether to buy.
    if (!demandPayment(diamonds(price))) return;
    askToBuy(itemConfigs.GetConfig(itemID)?.name ?? '', price, 'wishTickets', () =>
      ShopManager.Instance.BuyItem(id, 1, () => this.isValid && this.show()),
    );
  }
}
