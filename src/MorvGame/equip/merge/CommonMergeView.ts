/*
 * Draws the merge screen and passes its taps to the controller. setCtrl links the two in both
 * directions and has to run before onLoad, which reads the type, hands over the list node and asks
 * for the first plan. The controller answers by calling back with the rule, the products and the
 * warning.
 */
import { EChooseCellType } from '#game/equip/EChooseCellType';
import type { CommonMergeCtrl } from '#game/equip/merge/CommonMergeCtrl';
import { qualityName } from '#game/equip/upgrade/qualityTexts';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { lang } from '#main/lang/Language';
import { stackText } from '#main/lang/stackText';
import type { MergePlan } from '#main/net/sharedFields';
import { productsOf } from '#main/player/equipment/mergePlans';
import { BaseView } from '#main/ui/BaseView';

export class CommonMergeView extends BaseView {
  private ctrl: CommonMergeCtrl;

  setCtrl(ctrl: CommonMergeCtrl): void {
    this.ctrl = ctrl;
    ctrl.setView(this);
  }

  override onLoad(): void {
    const { ctrl } = this;
    // The type is read once, while loading. It decides both which recipe is visible and which
    // event is listened to, so changing it later would leave the screen half switched.
    const mergesGems = ctrl.getType() === EChooseCellType.Gemstone;
    this.setNodeActive(this.getNode('bg/recipe/gems'), mergesGems);
    this.setNodeActive(this.getNode('bg/recipe/pieces'), !mergesGems);
    BtnUtil.btnTween(this.getNode('bg/CloseBtn')!, () => ctrl.closeSelf());
    BtnUtil.btnClick(this.getNode('SpriteSplash')!, () => ctrl.closeSelf());
    BtnUtil.btnTween(this.getNode('bg/mergerBtn')!, () => ctrl.btnMergeClick());
    this.listen(Core.message, mergesGems ? 'gem_list' : 'equipment_list', () => ctrl.viewOnLoad());
    // This creates the grid that viewOnLoad fills, so the two calls can't change places.
    ctrl.setGemstoneContainer(this.getNode('bg/Scroll')!);
    ctrl.viewOnLoad();
  }

  override start(): void {
    TweenUtil.commonLayerPop(this.node);
  }

  setShowRolu(show: boolean, text: string): void {
    this.setNodeActive(this.getNode('bg/rolu'), show);
    this.setLabelStr(this.getNode('bg/rolu'), text);
  }

  /** Without anything to merge the line is hidden. */
  showProducts(plan: MergePlan): void {
    const products = Array.from(productsOf(plan), ([quality, count]) =>
      stackText(qualityName(quality), count),
    );
    // Turns the order of productsOf round: texts A, B, C are joined as C, B, A. Without products
    // the result is an empty string, which is falsy and so switches the node off.
    const val = products.reverse().join(lang.separator);
    this.setNodeActive(this.getNode('bg/products'), !!val);
    this.setLabelStr(this.getNode('bg/products'), lang.format('merge_products', { val }));
  }

  warnOfUpgrades(on: boolean): void {
    this.setNodeActive(this.getNode('bg/upgrades'), on);
  }

  // Nothing calls the members below

  hideMergeBtn(): void {
    this.setNodeActive(this.getNode('bg/mergerBtn'), false);
  }
}
