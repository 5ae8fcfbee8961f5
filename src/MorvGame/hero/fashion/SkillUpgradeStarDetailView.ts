/*
 * Draws the popup and passes its taps to the controller, which calls back to fill in the title,
 * the copy count and the rows. The controller must be attached before start, which wires the
 * buttons and then asks for the first drawing. A closing tap goes through the controller and
 * returns to this view, which closes the popup.
 */
import { cloneNode } from '#engine/cloneNode';
import { gameEvents } from '#engine/EventBus';
import { ScrollView } from '#engine/widgets/ScrollView';
import { type Fashion, skillOf } from '#game/hero/fashion/fashionRules';
import { copiesText, showCopyIcon } from '#game/hero/fashion/fashionViews';
import type { SkillUpgradeStarDetailCtrl } from '#game/hero/fashion/SkillUpgradeStarDetailCtrl';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { textByKey } from '#main/lang/textByKey';
import { BaseView } from '#main/ui/BaseView';
import { closePopup } from '#main/ui/openPopup';
import { UIID } from '#main/ui/UIID';

/** An outfit's skill at each of the five stars, with those still to come dimmed. */
export class SkillUpgradeStarDetailView extends BaseView {
  ctrl: SkillUpgradeStarDetailCtrl;

  override start(): void {
    const { ctrl } = this;
    TweenUtil.commonLayerPop(this.node);
    this.setLabelStr(this.getNode('bg/BtnStarUp/Label'), textByKey('fashion_tips_3'));
    for (const path of ['maskBg', 'bg/BtnClose']) BtnUtil.btnClick(this.getNode(path)!, () => ctrl.close());
    BtnUtil.btnClick(this.getNode('bg/BtnStarUp')!, () => ctrl.req());
    this.listen(gameEvents, 'newDay', () => ctrl.refresh());
    ctrl.viewOnStart();
  }

  /** Appends the row of the next star. */
  initCell(text: string, isLocked: boolean): void {
    // The star number comes from the rows already present: with two in the list, the new one reads
    // 3. The list must therefore be empty before a redraw, and filled from star 1 upwards.
    const rows = this.getScrollView().content!;
    const row = cloneNode(this.getNode('bg/cell')!);
    this.setLabelStr(row.getChildByName('level'), rows.children.length + 1);
    this.setLabelStr(row.getChildByName('lab'), text);
    this.setNodeActive(row.getChildByName('mask'), isLocked);
    // Shows the row even if the template is hidden.
    row.active = true;
    rows.addChild(row);
  }

  initIcon(fashion: Fashion): void {
    // An outfit without a skill is titled with its own name.
    this.setLabelStr(this.getNode('bg/title/Label'), skillOf(fashion)?.name ?? fashion.name);
    showCopyIcon(this.getNode('bg/currencyNode/currency'), fashion);
  }

  updateCurrency(count: number): void {
    this.setRichTextStr(this.getNode('bg/currencyNode/txt'), copiesText(count));
  }

  getScrollView(): ScrollView {
    return this.getNode('bg/scroll')!.getComponent(ScrollView)!;
  }

  override close(): void {
    closePopup(UIID.SkillUpgradeStarDetail, this.node);
  }
}
