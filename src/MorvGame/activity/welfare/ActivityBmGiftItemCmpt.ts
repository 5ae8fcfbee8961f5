/*
 * Draws one pack row from its shop config and lets the player take it for free or pay for it. Both
 * ways end in `onBought`, which redraws the row and calls back whoever created it. Whether the row
 * is sold out is read anew from `ShopManager` on each draw, so no sale state is kept here.
 */
import type { SpriteFrame } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { showStacks } from '#game/activity/tasks/showStacks';
import { listedPriceText } from '#game/recharge/prices';
import { recharge } from '#game/recharge/RechargeManager';
import { ShopManager } from '#game/shop/ShopManager';
import { showDeal } from '#game/shop/showDeal';
import { showGoneStamp } from '#game/shop/wordArt';
import { GameTime } from '#main/core/time/GameTime';
import { ProductType } from '#main/net/contracts/orders';
import { GiftType, PayType } from '#main/net/contracts/shop';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { UICmpt } from '#main/ui/UICmpt';

export const FREE_PACK = '104001';
/** Buys all paid packs at once. */
export const ONE_KEY_PACK = '104005';

/** The outline of the name, by style. */
const OUTLINES = ['#17493a', '#27406e', '#3d2f80', '#7a4306'];
const GUARD_SECONDS = 5;

/** A daily pack of the activity screen. */
export class ActivityBmGiftItemCmpt extends UICmpt {
  declare _params: ConfigRow<'ShopNew'>;
  itemlist: Node;
  itemName: Label;
  btnLabel: Label;
  btn: Node;
  freebtn: Node;
  soldout: Sprite;
  /** The discount badge and its text. */
  adv: Node;
  fbValue: Label;
  bg: Sprite;
  bgArr: SpriteFrame[] = [];
  /** A payment takes its time, so taps are ignored for a while. */
  private isclick = false;

  override start(): void {
    this.show();
  }

  /** The styles repeat after the fourth. */
  setBG(style: number): void {
    // Each index wraps by the length of its own list: style 5 takes outline 1, as 5 % 4 = 1.
    this.bg.frame = this.bgArr[style % this.bgArr.length];
    this.itemName.outlineColor = OUTLINES[style % OUTLINES.length];
  }

  show(): void {
    const { name = '', payReward, payId, payType } = this._params;
    const isSoldOut = this.isSoldOut();
    this.itemName.string = name;
    this.btnLabel.string = listedPriceText(payId);
    showDeal(this.adv, this.fbValue, this._params);
    showGoneStamp(this.soldout, payType === PayType.Free);
    this.soldout.node.active = isSoldOut;
    this.freebtn.active = !isSoldOut && payType === PayType.Free;
    this.btn.active = !isSoldOut && payType !== PayType.Free;
    showStacks(this.itemlist, payReward);
  }

  onPick(): void {
    ShopManager.Instance.pickFree(this._params._id, GiftType.Daily, () => this.onBought());
  }

  onUseItem(): void {
    if (this.isclick) return;
    this.isclick = true;
    // The guard lifts after 5 seconds even if no callback of the order comes; `onBought` or the
    // last callback lifts it sooner.
    this.scheduleOnce(this.release, GUARD_SECONDS);
    recharge.CreateOrder(
      this._params._id,
      ProductType.DailyGift,
      () => this.onBought(),
      null,
      null,
      () => this.release(),
    );
  }

  private release(): void {
    this.isclick = false;
  }

  private onBought(): void {
    this.release();
    gameEvents.emit('updateGift');
    // The reply can come after the row is destroyed. The event above still goes out, but nothing
    // is redrawn.
    if (!this.isValid) return;
    this.show();
    this.fun?.call(this.target);
  }

  private isSoldOut(): boolean {
    const { _id, payTimes = 0 } = this._params;
    const sale = saleOfToday(_id);
    // The free pack ignores the one-key purchase and the limit: one sale today is enough.
    if (_id === FREE_PACK) return !!sale;
    // One sale of the one-key pack today closes all paid rows. Otherwise the pack's own count
    // decides: with `payTimes` 2, a count of 1 leaves it on sale and 2 closes it.
    return !!saleOfToday(ONE_KEY_PACK) || (!!sale && (sale.count ?? 0) >= payTimes);
  }
}

/**
 * A record from before the start of today counts as none, so packs return each day without a
 * reset.
 */
function saleOfToday(id: string) {
  const sale = ShopManager.Instance.getDailyGift(id);
  return sale && sale.time >= GameTime.TodayZeroSec ? sale : undefined;
}
