import type { EChooseCellType } from '#game/equip/EChooseCellType';
import { CommonMergeCtrl } from '#game/equip/merge/CommonMergeCtrl';
import { CommonMergeView } from '#game/equip/merge/CommonMergeView';
import { Core } from '#main/core/Core';
import { UIID } from '#main/ui/UIID';

export function openMerge(tab: EChooseCellType): void {
  Core.gui.open(UIID.StoneMergeUI, null, {
    onAdded(node) {
      const ctrl = new CommonMergeCtrl();
      ctrl.setType(tab);
      node.addComponent(CommonMergeView).setCtrl(ctrl);
    },
  });
}
