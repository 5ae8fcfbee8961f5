/*
 * Connects the question dialog's buttons to its controller and writes the texts the controller
 * hands back. The view creates the controller and passes itself in; buttons are bound in `onLoad`
 * and the texts follow from `start`. The controller imports this class as a type only, which
 * avoids a circular import at run time.
 */
import { ConfirmationBoxCtrl } from '#game/city/dialogs/ConfirmationBoxCtrl';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { BaseView } from '#main/ui/BaseView';

/** A question with close, confirm and cancel buttons. */
export class ConfirmationBoxView extends BaseView {
  readonly ctrl = new ConfirmationBoxCtrl(this);

  override onLoad(): void {
    const { node, ctrl } = this;
    BtnUtil.btnTween(node.find('closeBtn')!, () => ctrl.btnCloseClick());
    BtnUtil.btnTween(node.find('sureBtn')!, () => ctrl.btnConfirmClick());
    BtnUtil.btnTween(node.find('cancelBtn')!, () => ctrl.btnCancelClick());
    TweenUtil.commonLayerPop(node);
  }

  override start(): void {
    this.ctrl.viewStart();
  }

  setTitle(text: string): void {
    this.setLabelStr(this.getNode('bg/title/Label'), text);
  }

  setContent(text: string): void {
    this.setLabelStr(this.node.find('Content'), text);
  }
}
