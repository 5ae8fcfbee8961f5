import type { Node } from '#engine/Node';
import { createCell } from '#game/city/cells/createCell';
import type { HeadIconCtrl } from '#game/city/cells/HeadIconCtrl';
import { HeadIconView } from '#game/city/cells/HeadIconView';
import type { PropItemCtrl, PropItemCtrlModel } from '#game/city/cells/PropItemCtrl';
import { PropItemView } from '#game/city/cells/PropItemView';
import { EquipItemView } from '#game/equip/cells/EquipItemView';
import { GemstoneIconView } from '#game/equip/gems/GemstoneIconView';

/** Creates reward cells. The callback fills a cell and gives its node a parent; it may run on a later frame. */
export class PropNodeFactory {
  static createItemNode(callback: (ctrl: PropItemCtrl) => void): void {
    createCell('Common/PropItem', PropItemView, (view) => callback(view.ctrl));
  }

  static createHeadNode(callback: (ctrl: HeadIconCtrl) => void): void {
    createCell('Common/HeadIcon', HeadIconView, (view) => callback(view.ctrl));
  }

  static createEquipNode(callback: (view: EquipItemView) => void): void {
    createCell('Common/EquipItem', EquipItemView, callback);
  }

  static createGemNode(callback: (view: GemstoneIconView) => void): void {
    createCell('Common/GemstoneItem', GemstoneIconView, callback);
  }

  /** Appends an item cell to a list, unless the list is gone by the time the cell has loaded. */
  static addItem(list: Node, model: PropItemCtrlModel): void {
    PropNodeFactory.createItemNode((cell) => {
      cell.setData(model);
      if (list.isValid) list.addChild(cell.getNode());
      else cell.getNode().destroy();
    });
  }
}
