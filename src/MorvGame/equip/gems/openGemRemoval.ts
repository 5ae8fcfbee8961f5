import type { EViewType } from '#game/equip/gems/GemstoneIconCtrl';
import { GemstoneRemoveView } from '#game/equip/gems/GemstoneRemoveView';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

/** `mode` is that of the icon that offers the gem as a choice. */
export function openGemRemoval(
  slot: number,
  gem: NewGemstoneModel | undefined,
  socket: number,
  mode?: EViewType,
): void {
  openScreen(UIID.EquipAttributeTipsUI, GemstoneRemoveView, ({ ctrl }) => {
    ctrl.setData(slot, gem, socket);
    ctrl.setViewType(mode);
  });
}
