import type { Node } from '#engine/Node';
import { addEntryCell, isChoice, olderGifts } from '#game/shop/older/olderGifts';
import { UICmpt } from '#main/ui/UICmpt';

/** Lets the player choose one of an older in-shop gift's gems and pieces, and passes it to the callback. */
export class GiftInShopSelectCmpt extends UICmpt {
  /** The gift's id. */
  declare _params: string | number;
  list: Node;

  override start(): void {
    const gift = olderGifts().find(({ _id }) => String(_id) === String(this._params));
    for (const entry of gift?.items.filter(isChoice) ?? []) {
      addEntryCell(this.list, entry, () => {
        this.fun?.call(this.target, entry);
        this.doClose();
      });
    }
  }
}
