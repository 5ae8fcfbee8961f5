/*
 * Draws one arena shop row from its config and its sale record, and buys it with arena coins.
 * `show` works out the stock and the waiting time, then `showWait` decides between the buy button
 * and the countdown. After a successful purchase, `onUseItem` redraws the cell, calls the owner's
 * callback and announces the change to the rest of the game.
 */
import type { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import type { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { canPay } from '#game/city/items/purse';
import { holdButton } from '#game/shop/holdButton';
import { ShopCell } from '#game/shop/ShopCell';
import { ShopManager } from '#game/shop/ShopManager';
import { showCooldown } from '#game/shop/showCooldown';
import { showSoldOutStamp } from '#game/shop/wordArt';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { lang } from '#main/lang/Language';
import type { TextKey } from '#main/lang/TextKey';
import { Item } from '#main/player/items/Item';
import { itemConfigs } from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

/** By `limitType`; 0 has no limit. */
const LIMIT_TEXTS: Readonly<Record<number, TextKey>> = { 1: 'limitdailt', 2: 'limityj' };

/** One row of the arena shop. */
export class ShopArenaItemCmpt extends ShopCell {
  /**
   * `itemId` stands in when `itemID` is empty.
   */
  declare _params: ConfigRow<'Arenashop'> & { itemId?: string };
  item: ItemCmpt;
  itemName: Label;
  limitNum: Label;
  buyPrice: Label;
  /** The time until the row can be bought again. */
  limitTime: Label;
  soldout: Sprite;
  btn_Buy: Button;

  private cdTime = 0;

  show(): void {
    const { _id, itemID, itemId = '', count, price, times, limitType } = this._params;
    const sale = ShopManager.Instance.getArenashopById(_id);
    const left = times - (sale?.count ?? 0);
    // Sold out takes a sale record and a limit. With `times` 5 and 5 bought, a row of `limitType`
    // 1 is sold out, while one of `limitType` 0 stays on sale.
    const isSoldOut = !!sale && left <= 0 && limitType !== 0;
    this.item.showReward(itemID || itemId, count);
    this.itemName.string = itemConfigs.GetConfig(itemID || itemId)?.name ?? '';
    this.buyPrice.string = String(price);
    this.limitNum.string = LIMIT_TEXTS[limitType] ? lang.format(LIMIT_TEXTS[limitType], { val: left }) : '';
    this.limitNum.node.active = !isSoldOut;
    this.soldout.node.active = isSoldOut;
    showSoldOutStamp(this.soldout);
    // A sold-out row drops its waiting time, so the stamp is not joined by a countdown.
    this.cdTime = isSoldOut ? 0 : (sale?.cdTime ?? 0);
    this.showWait();
  }

  onUseItem(): void {
    const { _id, price } = this._params;
    // Checked before the button is held, so a player without enough coins gets the notice and
    // nothing is sent.
    if (!canPay({ id: Item.arenaCoins, count: price })) {
      TipsMgr.show('NoItem');
      return;
    }
    const release = holdButton(this.btn_Buy);
    ShopManager.Instance.arena_excharge_shop(_id, () => {
      // Released before the validity check, so that the hold ends even if the cell has been
      // destroyed meanwhile.
      release();
      if (!this.isValid) return;
      this.show();
      this.fun?.call(this.target);
      Dispatcher.dispatch(EventNames.SHOP_MODIFIED);
    });
  }

  private showWait(): void {
    const isWaiting = showCooldown(this.limitTime, this.cdTime, this, this.showWait);
    // Reads the stamp's state, so `show` must set that before it calls this method.
    this.btn_Buy.node.active = !isWaiting && !this.soldout.node.active;
    this.limitTime.node.active = isWaiting;
  }
}
