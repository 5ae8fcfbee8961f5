import type { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import type { HeadIconCtrl } from '#game/city/cells/HeadIconCtrl';
import { HeadIconView } from '#game/city/cells/HeadIconView';
import type { PropItemCtrl, PropItemCtrlModel } from '#game/city/cells/PropItemCtrl';
import { PropItemView } from '#game/city/cells/PropItemView';
import { EquipItemView } from '#game/equip/EquipItemView';
import { GemstoneIconView } from '#game/equip/gems/GemstoneIconView';
import { BundleID } from '#main/core/assets/BundleID';
import { PoolSystem } from '#main/core/assets/PoolSystem';

/** Creates reward cells. The callback fills a cell and gives its node a parent; it may run on a later frame. */
export class PropNodeFactory {
  static createItemNode(callback: (ctrl: PropItemCtrl) => void): void {
    create('Common/PropItem', PropItemView, (view) => callback(view.ctrl));
  }

  static createHeadNode(callback: (ctrl: HeadIconCtrl) => void): void {
    create('Common/HeadIcon', HeadIconView, (view) => callback(view.ctrl));
  }

  static createEquipNode(callback: (view: EquipItemView) => void): void {
    create('Common/EquipItem', EquipItemView, callback);
  }

  static createGemNode(callback: (view: GemstoneIconView) => void): void {
    create('Common/GemstoneItem', GemstoneIconView, callback);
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

function create<View extends Component>(path: string, type: new () => View, use: (view: View) => void): void {
  PoolSystem.Inst.getPrefab(BundleID.MorvBundle, path, (error, prefab) => {
    if (prefab) use(prefab.create().addComponent(type));
    else console.error(error);
  });
}
