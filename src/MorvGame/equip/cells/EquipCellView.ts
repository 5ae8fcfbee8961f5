import { EquipCellCtrl } from '#game/equip/cells/EquipCellCtrl';
import { SingleEquipView } from '#game/equip/page/SingleEquipView';
import { BaseView } from '#main/ui/BaseView';

/** A row of the level-up screen, with the slot views "EquipItem1" and "EquipItem2". */
export class EquipCellView extends BaseView {
  readonly ctrl = new EquipCellCtrl();

  override onLoad(): void {
    this.ctrl.setView(this);
    for (const side of [1, 2] as const) {
      this.ctrl.setEquipCtrl(side, this.getNode(`EquipItem${side}`)!.addComponent(SingleEquipView).ctrl);
    }
  }

  override start(): void {
    this.ctrl.viewOnStart();
  }

  doDestroy(): void {
    this.close();
  }
}
