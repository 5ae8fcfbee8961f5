/*
 * Opens the one washing screen for either a gem or a piece of equipment. Both entry points pass
 * their arguments to a shared helper, which gives a new controller its view first and then its
 * model.
 */
import { CommonWashingCtrl } from '#game/equip/upgrade/CommonWashingCtrl';
import { EWashingType } from '#game/equip/upgrade/CommonWashingModel';
import { CommonWashingView } from '#game/equip/upgrade/CommonWashingView';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

/** `piece` is the piece worn in the gem's slot. */
export function openGemWashing(gem: NewGemstoneModel, piece?: EquipBackpack): void {
  open(EWashingType.Gem, piece, gem);
}

export function openEquipWashing(piece: EquipBackpack): void {
  open(EWashingType.Equipment, piece);
}

/**
 * Taking the parameter types from setModel keeps this helper in step with that method's signature.
 */
function open(...model: Parameters<CommonWashingCtrl['setModel']>): void {
  openScreen(UIID.Washing, CommonWashingView, (view) => {
    const ctrl = new CommonWashingCtrl();
    ctrl.setView(view);
    ctrl.setModel(...model);
  });
}
