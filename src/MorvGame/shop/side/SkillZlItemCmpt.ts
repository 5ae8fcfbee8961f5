/*
 * Draws one skill pack and sells it in the way its `payType` names. Money and item payments start
 * in `onUseItem`, ads in `onPick`, and each passes through `begin`, which turns away further taps
 * while one is pending. A success ends in `onBought`, which frees the cell, redraws it and tells
 * the owner. Without a success, the timer frees it.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { canPay } from '#game/city/items/purse';
import { listedPriceText } from '#game/recharge/prices';
import { recharge } from '#game/recharge/RechargeManager';
import { askToBuy } from '#game/shop/payInstead';
import { ShopManager } from '#game/shop/ShopManager';
import { showDeal } from '#game/shop/showDeal';
import { isSoldOut, type SkillPack } from '#game/shop/side/skillPacks';
import { showGoneStamp } from '#game/shop/wordArt';
import { ProductType } from '#main/net/contracts/orders';
import { PayType } from '#main/net/contracts/shop';
import { Item } from '#main/player/items/Item';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UICmpt } from '#main/ui/UICmpt';

/**
 * If no success is reported, the player can try again after this time.
 */
const PENDING_SECONDS = 5;

/** A pack for one skill, paid with diamonds, with money or with an ad. */
export class SkillZlItemCmpt extends UICmpt {
  declare _params: SkillPack;
  itemlist: Node;
  itemName: Label;
  buyPrice: Label;
  soldout: Sprite;
  btn_Buy: Node;
  adBtn: Node;
  /** The currency beside an item price. */
  itemIcon: Node;
  /** The discount's badge and text. */
  adv: Node;
  fbValue: Label;

  /** The skill of the cell's tab. */
  SPValue = 0;
  /** An ad or an order is pending; neither reports every failure. */
  isclick = false;

  override start(): void {
    this.show();
  }

  show(): void {
    const { name = '', payReward = [], payType, payId, payCost } = this._params;
    const isLeft = !isSoldOut(this._params);
    this.itemName.string = name;
    this.itemlist.destroyAllChildren();
    // Rewards with a negative count are left out, while a count of 0 is still shown.
    for (const reward of payReward)
      if (reward.count >= 0) ShopManager.Instance.showAllItem(this.itemlist, reward);
    // Empty terms give an empty text, which hides the badge of a pack that is sold out.
    showDeal(this.adv, this.fbValue, isLeft ? this._params : {});
    this.soldout.node.active = !isLeft;
    showGoneStamp(this.soldout, payType === PayType.Ad);
    this.adBtn.active = isLeft && payType === PayType.Ad;
    // An ad pack shows the ad button instead, and an unknown pay type shows neither.
    this.btn_Buy.active = isLeft && (payType === PayType.Item || payType === PayType.Money);
    this.itemIcon.active = payType === PayType.Item;
    this.buyPrice.string = payType === PayType.Item ? String(payCost) : listedPriceText(payId);
  }

  onUseItem(): void {
    const { _id, name = '', payType, payItem = '', payCost = 0 } = this._params;
    if (payType === PayType.Money) {
      if (this.begin()) recharge.CreateOrder(_id, ProductType.SkillPack, () => this.onBought());
    } else if (!canPay({ id: payItem, count: payCost })) {
      TipsMgr.showNoItem(Item.diamonds, () => gameEvents.emit('closeActivityUI'));
    } else {
      // `begin` runs only once the player agrees, so an open or declined question doesn't block
      // the cell. If the player has silenced the question at 30 diamonds, a pack for 20 is bought
      // at once and one for 50 asks again.
      askToBuy(name, payCost, 'skillPacks', () => {
        if (this.begin()) ShopManager.Instance.newRequestAdPickFree(_id, 1, () => this.onBought());
      });
    }
  }

  onPick(): void {
    if (this.begin()) ShopManager.Instance.adNewPickFree(this._params._id, 1, () => this.onBought());
  }

  /** Returns false while an earlier tap is pending. */
  private begin(): boolean {
    if (this.isclick) return false;
    this.isclick = true;
    // A success releases the cell earlier, through `onBought`.
    this.scheduleOnce(this.release, PENDING_SECONDS);
    return true;
  }

  private release(): void {
    this.isclick = false;
  }

  private onBought(): void {
    this.release();
    gameEvents.emit('updateGift');
    // The cell may be gone when the purchase completes. The event and the owner's callback are
    // still due, but only a live cell can be redrawn.
    if (this.isValid) this.show();
    this.fun?.call(this.target);
  }
}
