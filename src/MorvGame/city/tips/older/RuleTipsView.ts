/*
 * Fills a dialog's title and rich text and reports its start and its destruction to a controller.
 * `setCtrl` has to run before `start`, which uses the controller without a check.
 */
import type { RuleTipsCtrl } from '#game/city/tips/older/RuleTipsCtrl';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { BaseView } from '#main/ui/BaseView';
import { UIID } from '#main/ui/UIID';

/** A dialog with a title and a rich text. */
export class RuleTipsView extends BaseView {
  private ctrl: RuleTipsCtrl;

  setCtrl(ctrl: RuleTipsCtrl): void {
    this.ctrl = ctrl;
  }

  override start(): void {
    // The tap goes through the controller, which calls this view's `close` in turn.
    BtnUtil.btnClick(this.node.find('BtnClose')!, () => this.ctrl.close());
    this.ctrl.viewOnStart();
  }

  override onDestroy(): void {
    this.ctrl.viewOnDestroy();
  }

  initTitle(text: string): void {
    this.setLabelStr(this.node.find('TipsTitle'), text);
  }

  initContent(text: string): void {
    this.setRichTextStr(this.node.find('TipsContent'), text);
  }

  override close(): void {
    Core.gui.remove(UIID.RuleTips);
  }
}
