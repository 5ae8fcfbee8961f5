/*
 * Fills a pop-up from row "1" of the arena ticket table and refills it on each new day. `show`
 * stores the displayed price in `cost`, and `onBuy` checks the player's diamonds against that same
 * value.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import type { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { demandPayment, diamonds } from '#game/city/items/purse';
import { lang } from '#main/lang/Language';
import { stackText } from '#main/lang/stackText';
import { Item } from '#main/player/items/Item';
import { arenaTimesConfig, itemConfigs } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/**
 * Applies when the row is missing or has no limit type.
 */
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
    // Without a limit type, the row's own price and times are ignored: a row with price 20 and
    // `limitType` 0 is offered at 10. Its `count` is still used.
    const { price, times } = row?.limitType ? row : UNLIMITED;
    this.cost = price;
    this.item.showReward(Item.arenaTickets, count);
    this.itemName.string = stackText(itemConfigs.GetConfig(Item.arenaTickets)?.name ?? '', count);
    this.limit.string = row?.limitType ? lang.format('limitdailt', { val: times }) : '';
    this.price.string = String(price);
    this.btn_Buy.active = times > 0;
    this.soldout.active = times <= 0;
  }

  onBuy(): void {
    // The button is switched off only once the check has passed, so a player who is short of
    // diamonds can tap again.
    if (demandPayment(diamonds(this.cost))) this.btn.interactable = false;
  }
}
