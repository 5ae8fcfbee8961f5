/*
 * Extends the plain counter with a tap on its splash sprite, which either describes the item or
 * opens its supply.
 */
import { ItemCounter } from '#game/city/ItemCounter';
import { canBeBought, isSoldInShop, openSupplyOf } from '#game/city/itemSupply';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';

/** An item counter for the header of an event or guild screen. */
export class MiniCurrency extends ItemCounter {
  override onLoad(): void {
    super.onLoad();
    BtnUtil.btnTween(this.node.getChildByName('SpriteSplash')!, () => this.gotoView());
  }

  gotoView(): void {
    if (!canBeBought(this.itemId)) this.describeItem();
    else if (openSupplyOf(this.itemId) && isSoldInShop(this.itemId))
      Core.message.dispatchEvent('close_activity_layer');
  }
}
