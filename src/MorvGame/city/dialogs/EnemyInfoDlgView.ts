/*
 * Binds both the mask and the close button to the controller's `closeSelf`, and writes the
 * monster's name and text. Loading hands over the nodes and fills the card; `start` begins the
 * entry animation.
 */
import { EnemyInfoDlgCtrl } from '#game/city/dialogs/EnemyInfoDlgCtrl';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { BaseView } from '#main/ui/BaseView';

/** A monster's card: its figure, name and abilities. */
export class EnemyInfoDlgView extends BaseView {
  readonly ctrl = new EnemyInfoDlgCtrl(this);

  override onLoad(): void {
    const { node, ctrl } = this;
    BtnUtil.btnClick(node.find('MaskBg')!, () => ctrl.closeSelf());
    BtnUtil.btnTween(node.find('BtnClose')!, () => ctrl.closeSelf());
    // Has to precede `viewOnLoad`, which puts the figure into this node.
    ctrl.setEnemySpine(node.find('SpineIcon')!);
    ctrl.viewOnLoad();
  }

  override start(): void {
    this.ctrl.viewOnStart();
  }

  setContent(title: string, text: string): void {
    this.setLabelStr(this.node.find('Title'), title);
    this.setLabelStr(this.node.find('Content'), text);
  }
}
