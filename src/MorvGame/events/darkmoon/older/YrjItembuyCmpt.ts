/*
 * Fills a list with one gift row per entry of `aprilFoolDayShopConfig` when the component starts,
 * with the name of the masks item as its title.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { GiftMode, ShopGiftItemCmpt } from '#game/shop/offers/ShopGiftItemCmpt';
import { fillCells } from '#game/shop/RowCell';
import { Item } from '#main/player/items/Item';
import { aprilFoolDayShopConfig, itemConfigs } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/** Lists the older packs of masks. Nothing in the game opens it. */
export class YrjItembuyCmpt extends UICmpt {
  title: Label;
  list: Node;
  itemPrefab: Prefab;

  override start(): void {
    this.title.string = itemConfigs.GetConfig(Item.masks)?.name ?? '';
    fillCells(
      this.list,
      aprilFoolDayShopConfig.GetArrConfig(),
      [this.itemPrefab, ShopGiftItemCmpt],
      (row) => {
        // The mode belongs to the row component, not to the table row, so it is set here.
        row.type = GiftMode.EventShop;
      },
    );
  }
}
