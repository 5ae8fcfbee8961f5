import { CommonMosaicDetailView } from '#game/equip/gems/CommonMosaicDetailView';
import { EInlayForm } from '#game/equip/gems/GemstoneCellCtrl';
import { EInlayLook } from '#game/equip/gems/GemstoneCellView';
import { Core } from '#main/core/Core';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { UIID } from '#main/ui/UIID';

/** Shows the piece and the gems in a slot of the current plan. */
export function openSlotGems(slot: number): void {
  Core.gui.open(UIID.EquipMosaicDetail2UI, null, {
    onAdded(node) {
      const view = node.addComponent(CommonMosaicDetailView);
      view.openType = EInlayLook.Slot;
      view.ctrl.setEquipType(slot, EInlayForm.Slot);
      TweenUtil.commonLayerPop(node);
    },
  });
}
