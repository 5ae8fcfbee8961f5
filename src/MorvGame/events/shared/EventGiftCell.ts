import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { toastIfSaleIsOver } from '#game/activity/replies';
import { showStacks } from '#game/activity/tasks/showStacks';
import { EventOfferCell } from '#game/events/shared/EventOfferCell';
import { isFree, priceCaption, timesTaken } from '#game/events/shared/eventOffers';
import { recharge } from '#game/recharge/RechargeManager';
import { lang } from '#main/lang/Language';
import { stackText } from '#main/lang/stackText';
import { PayType } from '#main/net/contracts/shop';

const HOLD_SECONDS = 3;

/** Base of an event's gift, which is free or costs money. `eventGiftRow` lays it out. */
export abstract class EventGiftCell extends EventOfferCell {
  itemlist: Node;
  limitNumbg: Node;
  red: Node;
  /** Covers the buy button's face while the gift is free. */
  freeFace: Node;
  /** The rebate badge, and its text. */
  adv: Node;
  fbValue: Label;

  /** The type's entry in `orderBookings` counts the purchase, so an order that completes later counts too. */
  protected abstract readonly productType: number;

  private get costsMoney(): boolean {
    return Number(this.data.payType) === PayType.Money;
  }

  protected get title(): string {
    const { name, count } = this.headline;
    return stackText(name, count);
  }

  /** The text of the badge; none hides it. */
  protected get rebate(): string {
    return this.data.discount ? `${this.data.discount}%` : '';
  }

  show(): void {
    const { data, rebate } = this;
    showStacks(this.itemlist, data.payReward);
    this.itemName.string = this.title;
    this.buyPrice.string = priceCaption(data);
    this.freeFace.active = isFree(data);
    this.showStock();
    this.limitNumbg.active = this.left > 0 && !!this.limitNum.string;
    this.red.active = isFree(data) && timesTaken(data._id) === 0;
    this.adv.active = !!rebate;
    this.fbValue.string = rebate;
  }

  onUseItem(): void {
    const onBought = this.awaitPurchase(HOLD_SECONDS);
    if (!this.costsMoney) {
      this.take(onBought);
      return;
    }
    const onPaid = () => {
      onBought();
      this.announcePayment();
    };
    recharge.CreateOrder(this.data._id, this.productType, onPaid, toastIfSaleIsOver);
  }

  protected announcePayment(): void {
    gameEvents.emit('updateGiftEvent');
  }

  protected override limitText(): string {
    return lang.format('limityjActivity', { val: this.left });
  }
}
