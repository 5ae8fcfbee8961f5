/*
 * Fills a list with one cell per offer and shows the player's diamond balance above it. Each cell
 * gets showDiamonds as its callback, so a purchase refreshes the balance here.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { owned } from '#game/city/items/purse';
import { Item } from '#main/player/items/Item';
import { UICmpt } from '#main/ui/UICmpt';
import { offers } from '#tests/example/contracts';
import { MarketOfferCmpt } from '#tests/example/MarketOfferCmpt';

/** Lists the offers under the player's diamonds. */
export class MarketCmpt extends UICmpt {
  diamonds: Label;
  list: Node;
  offerPrefab: Prefab;

  override start(): void {
    for (const offer of offers) {
      const cell = this.offerPrefab.create();
      // Set before addChild so that the cell's start() finds its offer. The method is passed
      // unbound, hence `this` as its target.
      cell.getComponent(MarketOfferCmpt)!.initParams([offer, this.showDiamonds, this]);
      this.list.addChild(cell);
    }
    this.showDiamonds();
  }

  showDiamonds(): void {
    this.diamonds.string = String(owned(Item.diamonds));
  }
}
