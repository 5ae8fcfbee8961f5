/*
 * Opens the merge screen on a given cell type: a fresh controller is made each time and gets its
 * type before the view receives it.
 */
import type { EChooseCellType } from '#game/equip/EChooseCellType';
import { CommonMergeCtrl } from '#game/equip/merge/CommonMergeCtrl';
import { CommonMergeView } from '#game/equip/merge/CommonMergeView';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

export function openMerge(tab: EChooseCellType): void {
  openScreen(UIID.StoneMergeUI, CommonMergeView, (view) => {
    const ctrl = new CommonMergeCtrl();
    ctrl.setType(tab);
    view.setCtrl(ctrl);
  });
}
