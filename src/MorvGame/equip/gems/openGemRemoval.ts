import type { EViewType } from '#game/equip/gems/GemstoneIconCtrl';
import { GemstoneRemoveView } from '#game/equip/gems/GemstoneRemoveView';
import { Core } from '#main/core/Core';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { UIID } from '#main/ui/UIID';

/** `mode` is that of the icon that offers the gem as a choice. */
export function openGemRemoval(
  slot: number,
  gem: NewGemstoneModel | undefined,
  socket: number,
  mode?: EViewType,
): void {
  Core.gui.open(UIID.EquipAttributeTipsUI, null, {
    onAdded(node) {
      const { ctrl } = node.addComponent(GemstoneRemoveView);
      ctrl.setData(slot, gem, socket);
      ctrl.setViewType(mode);
    },
  });
}
