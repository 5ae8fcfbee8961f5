import { tween } from '#engine/motion/Tween';
import { UniversalRewardDialogCtrl } from '#game/city/dialogs/UniversalRewardDialogCtrl';
import { fitRewardList } from '#game/city/rewards/rewardList';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { BaseView } from '#main/ui/BaseView';

/** A list of given item amounts. */
export class UniversalRewardDialogView extends BaseView {
  readonly ctrl = new UniversalRewardDialogCtrl(this);

  override onLoad(): void {
    const { node, ctrl } = this;
    BtnUtil.btnClick(node.find('MaskBg')!, () => ctrl.closeSelf());
    BtnUtil.btnTween(node.find('closeBtn')!, () => ctrl.closeSelf());
    ctrl.setItemContainer(this.getScrollContent(node.find('ScrollProp'))!);
    ctrl.viewOnLoad();
  }

  tweenEntry(): void {
    const root = this.getNode('Root')!;
    root.setScale(0);
    tween(root).to(0.2, { scaleX: 1, scaleY: 1 }, { easing: 'smooth' }).start();
  }

  showTitle(title: string | undefined): void {
    if (title) this.setLabelStr(this.node.find('Title'), title);
  }

  fitRows(count: number): void {
    fitRewardList(this.node.find('ScrollProp')!, count);
  }
}
