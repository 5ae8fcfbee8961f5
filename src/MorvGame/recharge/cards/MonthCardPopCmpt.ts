/*
 * Fills one or two slots with card cells according to `_params`, and sends `GameResume` when it
 * closes. The cells' prefabs load asynchronously, so they join their slots some time after `show`
 * returns.
 */
import type { Node } from '#engine/Node';
import { Core } from '#main/core/Core';
import { openPanel } from '#main/ui/openPanel';
import { RES, UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

const VALUE_CARD_ONLY = 1;

/** Offers the month cards where the player has just missed what they give. */
export class MonthCardPopCmpt extends UICmpt {
  /** None shows both cards, 1 the value card, and any other the privilege card, whose purchase closes the pop-up. */
  declare _params: number | null | undefined;
  shopCard1Parent: Node;
  shopCard2Parent: Node;

  override start(): void {
    this.show();
  }

  show(): void {
    const { shopCardItem1: privilegeCard, shopCardItem2: valueCard } = UIe.Prefab;
    this.shopCard1Parent.destroyAllChildren();
    this.shopCard2Parent.destroyAllChildren();
    // The second slot is needed only when both cards are shown.
    this.shopCard2Parent.active = !this._params;
    if (this._params === VALUE_CARD_ONLY) {
      addCell(this.shopCard1Parent, valueCard);
    } else if (this._params) {
      // The cell takes these as its data, callback and target, and its `buyshow` then calls
      // `doClose` here.
      addCell(this.shopCard1Parent, privilegeCard, [1, this.doClose, this]);
    } else {
      addCell(this.shopCard1Parent, privilegeCard);
      addCell(this.shopCard2Parent, valueCard);
    }
  }

  onHelp(): void {
    openPanel(UIe.Prefab.rule, 'Subscribe1');
  }

  override doClose(): void {
    // A purchase and a tap can both ask to close, and the callback and `GameResume` must go out
    // once.
    if (this.isClosing) return;
    this.fun?.call(this.target);
    super.doClose();
    Core.message.dispatchEvent('GameResume');
  }
}

function addCell(slot: Node, layout: string, params?: unknown): void {
  RES.getPrefabAsync(layout, (error, cell) => {
    if (!cell) return console.error(error);
    // The pop-up may have closed during loading, and the new cell then has no parent to destroy
    // it.
    if (!slot.isValid) return cell.destroy();
    cell.getComponent(UICmpt)?.initParams(params);
    slot.addChild(cell);
  });
}
