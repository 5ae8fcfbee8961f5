/*
 * Hands the rows of the guild shop table to a list filler and shows the player's guild coins. A
 * new day refills the whole list, while an item change rewrites just the coin count, so a purchase
 * needn't rebuild the cells.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { fillList } from '#game/social/guild/guildViews';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { guildShopConfig } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/** The guild shop as a pop-up, where an item's sources lead. */
export class GuildShopCmpt extends UICmpt {
  list: Node;
  shopItemPrefab: Prefab;
  itemCount: Label;

  override start(): void {
    this.listen(Dispatcher, 'ITEM_MODIFIED', this.showCount);
    this.listen(gameEvents, 'newDay', this.show);
    this.show();
  }

  show(): void {
    fillList(this.list, this.shopItemPrefab, guildShopConfig.GetArrConfig());
    this.showCount();
  }

  showCount(): void {
    // A player without a membership record reads as having 0 coins.
    this.itemCount.string = String(GuildMgr.Instance.getSelf()?.GCoin ?? 0);
  }
}
