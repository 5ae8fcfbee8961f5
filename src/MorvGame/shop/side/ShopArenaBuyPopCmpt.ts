/*
 * Fills a popup with the ticket count, the price and the daily limit from one table row, and does
 * so again on a new day. `show` keeps the price in `cost`, which `onBuy` compares with the
 * player's diamonds.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import type { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { ItemSourceHelper } from '#game/city/items/ItemSourceHelper';
import { lang } from '#main/lang/Language';
import { ItemManager } from '#main/player/items/ItemManager';
import { arenaTimesConfig, itemConfigs } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

const TICKET = 'jjcticket';
const DIAMOND = '10001';
const UNLIMITED = { price: 10, times: 1 };

/** Offers arena tickets for diamonds. The game has no command that sells them, so it only checks the price. */
export class ShopArenaBuyPopCmpt extends UICmpt {
  price: Label;
  limit: Label;
  itemName: Label;
  soldout: Node;
  btn_Buy: Node;
  btn: Button;
  item: ItemCmpt;

  private cost = UNLIMITED.price;

  override start(): void {
    this.listen(gameEvents, 'newDay', this.show);
    this.show();
  }

  show(): void {
    const row = arenaTimesConfig.GetConfig('1');
    const count = row?.count ?? 1;
    // Without a row, or with one that has no limit type, both values come from `UNLIMITED`: the
    // price is 10, and the one purchase left keeps the buy button visible. The ticket count still
    // comes from the row if there is one.
    const { price, times } = row?.limitType ? row : UNLIMITED;
    this.cost = price;
    this.item.showReward(TICKET, count);
    this.itemName.string = `${itemConfigs.GetConfig(TICKET)?.name}*${count}`;
    this.limit.string = row?.limitType ? lang.format('limitdailt', { val: times }) : '';
    this.price.string = String(price);
    // Exactly one of the two shows: 1 time left gives the button, 0 the sold-out mark.
    this.btn_Buy.active = times > 0;
    this.soldout.active = times <= 0;
  }

  onBuy(): void {
    if (ItemManager.Instance.GetItemCount(DIAMOND) < this.cost) ItemSourceHelper.showItemLack(DIAMOND);
    else this.btn.interactable = false;
  }
}
