import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { EShowEquipType } from '#game/equip/cells/EquipItemCtrl';
import { addPieceCell, addSlot, GIFT_CELL_SCALE, type GiftEntry, idOf } from '#game/recharge/gifts/giftCells';
import { CellStyle } from '#game/shop/rewardCell';
import { ShopManager } from '#game/shop/ShopManager';
import { showClaimedStamp } from '#game/shop/wordArt';
import { UICell } from '#main/ui/UICell';

export const DAY_CARD_SLOT = 136;
const STAR_SCALE = 1.7;

/** The rewards of one day of a first-recharge tier. */
export class FirstGiftItemCmpt extends UICell {
  declare _params: { title: string; items: readonly GiftEntry[]; isPick: boolean };
  itemName: Label;
  itemlist: Node;
  /** A "claimed" stamp for each reward, and their pictures. */
  isPicklist: Node[] = [];
  stamps: Node;
  sq1: Sprite;
  sq2: Sprite;
  sq3: Sprite;
  /** The hint that one reward is to be chosen. */
  xts: Label;
  /** Whether the first reward is larger and stands above the others, which takes a wide card. */
  hasStar = false;
  /** Makes the card a single choice, and receives the chosen item. */
  clickFunt: ((itemId: string) => void) | undefined;

  override start(): void {
    const { title, items, isPick } = this._params;
    this.itemName.string = title;
    this.itemlist.destroyAllChildren();
    for (const stamp of [this.sq1, this.sq2, this.sq3]) showClaimedStamp(stamp);
    for (const [i, stamp] of this.isPicklist.entries()) stamp.active = isPick && i < items.length;
    for (const entry of items.slice(0, this.isPicklist.length)) this.addReward(entry);
    if (this.hasStar) for (const list of [this.itemlist, this.stamps]) enlargeFirst(list);
  }

  private addReward(entry: GiftEntry): void {
    const slot = addSlot(this.itemlist, DAY_CARD_SLOT);
    if (entry.att1 && entry.att2) {
      addPieceCell(slot, entry, EShowEquipType.GiftSelect);
      return;
    }
    const id = idOf(entry);
    const style = this.clickFunt ? CellStyle.Selectable : CellStyle.Plain;
    const choose = () => this.choose(slot, id);
    ShopManager.Instance.showAllItem(slot, { ...entry, id }, choose, style, false, ({ node }) =>
      node.setScale(GIFT_CELL_SCALE),
    );
  }

  private choose(slot: Node, itemId: string): void {
    for (const { cqselect, node } of this.itemlist.getComponentsInChildren(ItemCmpt))
      if (cqselect) cqselect.active = node.parent === slot;
    this.clickFunt?.call(this.target, itemId);
  }
}

function enlargeFirst(list: Node): void {
  list.width = 2 * DAY_CARD_SLOT;
  list.children[0]?.setScale(STAR_SCALE);
}
