/*
 * Draws one level gift as locked, for sale or sold out, and sells it for diamonds. `show` rebuilds
 * the page from the config row and ShopManager's pack record; it runs at the start, on 'newDay'
 * and after a purchase. A tap enters at `onbuy`, which checks the record and the diamonds and asks
 * the player. Only then does `buy` send the request, whose callback redraws the page.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import type { Sprite } from '#engine/widgets/Sprite';
import { canPay, diamonds } from '#game/city/items/purse';
import { gemModelOf } from '#game/city/rewards/rewardCells';
import { EShowEquipType } from '#game/equip/cells/EquipItemCtrl';
import { EViewType } from '#game/equip/gems/GemstoneIconCtrl';
import { addPieceCell, addSlot, type GiftEntry, idOf } from '#game/recharge/gifts/giftCells';
import { holdButton } from '#game/shop/holdButton';
import { askToBuy } from '#game/shop/payInstead';
import { ShopManager } from '#game/shop/ShopManager';
import { showSoldOutStamp } from '#game/shop/wordArt';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import { Item } from '#main/player/items/Item';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { RES } from '#main/ui/RES';
import { UICell } from '#main/ui/UICell';

const SLOT = 154;

/** The page of one level gift. */
export class giftInShopItemCmpt extends UICell {
  declare _params: ConfigRow<'GiftInShop'>;
  title: RichText;
  itemList: Node;
  btn_Buy: Button;
  buyPrice: Label;
  soldout: Sprite;
  unlockBox: Node;
  unlockTxt: RichText;
  /** The rebate's badge. */
  zk: Node;
  zkValue: Label;

  override start(): void {
    this.listen(gameEvents, 'newDay', this.show);
    this.show();
  }

  show(): void {
    const { Condition, price, RebateRate, items } = this._params;
    this.title.string = textByIndex(Caption.stageGift, Condition);
    this.unlockTxt.string = textByIndex(Caption.stageGiftLocked, Condition);
    this.buyPrice.string = String(price);
    // The page is redrawn repeatedly, so the old rewards must go first or they would pile up.
    this.itemList.destroyAllChildren();
    for (const entry of items) this.addReward(entry);

    // The lock wins over the sold-out state: while the level isn't passed, both the stamp and the
    // button stay hidden. Once it is passed, exactly one of those two shows.
    const isLocked = !hasPassed(Condition);
    this.unlockBox.active = isLocked;
    this.soldout.node.active = !isLocked && this.isSoldOut;
    this.btn_Buy.node.active = !isLocked && !this.isSoldOut;
    if (this.isSoldOut) showSoldOutStamp(this.soldout);
    this.zk.active = !!RebateRate;
    this.zkValue.string = `${RebateRate}%`;
  }

  onbuy(): void {
    const { price } = this._params;
    if (this.isSoldOut) return;
    // The diamonds are checked before the question, so a player who has too few gets the notice
    // for the missing item instead of a confirmation.
    if (!canPay(diamonds(price))) TipsMgr.showNoItem(Item.diamonds);
    else askToBuy('', price, 'levelGifts', () => this.buy());
  }

  private buy(): void {
    const release = holdButton(this.btn_Buy);
    ShopManager.Instance.global_pick_giftpack(this._params._id, () => {
      Dispatcher.dispatch(EventNames.TG_GIFT_MODIFIED);
      TipsMgr.show('gmcg');
      Core.message.dispatchEvent('MainUILeftUpdateBtnShow');
      release();
      // The page may have been closed while the request ran, so the redraw needs this check, while
      // the events above go out either way.
      if (this.isValid) this.show();
    });
  }

  private get isSoldOut(): boolean {
    // A pack without a record counts as not sold out.
    return !!ShopManager.Instance.getGiftpack(this._params._id)?.isPicked;
  }

  private addReward(entry: GiftEntry): void {
    const slot = addSlot(this.itemList, SLOT);
    const id = idOf(entry);
    // The order decides the kind: an entry with a `type` is drawn as a gem, one with `att1` as a
    // piece, and the rest as plain items. A plain item whose count is missing or 0 is shown with
    // 1.
    if (entry.type)
      RES.getGemPrefab(gemModelOf({ ...entry, id }), slot, -1, EViewType.Display, null, null, 1);
    else if (entry.att1) addPieceCell(slot, entry, EShowEquipType.Display);
    else ShopManager.Instance.showAllItem(slot, { ...entry, id, count: entry.count || 1 });
  }
}
