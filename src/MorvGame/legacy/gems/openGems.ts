/*
 * Opens the two gem screens. The workshop's controller is made here and tied to its view, whereas
 * the detail view brings its own, which must receive the gem before the view loads.
 */
import { CastleGemstoneCtrl } from '#game/legacy/gems/CastleGemstoneCtrl';
import { CastleGemstoneView } from '#game/legacy/gems/CastleGemstoneView';
import { GemstoneDetailView } from '#game/legacy/gems/GemstoneDetailView';
import { openScreen } from '#game/legacy/openScreen';
import type { GemstoneModel } from '#main/player/older/GemstoneModel';

export function openGemWorkshop(): Promise<void> {
  return openScreen('Gems/Workshop', (node) =>
    new CastleGemstoneCtrl().setView(node.addComponent(CastleGemstoneView)),
  );
}

export function openGemDetail(gem: GemstoneModel): Promise<void> {
  return openScreen('Gems/Detail', (node) => node.addComponent(GemstoneDetailView).ctrl.setModel(gem));
}
