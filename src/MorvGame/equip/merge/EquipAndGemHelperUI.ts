/*
 * Shows texts in a virtual list and closes with an animation. On start it asks the controller for
 * the texts, which come back through showTerms; the list then has updateCell fill its cells. Taps
 * that close go to the controller, which calls close here.
 */
import type { Node } from '#engine/Node';
import { Handler } from '#engine/widgets/Handler';
import { VirtualList } from '#engine/widgets/VirtualList';
import type { EquipAndGemHelperCtrl } from '#game/equip/merge/EquipAndGemHelperCtrl';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { BaseView } from '#main/ui/BaseView';
import { UIID } from '#main/ui/UIID';

export class EquipAndGemHelperUI extends BaseView {
  private ctrl: EquipAndGemHelperCtrl;
  private terms: readonly string[] = [];

  setCtrl(ctrl: EquipAndGemHelperCtrl): void {
    this.ctrl = ctrl;
  }

  override onLoad(): void {
    // The controller is looked up at the tap, so it needn't be set yet while the view loads.
    BtnUtil.btnTween(this.getNode('bg/CloseBtn')!, () => this.ctrl.close());
    BtnUtil.btnClick(this.getNode('SpriteSplash')!, () => this.ctrl.close());
  }

  override start(): void {
    this.ctrl.viewOnStart();
    TweenUtil.commonLayerPop(this.node);
  }

  showTerms(terms: readonly string[]): void {
    const list = this.getNode('bg/Scroll')!.getComponent(VirtualList)!;
    // Has to be stored before the list gets its count, because updateCell reads the texts from
    // this field by index.
    this.terms = terms;
    list.renders = [Handler.of<EquipAndGemHelperUI>(this, 'updateCell')];
    list.count = terms.length;
  }

  updateCell(cell: Node, index: number): void {
    this.setLabelStr(cell.getChildByName('des'), this.terms[index]);
  }

  override close(): void {
    // The screen is removed only once the animation has finished. A view that is already gone is
    // left alone.
    if (this.isValid)
      TweenUtil.commonLayerClose(this.node, () => Core.gui.remove(UIID.EquipAndGemHelperView));
  }
}
