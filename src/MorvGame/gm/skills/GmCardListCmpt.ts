import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { CCardModel } from '#game/battle/cards/CCardModel';
import { Core } from '#main/core/Core';
import { UICmpt } from '#main/ui/UICmpt';

export interface CardList {
  cards: readonly { id: string | number; text: string | undefined }[];
  /** A tap takes the card, as if it were picked in the battle. */
  canPick: boolean;
}

/** A list of skills and cards over the skill panel. */
export class GmCardListCmpt extends UICmpt {
  declare _params: CardList;
  list: Node;
  itemPrefab: Prefab;

  override start(): void {
    const { cards, canPick } = this._params;
    for (const { id, text } of cards) {
      const row = this.itemPrefab.create();
      row.getComponentInChildren(Label)!.string = `${id} . ${text}`;
      if (canPick) row.on('touch-end', () => this.pick(Number(id)), this);
      this.list.addChild(row);
    }
  }

  private pick(id: number): void {
    Core.message.dispatchEvent('SelectOneCard', new CCardModel(id));
    this.doClose();
  }
}
