/*
 * Opens a tip that lists possible attributes, creating its view and controller and linking them.
 * The model and the type are set in the same callback, so that they are there when the view starts
 * and asks for its texts.
 */
import { openTip } from '#game/city/tips/openTip';
import { EquipAndGemHelperCtrl } from '#game/equip/merge/EquipAndGemHelperCtrl';
import { EquipAndGemHelperUI } from '#game/equip/merge/EquipAndGemHelperUI';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { UIID } from '#main/ui/UIID';

/** Lists what washing can give: for the piece if `showType` is 0, otherwise for the gem. */
export function openAttributeHelp(
  piece: EquipBackpack | undefined,
  gem: NewGemstoneModel | undefined,
  showType: number,
): void {
  openTip(UIID.EquipAndGemHelperView, (node) => {
    // New for each opening, so nothing carries over from the piece or gem shown before.
    const ctrl = new EquipAndGemHelperCtrl();
    ctrl.setView(node.addComponent(EquipAndGemHelperUI));
    ctrl.setModel(piece, gem);
    ctrl.setShowType(showType);
  });
}
