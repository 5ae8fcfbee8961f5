/*
 * Reuses the open inlay popup or opens a new one, then points it at the gem and calls onAimed. If
 * the popup can't open yet, the whole call is repeated later.
 */
import { CommonMosaicDetailView } from '#game/equip/gems/CommonMosaicDetailView';
import { EInlayForm } from '#game/equip/gems/GemstoneCellCtrl';
import { Core } from '#main/core/Core';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { UIID } from '#main/ui/UIID';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** Aims the inlay popup at a gem, opening it if need be. */
export function openGemInlay(gem: NewGemstoneModel, onAimed?: () => void): void {
  const aim = ({ ctrl }: CommonMosaicDetailView) => {
    ctrl.setGemstoneModel(gem);
    ctrl.setEquipType(gem.equipPos, EInlayForm.Gem);
    onAimed?.();
  };
  const open = Core.gui.CommonMosaicDetail;
  if (open instanceof CommonMosaicDetailView) {
    aim(open);
    // This popup has loaded already, so its loading step is run again by hand for the new gem.
    open.ctrl.viewOnLoad();
    return;
  }
  const answer = Core.gui.open(UIID.EquipMosaicDetailUI, null, {
    onAdded(node) {
      const view = node.addComponent(CommonMosaicDetailView);
      // Lets the next call find this popup and aim it again.
      Core.gui.CommonMosaicDetail = view;
      aim(view);
    },
  });
  if (answer !== 'valid') return;
  // The previous popup is still loading or closing.
  Core.gui.remove(UIID.EquipMosaicDetailUI);
  // onAimed travels along, so it still runs only after the aiming.
  UIMgrCmpt.Instance.scheduleOnce(() => openGemInlay(gem, onAimed));
}
