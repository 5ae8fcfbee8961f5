/*
 * Fills a monster's card from the tables and plays its opening and closing animations. The view
 * must call `setEnemySpine` before `viewOnLoad`, which draws the figure into that node.
 */
import type { Node } from '#engine/Node';
import { showFigure } from '#game/battle_ui/enemies/showFigure';
import { DialogCtrl } from '#game/city/dialogs/DialogCtrl';
import type { EnemyInfoDlgView } from '#game/city/dialogs/EnemyInfoDlgView';
import { features } from '#main/core/features';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { ExcelMMonsterAttributes } from '#main/tables/monsters/ExcelMMonsterAttributes';
import { UIID } from '#main/ui/UIID';

const FIGURE_SCALE = 2.2;

export class EnemyInfoDlgCtrl extends DialogCtrl<EnemyInfoDlgView> {
  protected readonly screen = UIID.EnemyInfoDialog;
  private figureHost: Node;

  setEnemySpine(host: Node): void {
    this.figureHost = host;
  }

  viewOnLoad(): void {
    const row = ExcelMMonster.Inst.getDataById(String(this.options.content ?? ''));
    // An unknown id leaves the card unfilled, but the dialog still opens and can be closed.
    if (!row) return;
    const abilities = ExcelMMonsterAttributes.Inst.getDataById(row.listId)?.desc2 ?? '';
    // Filtering drops an empty description, so no blank line appears when just one of the two
    // exists.
    this.view.setContent(row.name, [row.desc1, abilities].filter(Boolean).join('\n'));
    showFigure(this.figureHost, row.image, FIGURE_SCALE);
  }

  viewOnStart(): void {
    TweenUtil.commonLayerPop(this.view.node);
    features.mainTasks.sendWatchPveMonsterDetail();
  }

  override closeSelf(): void {
    // The screen's removal and `closeCallback` wait for the end of the animation. The arrow
    // function keeps `super` usable inside the callback.
    TweenUtil.commonLayerClose(this.view.node, () => super.closeSelf());
  }
}
