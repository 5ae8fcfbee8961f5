import { showFigure } from '#game/battle_ui/enemies/showFigure';
import type { DialogOptions } from '#game/city/dialogs/Dialog';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { ExcelMMonsterAttributes } from '#main/tables/monsters/ExcelMMonsterAttributes';
import { BaseView } from '#main/ui/BaseView';
import { UIID } from '#main/ui/UIID';

const FIGURE_SCALE = 2.2;

/** A monster's card: its figure, name and abilities. */
export class EnemyInfoDlgView extends BaseView {
  private options: DialogOptions;

  setOption(options: DialogOptions): void {
    this.options = options;
  }

  override onLoad(): void {
    const { node } = this;
    BtnUtil.btnClick(node.find('MaskBg')!, () => this.closeSelf());
    BtnUtil.btnTween(node.find('BtnClose')!, () => this.closeSelf());
    TweenUtil.commonLayerPop(node);
    const row = ExcelMMonster.Inst.getDataById(this.options.content);
    if (!row) return;
    const abilities = ExcelMMonsterAttributes.Inst.getDataById(row.listId)?.desc2 ?? '';
    this.setLabelStr(node.find('Title'), row.name);
    this.setLabelStr(node.find('Content'), [row.desc1, abilities].filter(Boolean).join('\n'));
    showFigure(node.find('SpineIcon')!, row.image, FIGURE_SCALE);
  }

  closeSelf(): void {
    TweenUtil.commonLayerClose(this.node, () => {
      this.options.closeCallback?.call(this.options.thisArg);
      Core.gui.remove(UIID.EnemyInfoDialog);
    });
  }
}
