/*
 * Shows the wish bottles of one box and a cell for each reward they can buy. The rewards come from
 * the box's wish lists through wishesOf(), and an exchange in a cell returns to onRedeemed(),
 * which rebuilds the list.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import { hideBehindHeroInfo } from '#game/shop/boxes/boxViews';
import { fullBottles } from '#game/shop/boxes/ShopBox';
import { ShopWishItemCmpt, type Wish } from '#game/shop/boxes/ShopWishItemCmpt';
import { type BoxId, boxKinds } from '#main/player/boxKinds';
import { wishbBottleConfig } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/** Lists what a box's full wish bottles can be exchanged for. */
export class ShopWishPopCmpt extends UICmpt {
  declare _params: BoxId;
  list: Node;
  wishNum: Label;
  progress: ProgressBar;
  itemPrefab: Prefab;

  override onLoad(): void {
    hideBehindHeroInfo(this);
  }

  override start(): void {
    this.listen(gameEvents, 'newDay', this.show);
    this.show();
  }

  show(): void {
    const bottles = fullBottles(this._params);
    // With 2.4 bottles the bar is full and the number reads 2; with 0.4 the bar stands at 40% and
    // the number reads 0.
    this.progress.progress = Math.min(1, bottles);
    this.wishNum.string = String(Math.floor(bottles));
    this.list.destroyAllChildren();
    for (const wish of wishesOf(this._params)) {
      const node = this.itemPrefab.create();
      const cell = node.getComponent(ShopWishItemCmpt)!;
      cell.initParams(wish);
      cell.init(this.onRedeemed, this);
      this.list.addChild(node);
    }
  }

  private onRedeemed(): void {
    // The opener is told even if this pop-up is already gone, whereas rebuilding the list needs it
    // valid.
    this.fun?.call(this.target);
    if (this.isValid) this.show();
  }
}

function wishesOf(boxId: BoxId): Wish[] {
  return boxKinds[boxId].wishLists.flatMap((id) => {
    const row = wishbBottleConfig.GetConfig(id);
    if (!row) return [];
    const { type, name, cost } = row;
    // Costs pair with rewards by position, and a missing or zero cost counts as one bottle.
    return row.reward.map((reward, i) => ({ id, boxId, type, name, reward, cost: cost[i] || 1 }));
  });
}
