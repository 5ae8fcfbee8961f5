/*
 * Shows one reward of a wish list and exchanges wish bottles for it. show() picks between a hero
 * cell and an item cell by the list's type and whether a hero type can be found. onUseItem()
 * checks the request locally before sending it, and on success calls back so that the list around
 * it can be rebuilt.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { popLevel } from '#game/shop/boxes/boxViews';
import { heroReward } from '#game/shop/boxes/heroReward';
import { fullBottles } from '#game/shop/boxes/ShopBox';
import { holdButton } from '#game/shop/holdButton';
import { ShopCell } from '#game/shop/ShopCell';
import { ShopManager } from '#game/shop/ShopManager';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { isAwaiting } from '#main/net/spendGuard';
import type { BoxId } from '#main/player/boxKinds';
import { heroConfig, itemConfigs } from '#main/tables/initConfig';

export interface Wish {
  /** The wish list's row, with its type and name. */
  id: string;
  type: string;
  name: string;
  boxId: BoxId;
  reward: { id: string; count: number; type?: number };
  /** In bottles. */
  cost: number;
}

const HERO_LIST = '3';

/** One reward of a wish list. */
export class ShopWishItemCmpt extends ShopCell {
  declare _params: Wish;
  itemlist: Node;
  itemName: Label;
  /** Tells the rewards of one list apart. */
  rewardName: Label;
  /** The cost. */
  xyp_count: Label;
  btn_Buy: Button;
  itemPrefab: Prefab;

  show(): void {
    const { type, name, reward, cost } = this._params;
    // The reward's own type wins over the hero table's. If neither gives one, the result is falsy
    // and even a hero list's reward is drawn by showItem().
    const heroType = type === HERO_LIST && (reward.type || heroConfig.GetConfig(reward.id)?.type);
    this.itemlist.destroyAllChildren();
    this.itemName.string = name;
    this.xyp_count.string = `×${cost}`;
    if (heroType) this.showHero(heroType);
    else this.showItem();
  }

  onUseItem(): void {
    const { id, boxId, reward, cost } = this._params;
    // An exchange still awaiting its answer blocks another, from whichever cell it was sent.
    if (!id || !boxId || !reward.id || isAwaiting('global_exchange_wish')) return;
    const shop = ShopManager.Instance;
    // fullBottles() includes the fraction, so 2.9 bottles don't pay a cost of 3.
    if (!shop.getWishCz(boxId)) Core.gui.toast(lang.format('wishNotM'));
    else if (fullBottles(boxId) < cost) Core.gui.toast(lang.format('xypNoItem'));
    else {
      const release = holdButton(this.btn_Buy);
      shop.global_exchange_wish(boxId, id, reward.id, reward.type, cost, () => {
        release();
        this.fun?.call(this.target);
      });
    }
  }

  private showHero(type: number): void {
    const { itemlist } = this;
    // The list may be gone when the cell is ready. The cell then has no parent to destroy it, so
    // it is destroyed here.
    heroReward({ id: this._params.reward.id, type, gotoInfo: true }).createCell((cell) =>
      itemlist.isValid ? itemlist.addChild(cell) : cell.destroy(),
    );
  }

  private showItem(): void {
    const { type, reward } = this._params;
    const node = this.itemPrefab.create();
    const cell = node.getComponent(ItemCmpt)!;
    // Reached for a hero list when no hero type was found. The item's name then replaces the
    // list's name.
    if (type === HERO_LIST) {
      this.itemName.string = itemConfigs.GetConfig(reward.id)?.name ?? '';
      cell.showAlone(reward.id);
    } else {
      const row = itemConfigs.GetConfig(reward.id);
      this.rewardName.string = row?.name ?? '';
      this.rewardName.color = popLevel[(row?.quality ?? 1) - 1];
      cell.EquipType = reward.type ?? 0;
      cell.showReward(reward.id, reward.count);
    }
    this.itemlist.addChild(node);
  }
}
