/*
 * Gives the shared battle controller the campaign's system, and hides the abyss widgets once the
 * view has loaded.
 */
import { CombatCtrl } from '#game/battle/CombatCtrl';
import { PVECombatSystem } from '#game/modes/campaign/PVECombatSystem';

export class PVECombatCtrl extends CombatCtrl {
  protected createSystem(): PVECombatSystem {
    return new PVECombatSystem(this, this.model);
  }

  override viewOnLoaded(): void {
    super.viewOnLoaded();
    this.uiCtrl.hideAllAbyssUI();
  }
}
