import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { showStacks } from '#game/activity/tasks/showStacks';
import { EventOfferCell } from '#game/events/shared/EventOfferCell';
import { timesTaken } from '#game/events/shared/eventOffers';
import { recharge } from '#game/recharge/RechargeManager';
import { lang } from '#main/lang/Language';
import { PayType } from '#main/net/contracts/shop';
import { productionPriceConfig } from '#main/tables/initConfig';

const HOLD_SECONDS = 3;

/** Base of an event's gift, which is free or costs money. `eventGiftRow` lays it out. */
export abstract class EventGiftCell extends EventOfferCell {
  itemlist: Node;
  limitNumbg: Node;
  red: Node;
  /** The rebate badge, and its text. */
  adv: Node;
  fbValue: Label;

  /** The type's entry in `orderBookings` counts the purchase, so an order that completes later counts too. */
  protected abstract readonly productType: number;

  private get costsMoney(): boolean {
    return Number(this.data.payType) === PayType.Money;
  }

  show(): void {
    const { _id, payReward, payType, payId = '', discount } = this.data;
    const { name, count } = this.headline;
    showStacks(this.itemlist, payReward);
    this.itemName.string = `${name}x${count}`;
    this.buyPrice.string = this.costsMoney
      ? (productionPriceConfig.GetConfig(payId)?.cost ?? '')
      : lang.format('Free');
    this.showStock();
    this.limitNumbg.active = this.left > 0 && !!this.limitNum.string;
    this.red.active = Number(payType) === PayType.Free && timesTaken(_id) === 0;
    this.adv.active = !!discount;
    this.fbValue.string = discount ? `${discount}%` : '';
  }

  onUseItem(): void {
    const onBought = this.awaitPurchase(HOLD_SECONDS);
    if (!this.costsMoney) {
      this.take(onBought);
      return;
    }
    recharge.CreateOrder(this.data._id, this.productType, () => {
      onBought();
      gameEvents.emit('updateGiftEvent');
    });
  }

  protected limitText(): string {
    return lang.format('limityjActivity', { val: this.left });
  }
}
