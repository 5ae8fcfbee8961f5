import { CommonMosaicDetailView } from '#game/equip/gems/CommonMosaicDetailView';
import { EInlayForm } from '#game/equip/gems/GemstoneCellCtrl';
import { EInlayLook } from '#game/equip/gems/GemstoneCellView';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

/** Shows the piece and the gems in a slot of the current plan. */
export function openSlotGems(slot: number): void {
  openScreen(UIID.EquipMosaicDetail2UI, CommonMosaicDetailView, (view) => {
    view.openType = EInlayLook.Slot;
    view.ctrl.setEquipType(slot, EInlayForm.Slot);
    TweenUtil.commonLayerPop(view.node);
  });
}
