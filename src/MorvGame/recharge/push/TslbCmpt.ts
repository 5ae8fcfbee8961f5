/*
 * Fills a pop-up from the pack in its parameters and sells it. A purchase either puts the next
 * tier in the same pop-up or closes it. Closing has two ways: the ordinary one, and a flight into
 * the entry button while that button exists and a push is live.
 */
import { cloneNode } from '#engine/cloneNode';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import type { PackRow } from '#game/recharge/push/giftTiers';
import { buyPack, packPrice } from '#game/recharge/push/packSale';
import { SmartGiftPushMgr } from '#game/recharge/push/SmartGiftPushMgr';
import { discountText } from '#game/shop/discountText';
import { passTouches } from '#main/ui/passTouches';
import { UICmpt } from '#main/ui/UICmpt';

/** Presents a time-limited pack at the moment of its push. */
export class TslbCmpt extends UICmpt {
  declare _params: PackRow | undefined;
  packName: Label;
  price: Label;
  /** The discount, on its badge. */
  fl: Label;
  badge: Node;
  /** Its first child is the hidden template of the reward cells. */
  rewards: Node;

  override start(): void {
    this.show();
  }

  show(): void {
    const pack = this._params;
    if (!pack) return;
    this.packName.string = pack.name ?? '';
    this.price.string = packPrice(pack);
    this.fl.string = discountText(pack.discount);
    this.badge.active = !!pack.discount;
    const [template, ...cells] = this.rewards.children;
    // The old cells are picked out before new ones are added, so a redraw after a purchase
    // replaces them and keeps the template.
    for (const cell of cells) cell.destroy();
    for (const { id, count = 0 } of pack.payReward ?? []) {
      const cell = cloneNode(template);
      cell.active = true;
      cell.getComponent(ItemCmpt)!.showReward(id, count);
      this.rewards.addChild(cell);
    }
  }

  onTap(): void {
    buyPack(this._params, (next) => {
      // The purchase may complete after the pop-up has gone.
      if (!this.isValid) return;
      if (!next) return this.doClose();
      this._params = next;
      this.show();
    });
  }

  /** While the push lasts, the pop-up flies to the button that reopens it. */
  override doClose(): void {
    const { node } = this;
    const pushes = SmartGiftPushMgr.Instance;
    if (!node || this.isClosing) return;
    if (!pushes.canFlyToEntryOnClose()) {
      pushes.notifyEntryUpdate();
      super.doClose();
      return;
    }
    this.ignoreTaps();
    passTouches(node);
    // This way skips the base class's close, so the callback destroys the node itself, and then
    // has the entry button updated.
    pushes.playFlyToEntryAndClose(node, () => {
      node.destroy();
      pushes.notifyEntryUpdate();
    });
  }
}
