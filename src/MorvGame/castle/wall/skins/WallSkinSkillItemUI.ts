/*
 * Draws a skin skill's cell and passes its taps to the controller given through setCtrl(), which
 * must happen before start(). Once started, the view reports to the controller, which answers with
 * showSkill() and then either showEquipped() or hideButtons().
 */
import { Sprite } from '#engine/widgets/Sprite';
import { showIcon } from '#game/city/cells/cellParts';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { textByKey } from '#main/lang/textByKey';
import { BaseView } from '#main/ui/BaseView';

/**
 * The calls that the view makes on its controller. WallSkinSkillItemCtrl fits this shape without
 * being named here.
 */
interface ItemCtrl {
  viewOnStart(): void;
  viewOnDestroy(): void;
  equip(): void;
  unEquip(): void;
}

/** A skin skill's icon and description, with a button that equips or removes it. */
export class WallSkinSkillItemUI extends BaseView {
  private ctrl: ItemCtrl;

  setCtrl(ctrl: ItemCtrl): void {
    this.ctrl = ctrl;
  }

  override start(): void {
    this.setLabelStr(this.getNode('BtnEquip/TitleLabel'), textByKey('morv_common_tips_18'));
    this.setLabelStr(this.getNode('unEquipBtn/Label'), textByKey('morv_common_tips_19'));
    BtnUtil.btnClick(this.getNode('BtnEquip')!, () => this.ctrl.equip());
    BtnUtil.btnClick(this.getNode('unEquipBtn')!, () => this.ctrl.unEquip());
    // The controller reads its data in this call, so setData() must have run before the view
    // starts.
    this.ctrl.viewOnStart();
  }

  override onDestroy(): void {
    this.ctrl.viewOnDestroy();
  }

  showSkill(icon: string, description: string): void {
    showIcon(this.getNode('SkillIcon/Skill')!.getComponent(Sprite), icon);
    this.setLabelStr(this.getNode('SkillLabel'), description);
  }

  hideButtons(): void {
    for (const name of ['BtnEquip', 'unEquipBtn']) this.setNodeActive(this.getNode(name), false);
  }

  /**
   * Shows exactly one of the two buttons, undoing an earlier hideButtons().
   */
  showEquipped(isEquipped: boolean): void {
    this.setNodeActive(this.getNode('BtnEquip'), !isEquipped);
    this.setNodeActive(this.getNode('unEquipBtn'), isEquipped);
  }
}
