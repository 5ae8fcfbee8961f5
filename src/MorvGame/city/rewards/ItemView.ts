import { Component } from '#engine/Component';
import { ItemModel } from '#game/city/cells/ItemModel';
import { ItemView as ModelView } from '#game/city/cells/ItemView';
import { showItemInfo } from '#game/city/items/openItemInfo';
import { BtnUtil } from '#main/core/view/BtnUtil';

export interface ItemStack {
  id: string | number;
  num: number;
}

/** Shows a stack from a table on a node like "Common/PropItem". */
export class ItemView extends Component {
  private view: ModelView | undefined;

  /** Without the tip the node is left with no touch listeners. */
  setItemData({ id, num }: ItemStack, enableTip = true): void {
    this.view ??= this.addComponent(ModelView);
    this.view.setItemData(new ItemModel(id, 0, num));
    this.view.showRareBgEffect(false);
    this.view.showRareKuangEffect(false);
    if (enableTip) showItemInfo(this.node, id, num);
    else BtnUtil.clearEvent(this.node);
  }

  doDestroy(): void {
    this.view?.doDestroy(false);
    this.destroy();
  }
}
