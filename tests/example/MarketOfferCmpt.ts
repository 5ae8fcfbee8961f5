/*
 * Shows one offer and buys it on a tap. start() draws the offer from _params, and onBuy() checks
 * the payment, posts the offer's id and then runs the callback given by the list.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { showStacks } from '#game/activity/tasks/showStacks';
import { demandPayment, diamonds } from '#game/city/items/purse';
import { postOnce } from '#main/net/spendGuard';
import { itemConfigs } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';
import type { Offer } from '#tests/example/contracts';

/** One offer. Calls back after a purchase. */
export class MarketOfferCmpt extends UICmpt {
  declare _params: Offer;
  itemName: Label;
  goods: Node;
  price: Label;

  override start(): void {
    const { itemId, count, price } = this._params;
    // An item without a config gets an empty name instead of an exception.
    this.itemName.string = itemConfigs.GetConfig(itemId)?.name ?? '';
    this.price.string = String(price);
    showStacks(this.goods, [{ id: itemId, count }]);
  }

  onBuy(): void {
    const { id, price } = this._params;
    if (!demandPayment(diamonds(price))) return;
    postOnce('market_buy', { id }, () => {
      // The reply may come after the cell is destroyed, so the callback is skipped then.
      if (this.isValid) this.fun?.call(this.target);
    });
  }
}
