/*
 * Connects the shared battle view to the campaign's own controller.
 */
import { CombatView } from '#game/battle/CombatView';
import { PVECombatCtrl } from '#game/modes/campaign/PVECombatCtrl';

export class PVECombatView extends CombatView {
  protected getCtrl(): PVECombatCtrl {
    return new PVECombatCtrl();
  }
}
