import type { Node } from '#engine/Node';
import { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { type EventOffer, offersLeft, stockText } from '#game/events/shared/eventOffers';
import { holdButton } from '#game/shop/holdButton';
import { RowCell } from '#game/shop/RowCell';
import { showGoneStamp } from '#game/shop/wordArt';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { PayType } from '#main/net/contracts/shop';
import { itemConfigs } from '#main/tables/initConfig';

/** The `payLimit` of a row that shows its limit. */
const LIMIT_SHOWN = 5;

/** Base of the rows of the events' shops and gift lists. */
export abstract class EventOfferCell extends RowCell<EventOffer> {
  itemName: Label;
  limitNum: Label;
  buyPrice: Label;
  soldout: Sprite;
  btn_Buy: Node;

  /** Sends the exchange, and calls `done` after a success. */
  protected abstract take(done: () => void, customId?: string): void;

  protected get left(): number {
    return offersLeft(this.data);
  }

  protected get showsLimit(): boolean {
    return Number(this.data.payLimit) === LIMIT_SHOWN;
  }

  /** The first of the goods, which names the row. */
  protected get headline(): { id: string; count: number; name: string } {
    const [{ id, count }] = this.data.payReward!;
    return { id, count, name: itemConfigs.GetConfig(id)?.name ?? '' };
  }

  /** Words the purchases that are left. */
  protected limitText(): string {
    return stockText(this.data);
  }

  /** Shows the stamp, or else the buy button and the limit. */
  protected showStock(): void {
    const isOnSale = this.left > 0;
    showGoneStamp(this.soldout, this.data.payType === PayType.Free);
    this.soldout.node.active = !isOnSale;
    this.limitNum.node.active = isOnSale;
    this.limitNum.string = this.showsLimit ? this.limitText() : '';
    this.showButton(isOnSale);
  }

  protected showButton(isShown: boolean): void {
    this.btn_Buy.active = isShown;
    this.btn_Buy.getComponent(Button)!.interactable = isShown;
  }

  /** Disables the buy button, for some seconds at most. Returns the callback for a successful purchase. */
  protected awaitPurchase(seconds: number): () => void {
    const release = holdButton(this.btn_Buy.getComponent(Button)!, seconds);
    return () => {
      release();
      if (!this.isValid) return;
      this.show();
      this.tellOwner();
      Dispatcher.dispatch(EventNames.SHOP_MODIFIED);
    };
  }
}
