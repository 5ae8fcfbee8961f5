import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import { giftInShopBoxCmpt, IN_PANEL } from '#game/recharge/gifts/giftInShopBoxCmpt';
import { ShopManager } from '#game/shop/ShopManager';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { UICmpt } from '#main/ui/UICmpt';

/** Presents the level gifts, which are sold for diamonds. */
export class giftInShopNewCmpt extends UICmpt {
  centent: Node;
  itemPrefab: Prefab;

  override start(): void {
    const box = this.itemPrefab.create();
    box.getComponent(giftInShopBoxCmpt)!.type = IN_PANEL;
    this.centent.addChild(box);
    ShopManager.Instance.isClickGiftInShop = true;
    Dispatcher.dispatch(EventNames.TG_GIFT_MODIFIED);
  }

  /** Also runs the guide step that waited for this panel. */
  override doClose(): void {
    const shop = ShopManager.Instance;
    const { guideFunc } = shop;
    super.doClose();
    shop.guideFunc = undefined;
    guideFunc?.();
  }
}
