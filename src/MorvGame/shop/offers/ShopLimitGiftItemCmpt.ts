/*
 * Draws one pack row and sends its purchase down one of two paths. `show` derives the rewards,
 * title, price, stock and deadline from the row and from the purchase record in `ShopManager`,
 * then leaves `updateBuyTime` to redraw the countdown each second. A tap enters at `onUseItem`,
 * which sends a row with a money amount to `order`, and any other through a diamond check and a
 * question to `buy`. Both hold the buy button until their success callback, which calls `show`
 * again to read the new record.
 */
import { gameEvents } from '#engine/EventBus';
import { toastIfSaleIsOver } from '#game/activity/replies';
import { demandPayment, diamonds } from '#game/city/items/purse';
import { TimeLimitActivityMgr } from '#game/events/races/TimeLimitActivityMgr';
import { priceText } from '#game/recharge/prices';
import { recharge } from '#game/recharge/RechargeManager';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { GiftCell } from '#game/shop/offers/GiftCell';
import { type GiftReward, showGiftRewards } from '#game/shop/offers/giftRewards';
import { askToBuy } from '#game/shop/payInstead';
import { storeArt } from '#game/shop/RowCell';
import { ShopManager } from '#game/shop/ShopManager';
import { showGoneStamp } from '#game/shop/wordArt';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { GameTime } from '#main/core/time/GameTime';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import { stackText } from '#main/lang/stackText';
import type { TextKey } from '#main/lang/TextKey';
import { textByIndex } from '#main/lang/textByKey';
import { ProductType } from '#main/net/contracts/orders';
import { LimitType } from '#main/net/contracts/shop';
import { itemConfigs } from '#main/tables/initConfig';
import { RES } from '#main/ui/RES';

/** A row of "Shop", whose `type` is its event's kind, or of "TimeLimitedRankPayShop". */
export interface Boost {
  _id: string;
  type?: string;
  activityType?: number;
  name?: string;
  items?: readonly GiftReward[];
  rewards?: readonly GiftReward[];
  /** A single reward. */
  itemID?: string;
  /**
   * Serves only as a fallback for the title; `rewards` does not build a reward from it.
   */
  itemId?: string;
  count?: number;
  rtype?: number;
  /** In diamonds. */
  price?: number;
  cost?: string;
  /**
   * A nonzero value makes `show` read the rank-pay record and apply a daily limit. Either money
   * amount sends the tap to `order`.
   */
  amountInYuan?: number;
  amountInCents?: number;
  limitType?: number;
  times: number;
}

/**
 * A limit type without an entry here gets no stock text, and its background is hidden.
 */
const LIMIT_TEXTS: Readonly<Record<number, TextKey>> = {
  [LimitType.daily]: 'limitdailt',
  [LimitType.wholeEvent]: 'limityjActivity',
};

/** A pack that the shop sells during a rank event, for diamonds or for money. */
export class ShopLimitGiftItemCmpt extends GiftCell<Boost> {
  get config(): Boost {
    return this.data;
  }

  setBgImg(index: number): void {
    RES.loadImgUiAsync(storeArt(`cb${index + 1}`), this.bg);
  }

  show(): void {
    const { _id, type, activityType, price, amountInYuan, times } = this.data;
    const shop = ShopManager.Instance;
    showGoneStamp(this.soldout, !!type && !price);
    showGiftRewards(this.itemlist, this.rewards, activityType);
    this.itemName.string = this.title;
    // A row with a `type` is priced in diamonds, and there a price of 0 or none reads as free. A
    // row without a `type` shows its price in money.
    if (type) this.showPrice(price ? String(price) : lang.format('Free'), !!price, !price);
    else this.showPrice(priceText(this.data), false);

    const record = amountInYuan ? shop.getTimeLimitedRankPayShop(_id) : shop.GetItemsaleById(_id);
    const limit = amountInYuan ? LimitType.daily : this.data.limitType;
    // With `times` 3 and a recorded count of 2, one is left. Without a record the full `times` are
    // left, and the row never counts as sold out.
    const left = times - (record?.count ?? 0);
    const isSoldOut = !!record && left <= 0 && limit !== LimitType.none;
    const key = LIMIT_TEXTS[limit ?? LimitType.none];
    this.showStock(isSoldOut, key ? lang.format(key, { val: left }) : '');
    if (this.limitNumbg) this.limitNumbg.active = !isSoldOut && !!key;
    this.red.active = !record && price === 0;

    // Must be set before `updateBuyTime` runs, which subtracts the current time from it.
    // `activityType` takes precedence, and `type` is read as a number only when that is absent.
    this.cdTime = TimeLimitActivityMgr.Instance.showGiftItemEndTime(activityType ?? Number(type));
    this.updateBuyTime();
    this.schedule(this.updateBuyTime, 1);
  }

  updateBuyTime(): void {
    const left = this.cdTime - GameTime.Now;
    // The countdown also disappears when the buy button is inactive, so the button's state has to
    // be settled before this runs.
    this.limitNode.active = left > 0 && this.btn_Buy.active;
    if (left > 0) this.limitTime.string = textByIndex(Caption.timeLeft) + GameTime.SecToHMSNoDay(left);
  }

  onUseItem(): void {
    const { _id, amountInCents, amountInYuan, price = 0 } = this.data;
    if (amountInCents || amountInYuan) this.order();
    else if (demandPayment(diamonds(price))) askToBuy(this.title, price, 'boosts', () => this.buy(_id));
  }

  private get rewards(): readonly GiftReward[] {
    const { items, rewards, itemID, count, rtype } = this.data;
    // An empty `items` counts as absent and falls through to `rewards`, then to the single reward.
    // With `items` [] and no `rewards`, an `itemID` with `count` 5 gives one entry of 5, while a
    // `count` of 0 gives an empty list.
    const listed = items?.length ? items : rewards;
    return listed?.length ? listed : itemID && count ? [{ id: itemID, count, rtype }] : [];
  }

  private get title(): string {
    const { name, itemID, itemId, count } = this.data;
    const [first] = this.rewards;
    const id = itemID ?? itemId ?? first?.id;
    // The row's own name wins. Otherwise the title is the item's name with a count taken from the
    // row, then from the first reward, then 1.
    return name || (id ? stackText(itemConfigs.GetConfig(id)?.name ?? '', count ?? first?.count ?? 1) : '');
  }

  private order(): void {
    const release = this.holdBuyButton();
    const onOk = () => {
      release();
      // Only the redraw needs a living cell. The two events go out even if the cell was destroyed
      // during the payment, so that other views still learn of the purchase.
      if (this.isValid) this.show();
      gameEvents.emit('updateGiftEvent');
      Dispatcher.dispatch(EventNames.SHOP_MODIFIED);
    };
    recharge.CreateOrder(this.data._id, ProductType.RankPayShop, onOk, toastIfSaleIsOver);
  }

  /** The cell may show another row by the time that the player has answered. */
  private buy(id: string): void {
    const release = this.holdBuyButton();
    ShopManager.Instance.BuyItem(id, 1, () => {
      release();
      if (!this.isValid) return;
      this.show();
      this.tellOwner();
      Dispatcher.dispatch(EventNames.SHOP_MODIFIED);
      redPoint.updateRed(Badge.Races);
    });
  }
}
