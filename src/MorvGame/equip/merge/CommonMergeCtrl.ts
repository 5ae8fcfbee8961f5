/*
 * Plans a merge, shows what it takes and gives, and sends the stored plan when the player
 * confirms. The chosen type selects a kind that supplies the planning, the texts, the cells and
 * the request, so the same steps serve pieces and gems. The type has to be set before the view
 * loads, because the grid picks its cell from it. A successful reply drops the plan, closes this
 * screen and opens the one with the result.
 */
import type { Node } from '#engine/Node';
import { EChooseCellType } from '#game/equip/EChooseCellType';
import { EViewType } from '#game/equip/gems/GemstoneIconCtrl';
import type { CommonMergeView } from '#game/equip/merge/CommonMergeView';
import { MergeSuccessView } from '#game/equip/merge/MergeSuccessView';
import {
  type MergeResult,
  mergeKind,
  type Portion,
  portionsOf,
  showPortion,
} from '#game/equip/merge/mergeKinds';
import { BagGrid } from '#game/equip/page/BagGrid';
import { isRepeatedTap } from '#game/equip/upgrade/isRepeatedTap';
import { Core } from '#main/core/Core';
import type { MergePlan } from '#main/net/sharedFields';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

/** Lists what a merge will consume, and sends exactly that. */
export class CommonMergeCtrl {
  private view: CommonMergeView;
  private type = EChooseCellType.Equip;
  private grid: BagGrid<Portion>;
  /**
   * Undefined while there is nothing to merge and again after a merge; a tap on the button then
   * brings a toast instead of a request.
   */
  private plan: MergePlan | undefined;

  setType(type: EChooseCellType): void {
    this.type = type;
  }

  getType(): EChooseCellType {
    return this.type;
  }

  setView(view: CommonMergeView): void {
    this.view = view;
  }

  setGemstoneContainer(list: Node): void {
    this.grid = new BagGrid(list, mergeKind(this.type).cell, (cell, portion) =>
      showPortion(cell, portion, EViewType.Six),
    );
  }

  /** Plans the merge; also called when the player's record has been fetched again. */
  viewOnLoad(): void {
    const kind = mergeKind(this.type);
    const plan = kind.plan();
    // The plan's values are lists of entries, flattened here to fill one grid. If none of their
    // stacks can be found, the plan counts as empty.
    const portions = portionsOf(this.type, Object.values(plan).flat());
    this.plan = portions.length ? plan : undefined;
    this.grid.show(portions);
    this.view.setShowRolu(true, kind.rule());
    this.view.showProducts(plan);
    // Warns only if a whole stack goes: taking 3 of 5 copies leaves two to use, taking 5 of 5
    // leaves none.
    this.view.warnOfUpgrades(
      portions.some(({ stack, count }) => count >= stack.count && kind.isUpgrade(stack.uid)),
    );
  }

  btnMergeClick(): void {
    const kind = mergeKind(this.type);
    if (!this.plan) Core.gui.toast(kind.nothingToMerge());
    else if (!isRepeatedTap('merge')) kind.send(this.plan, (made) => this.onMerged(made));
  }

  closeSelf(): void {
    // The reply may come after the player has closed the screen.
    if (this.view.isValid) Core.gui.remove(UIID.StoneMergeUI);
  }

  private onMerged(made: MergeResult): void {
    this.plan = undefined;
    this.closeSelf();
    openMergeResult(made, this.type);
    Core.message.dispatchEvent('EquipRootBtn');
  }
}

export function openMergeResult(made: MergeResult, type: EChooseCellType): void {
  openScreen(UIID.MergerResult, MergeSuccessView, ({ ctrl }) => ctrl.setData(made, type));
}
