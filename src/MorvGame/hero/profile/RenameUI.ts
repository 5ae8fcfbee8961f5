/*
 * Shows the rename dialog and hands its taps to the controller. `onLoad` finds the edit box and
 * wires the buttons, and `start` then has the controller fill the box through `init`, which would
 * fail before the box is found.
 */
import { EditBox } from '#engine/widgets/EditBox';
import type { RenameCtrl } from '#game/hero/profile/RenameCtrl';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { textByKey } from '#main/lang/textByKey';
import { BaseView } from '#main/ui/BaseView';
import { closePopup } from '#main/ui/openPopup';
import { UIID } from '#main/ui/UIID';

/** Asks for a new name. */
export class RenameUI extends BaseView {
  ctrl: RenameCtrl;
  private box: EditBox;

  override onLoad(): void {
    // The controller is read once here and kept by the tap handlers, so `setView` must have run
    // before the view loads.
    const { ctrl } = this;
    this.box = this.getNode('bg/EditBox')!.getComponent(EditBox)!;
    this.setLabelStr(this.getNode('bg/tips'), textByKey('information_tips_5'));
    this.setLabelStr(this.getNode('bg/footer/BtnConfirm/Label'), textByKey('morv_common_tips_3'));
    BtnUtil.btnClick(this.getNode('bg/footer/BtnConfirm')!, () => ctrl.confirmChangeNick(this.box.string));
    for (const path of ['MaskBg', 'bg/BtnClose']) BtnUtil.btnClick(this.getNode(path)!, () => ctrl.close());
    TweenUtil.commonLayerPop(this.node);
  }

  override start(): void {
    this.ctrl.viewOnStart();
  }

  init(name: string): void {
    this.box.string = name;
  }

  override close(): void {
    // Two kinds of reply can close this dialog, so a call that comes after the view is gone must
    // do nothing.
    if (this.isValid) closePopup(UIID.RenameUI, this.node);
  }
}
