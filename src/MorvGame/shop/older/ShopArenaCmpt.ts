/*
 * Builds a cell for each row of the arena shop table and shows the player's coins above them. Each
 * cell receives `shopUpdate` as its callback, so a purchase refreshes the balance without
 * rebuilding the list. A new day rebuilds the cells.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { owned } from '#game/city/items/purse';
import { ShopArenaItemCmpt } from '#game/shop/older/ShopArenaItemCmpt';
import { Item } from '#main/player/items/Item';
import { arenaShopConfig } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

const TIP_SECONDS = 3;

/** Sells goods for arena coins. */
export class ShopArenaCmpt extends UICmpt {
  list: Node;
  /** The player's arena coins. */
  num: Label;
  tips: Node;
  shopArenaItemPrefab: Prefab;

  override start(): void {
    this.listen(gameEvents, 'newDay', this.show);
    this.show();
    this.shopUpdate();
  }

  show(): void {
    // `show` runs again on each new day, and without this the rows would pile up.
    this.list.destroyAllChildren();
    for (const row of arenaShopConfig.GetArrConfig()) {
      const node = this.shopArenaItemPrefab.create();
      const cell = node.getComponent(ShopArenaItemCmpt)!;
      // The row and the callback are handed over before the node joins the list, so the cell has
      // its data when it goes live.
      cell.initParams(row);
      cell.init(this.shopUpdate, this);
      this.list.addChild(node);
    }
  }

  shopUpdate(): void {
    this.num.string = String(owned(Item.arenaCoins));
  }

  showtips(): void {
    this.tips.active = true;
    this.scheduleOnce(this.hideTips, TIP_SECONDS);
  }

  private hideTips(): void {
    this.tips.active = false;
  }
}
