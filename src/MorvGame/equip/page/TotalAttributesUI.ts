/*
 * Shows a popup with one cell for each summed attribute or gem kind. `openTotalAttributes` joins a
 * new controller to the view, and `start` asks that controller for the sums. It answers through
 * `updateCellForEquip` for the pieces and then `updateCell` for the gems, and both end in
 * `addCell`. Cells are only ever added, so the list is meant to be filled once per opening.
 */
import { cloneNode } from '#engine/cloneNode';
import { Sprite } from '#engine/widgets/Sprite';
import { attributeSignPath, familySignPath } from '#game/equip/cells/signs';
import { type AttributeSum, TotalAttributesCtrl } from '#game/equip/page/TotalAttributesCtrl';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { fillInOrder } from '#main/lang/fillInOrder';
import { textByKey } from '#main/lang/textByKey';
import { formatAttribute, gemText } from '#main/player/equipment/attributeDisplay';
import type { GemstonesExcelData } from '#main/tables/equipment/GemstonesExcelData';
import type { TranslateExcelData } from '#main/tables/store/TranslateExcelData';
import { BaseView } from '#main/ui/BaseView';
import { openScreen } from '#main/ui/openScreen';
import { RES } from '#main/ui/RES';
import { UIID } from '#main/ui/UIID';

export function openTotalAttributes(): void {
  // `setView` also hands the controller back to the view, which needs it by the time `start` runs.
  openScreen(UIID.TotalAttrsUI, TotalAttributesUI, (view) => new TotalAttributesCtrl().setView(view));
}

/** Lists the summed attributes, each with the slots that provide it. */
export class TotalAttributesUI extends BaseView {
  private ctrl: TotalAttributesCtrl;

  setCtrl(ctrl: TotalAttributesCtrl): void {
    this.ctrl = ctrl;
  }

  override start(): void {
    BtnUtil.btnTween(this.getNode('bg/CloseBtn')!, () => this.ctrl.close());
    BtnUtil.btnClick(this.getNode('SpriteSplash')!, () => this.ctrl.close());
    // The cells are added before the opening tween begins, so the popup appears already filled.
    this.ctrl.viewOnStart();
    TweenUtil.commonLayerPop(this.node);
  }

  updateCellForEquip(
    row: { id: number; desc?: TranslateExcelData } | undefined,
    { values, slots }: AttributeSum,
  ): void {
    // The values of an attribute are shown as one number: [120, 30] becomes 150. A total of 0 gets
    // no cell.
    const total = values.reduce((sum, value) => sum + value, 0);
    if (total === 0) return;
    // Using `||` makes an empty description fall back to the general text as well, not just a
    // missing one.
    const template = row?.desc?.cn || textByKey('EquipAttributeDesc_0');
    const text = fillInOrder(template, [formatAttribute(total, 1)]);
    // Type 0 is the attack, and its sign also serves when the attribute has no row.
    this.addCell('equip', attributeSignPath(row?.id ?? 0), text, slots);
  }

  /**
   * Keeps the values apart, unlike the piece attributes, because a gem's text may have several
   * places to fill.
   */
  updateCell(row: GemstonesExcelData, { values, slots }: AttributeSum): void {
    this.addCell('gem', familySignPath(row.type_8), gemText(row.id, row.desc?.cn ?? '', values), slots);
  }

  override close(): void {
    // The screen is removed only when the closing tween reports its end, so the animation can be
    // seen.
    TweenUtil.commonLayerClose(this.node, () => Core.gui.remove(UIID.TotalAttrsUI));
  }

  /**
   * Copies the template cell and switches on only the parts that this entry needs.
   */
  private addCell(kind: 'equip' | 'gem', sign: string, text: string, slots: readonly number[]): void {
    const cell = cloneNode(this.getNode('bg/cellBg')!);
    const marks = cell.getChildByName('GemstoneItem')!;
    cell.active = true;
    this.setLabelStr(cell.getChildByName('des'), text);
    marks.getChildByName(kind)!.active = true;
    RES.loadImgAsyncIcon(sign, cell.getChildByName('sign')!.getComponent(Sprite));
    // Icons are filled from `pos_1` on by position in the list, not by slot number: slots [2, 5,
    // 2] light the first three, with slot 2 pictured twice. Slots beyond the last icon are left
    // out.
    for (const [i, slot] of slots.entries()) {
      const icon = marks.getChildByName(`pos_${i + 1}`);
      if (!icon) break;
      icon.active = true;
      RES.loadImgAsyncIcon(`equipmentPos/equip_pos_${slot}`, icon.getComponent(Sprite));
    }
    this.getScrollContent(this.getNode('bg/Scroll'))!.addChild(cell);
  }
}
