import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import type { ItemModel } from '#game/city/cells/ItemModel';
import { features } from '#main/core/features';

export interface IItemView {
  readonly node: Node;
  setItemData(model: ItemModel | undefined): void;
  flyEffect(worldPosition: Point): void;
  doDestroy(): void;
}

/** Shows an `ItemModel` on any item view. */
export class ItemCtrl {
  private view: IItemView;

  setView(view: IItemView): void {
    this.view = view;
  }

  setItemData(model: ItemModel | undefined): void {
    if (model) features.itemTips?.showItemInfo(this.view.node, model.id);
    this.view.setItemData(model);
  }

  flyEffect(worldPosition: Point): void {
    this.view.flyEffect(worldPosition);
  }

  doDestroy(): void {
    this.view.doDestroy();
  }
}
