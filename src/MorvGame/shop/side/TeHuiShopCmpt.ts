/*
 * Lists the weapons of one gift and takes the player from buying to claiming. `selectItem` keeps
 * the tapped weapon's id and attributes, which `claim` later sends, while the record from
 * `weaponPurchase` decides which button shows. Buying and claiming both end in callbacks that
 * release the held button and dispatch `WEAPON_GIFT`.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import { type GiftEntry, idOf } from '#game/recharge/gifts/giftCells';
import { priceText } from '#game/recharge/prices';
import { recharge } from '#game/recharge/RechargeManager';
import { discountText } from '#game/shop/discountText';
import { holdButton } from '#game/shop/holdButton';
import { ShopManager } from '#game/shop/ShopManager';
import { WeaponChoice } from '#game/shop/side/WeaponChoice';
import { WEAPON_GIFT, weaponPurchase } from '#game/shop/side/weaponGift';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import { textByIndex } from '#main/lang/textByKey';
import { ProductType } from '#main/net/contracts/orders';
import { weaponGiftConfig } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/** The weapon offer: the player buys a pack, then chooses and claims one of its weapons. */
export class TeHuiShopCmpt extends UICmpt {
  buyPrice: Label;
  btn_Buy: Button;
  /** Claims the weapon. */
  btn_lq: Button;
  itemList: Node;
  /** The discount's badge and text. */
  zk: Node;
  zkValue: Label;
  /** The rebate. */
  fbValue: RichText;
  choicePrefab: Prefab;

  readonly giftId = WEAPON_GIFT;
  selectEquipId = '';
  att1 = '';
  att2 = '';

  override start(): void {
    // A new day rereads the purchase and the price texts only, so the choices and their mark stay.
    this.listen(gameEvents, 'newDay', this.showBuyState);
    this.show();
  }

  show(): void {
    this.itemList.destroyAllChildren();
    for (const entry of this.row?.items ?? []) {
      const node = this.choicePrefab.create();
      node.getComponent(WeaponChoice)!.initParams([entry, this.selectItem, this]);
      this.itemList.addChild(node);
    }
    this.showBuyState();
  }

  selectItem(entry: GiftEntry): void {
    this.selectEquipId = idOf(entry);
    this.att1 = entry.att1 ?? '';
    this.att2 = entry.att2 ?? '';
    // The mark follows the entry object itself, not its id: `show` hands each choice its entry,
    // and a tap passes that same object back.
    for (const choice of this.itemList.getComponentsInChildren(WeaponChoice))
      choice.mark.active = choice._params === entry;
  }

  onbuy(): void {
    const release = holdButton(this.btn_Buy);
    recharge.CreateOrder(this.giftId, ProductType.WeaponGift, () => {
      release();
      // The order can finish after the screen has closed; the buttons and labels are then left
      // alone, but the event still goes out.
      if (this.isValid) this.showBuyState();
      Dispatcher.dispatch(EventNames.WEAPON_GIFT);
    });
  }

  onPick(): void {
    // The choice is checked before the purchase, so with no weapon id held and nothing bought,
    // only the first toast shows.
    if (!this.selectEquipId) Core.gui.toast(lang.format('qxzygzb'));
    else if (!weaponPurchase()?.isBuy) Core.gui.toast(textByIndex(Caption.buyFirst));
    else this.claim();
  }

  private get row() {
    return weaponGiftConfig.GetConfig(this.giftId);
  }

  private claim(): void {
    const release = holdButton(this.btn_lq);
    ShopManager.Instance.global_pick_weaponGift(this.giftId, this.selectEquipId, this.att1, this.att2, () => {
      release();
      this.doClose();
      // Sent here for the claim alone; `WEAPON_GIFT` also follows a purchase, so its listeners
      // hear both steps.
      gameEvents.emit('weaponGiftUnlock');
      Dispatcher.dispatch(EventNames.WEAPON_GIFT);
    });
  }

  private showBuyState(): void {
    const { row } = this;
    const pack = weaponPurchase();
    // A missing record counts as not bought. The buy button shows until `isBuy`, the claim button
    // from then until `isPicked`, and afterwards neither does.
    this.btn_Buy.node.active = !pack?.isBuy;
    this.btn_lq.node.active = !!pack?.isBuy && !pack.isPicked;
    this.zk.active = !!row?.discount;
    this.zkValue.string = discountText(row?.discount);
    this.buyPrice.string = priceText(row);
    this.fbValue.string = row?.RebateRate ? textByIndex(Caption.offerReturn, row.RebateRate) : '';
  }
}
