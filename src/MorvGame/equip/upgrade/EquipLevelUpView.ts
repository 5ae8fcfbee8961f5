/*
 * Connects the result panel's nodes to its controller and writes the attack figures. `onLoad`
 * hands over the view, the row template and the container, which `start` needs when it lets the
 * controller build the rows. The maps and the old attack must reach `ctrl` before `start`.
 */
import { EquipLevelUpCtrl } from '#game/equip/upgrade/EquipLevelUpCtrl';
import { playEffect } from '#main/core/audio/GlobalSoundCtrl';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { textByKey } from '#main/lang/textByKey';
import { BaseView } from '#main/ui/BaseView';

/** The result of an upgrade: each slot that rose, and the attack before and after. */
export class EquipLevelUpView extends BaseView {
  readonly ctrl = new EquipLevelUpCtrl();

  override onLoad(): void {
    const { ctrl } = this;
    ctrl.setView(this);
    BtnUtil.btnTween(this.getNode('bg/CloseBtn')!, () => ctrl.closeSelf());
    for (const path of ['SpriteSplash', 'bg/ScrollView'])
      BtnUtil.btnClick(this.getNode(path)!, () => ctrl.closeSelf());
    this.setLabelStr(this.getNode('bg/tips'), textByKey('morv_common_tips_16'));
    ctrl.setEquipCellPrefab(this.getNode('bg/cell')!);
    ctrl.setEquipCellContainer(this.getScrollContent(this.getNode('bg/ScrollView'))!);
  }

  override start(): void {
    playEffect('S25');
    this.ctrl.viewStart();
    const list = this.getNode('bg/ScrollView')!;
    // Has to follow `viewStart`, since the rows added there belong to the content whose height is
    // copied.
    list.height = this.getScrollContent(list)!.height;
  }

  setTopData(oldAttack: number, newAttack: number): void {
    this.setLabelStr(this.getNode('bg/equip_img_11/value_1'), oldAttack);
    this.setLabelStr(this.getNode('bg/equip_img_11/value_2'), newAttack);
  }
}
