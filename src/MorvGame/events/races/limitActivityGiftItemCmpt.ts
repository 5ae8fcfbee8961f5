/*
 * Draws one gift of a race and sells it. start draws the rewards once, while show draws what
 * depends on the remaining stock and runs again after a purchase. onBuy picks the way of paying
 * and hands show on as the callback, so the row catches up with the new stock.
 */
import type { Node } from '#engine/Node';
import type { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import { toastIfSaleIsOver } from '#game/activity/replies';
import { showStacks } from '#game/activity/tasks/showStacks';
import { demandPayment, diamonds } from '#game/city/items/purse';
import { offersLeft, priceCaption, stockText, takeOffer } from '#game/events/shared/eventOffers';
import { recharge } from '#game/recharge/RechargeManager';
import { askToBuy } from '#game/shop/payInstead';
import { ShopCell } from '#game/shop/ShopCell';
import { goneText } from '#game/shop/wordArt';
import { lang } from '#main/lang/Language';
import { ProductType } from '#main/net/contracts/orders';
import { PayType } from '#main/net/contracts/shop';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

/** A rush gift: free, for diamonds or for money. */
export class limitActivityGiftItemCmpt extends ShopCell {
  declare _params: ConfigRow<'ShopNew'>;
  Title: Label;
  Desc: Label;
  Rewards: Node;
  BgFree: Node;
  BgPay: Node;
  Buy: Button;
  /** The button's faces. */
  free: Node;
  canPay: Node;
  offPay: Node;
  BuyZuan: Node;
  BuyCost: Label;
  BuyRed: Node;

  override start(): void {
    showStacks(this.Rewards, this._params.payReward);
    this.show();
  }

  show(): void {
    const { name, payType, payId } = this._params;
    // The remaining stock decides nearly everything below. A paid gift with 2 left shows canPay
    // and its price; at 0 it shows offPay, the button stops responding and the caption becomes the
    // sold-out text.
    const left = offersLeft(this._params);
    const isFree = payType === PayType.Free;
    this.Title.string = name ?? '';
    this.Desc.string = stockText(this._params);
    this.BgFree.active = isFree;
    this.BgPay.active = !isFree;
    this.Buy.interactable = left > 0;
    this.free.active = this.BuyRed.active = isFree && left > 0;
    this.canPay.active = !isFree && left > 0;
    this.offPay.active = left === 0;
    // A gift with a payId is priced in money, so the diamond icon appears only without one, and
    // only while the gift can still be bought.
    this.BuyZuan.active = this.canPay.active && !payId;
    this.BuyCost.string = left > 0 ? priceCaption(this._params) : lang.format(goneText(isFree));
  }

  onBuy(): void {
    const { _id: id, name = '', payType, payCost = 0 } = this._params;
    // The purchase may finish after the row has gone, so the redraw checks isValid first.
    const redraw = () => this.isValid && this.show();
    // Money gifts go through an order. The others, free ones included, take the diamond path,
    // where a missing payCost counts as 0 and a failed demandPayment ends the attempt before the
    // player is asked.
    if (payType === PayType.Money)
      recharge.CreateOrder(id, ProductType.RankPayShop, redraw, toastIfSaleIsOver);
    else if (demandPayment(diamonds(payCost)))
      askToBuy(name, payCost, 'rushGifts', () => takeOffer(id, redraw));
  }
}
