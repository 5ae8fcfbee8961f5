/*
 * Shows one free item and claims it. `show` picks the button by whether ads are open; both buttons
 * lead to `onUseItem`, the card's only after a check of the special card. A successful claim
 * raises the shared counter, redraws the cell if it still exists and announces the change.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { timesTaken } from '#game/events/shared/eventOffers';
import { monthlyCardSpecialIsValid, offerSpecialCard } from '#game/shop/monthCards';
import { RowCell } from '#game/shop/RowCell';
import { ShopManager } from '#game/shop/ShopManager';
import { goneText, showClaimedStamp } from '#game/shop/wordArt';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { lang } from '#main/lang/Language';
import { itemConfigs } from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

/** An item of the free store, claimed for an ad or with the special card. */
export class ShopItemFreeCmpt extends RowCell<ConfigRow<'ShopNew'>> {
  item: Node;
  itemName: Label;
  limitNum: Label;
  soldout: Sprite;
  btn_ad: Node;
  adPrice: Label;
  /** Replaces `btn_ad` where there are no ads. */
  btn_tq: Node;

  show(): void {
    const { payReward, IsAd_z } = this.data;
    const { id = '', count = 0 } = payReward?.[0] ?? {};
    const { advOpen } = ShopManager.Instance;
    // An `IsAd_z` item never looks sold out; its limit shows only when a tap is refused.
    const isSoldOut = !IsAd_z && this.claimsLeft <= 0;
    showClaimedStamp(this.soldout);
    this.soldout.node.active = isSoldOut;
    this.btn_ad.active = !isSoldOut && advOpen;
    this.btn_tq.active = !isSoldOut && !advOpen;
    this.adPrice.string = lang.format('Free');
    this.limitNum.node.active = !IsAd_z && !isSoldOut;
    this.limitNum.string = lang.format('freedaily', { val: this.claimsLeft });
    this.itemName.string = itemConfigs.GetConfig(id)?.name ?? '';
    this.item.getComponent(ItemCmpt)!.showReward(id, count);
  }

  onUseItem(): void {
    // The server limits even the items that show no limit.
    if (this.claimsLeft <= 0) TipsMgr.show(goneText(true));
    else ShopManager.Instance.adNewPickFree(this.data._id, 1, () => this.onClaimed());
  }

  onUseItem_tq(): void {
    if (monthlyCardSpecialIsValid()) this.onUseItem();
    else offerSpecialCard();
  }

  /**
   * Computed at each read, so the redraw after a claim shows the new number: 3 allowed and 1 taken
   * leave 2.
   */
  private get claimsLeft(): number {
    return this.data.payTimes - timesTaken(this.data._id);
  }

  private onClaimed(): void {
    // Raised before the redraw and the event, so that whoever reads it in response already counts
    // this claim.
    ShopManager.Instance.shopNew202AmassNum++;
    if (this.isValid) {
      this.show();
      this.tellOwner();
    }
    Dispatcher.dispatch(EventNames.SHOP_MODIFIED);
  }
}
