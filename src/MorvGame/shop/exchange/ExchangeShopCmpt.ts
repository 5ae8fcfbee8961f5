/*
 * Lists the rows of the exchange type and shows the player's star diamonds above them. A change of
 * items refreshes only the balance, while a new day fills the whole list again. Cells redraw
 * themselves after a purchase, so the list isn't rebuilt for that.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Label } from '#engine/widgets/Label';
import type { ScrollView } from '#engine/widgets/ScrollView';
import { ExchangeShopItemCmpt } from '#game/shop/exchange/ExchangeShopItemCmpt';
import { fillCells } from '#game/shop/RowCell';
import { EventNames } from '#main/core/events/EventNames';
import { ShopType } from '#main/net/contracts/shop';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { shopNewConfig } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/** The shop that takes the star diamonds earned in events. */
export class ExchangeShopCmpt extends UICmpt {
  StarNum: Label;
  List: ScrollView;
  Item: Prefab;

  override start(): void {
    this.listen(gameEvents, EventNames.ITEM_MODIFIED, this.showStars);
    this.listen(gameEvents, 'newDay', this.show);
    this.show();
  }

  /**
   * Safe to run again at any time: it reads the balance and the rows afresh and keeps no state of
   * its own.
   */
  show(): void {
    this.showStars();
    const rows = shopNewConfig.GetTypeArrConfig(ShopType.Exchange);
    fillCells(this.List.content!, rows, [this.Item, ExchangeShopItemCmpt]);
  }

  private showStars(): void {
    this.StarNum.string = ItemManager.Instance.GetItemCountString(Item.starDiamonds);
  }
}
