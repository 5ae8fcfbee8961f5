/*
 * Joins the abyss model to its own combat system, and sets up the abyss screens after the shared
 * view has loaded.
 */
import { CombatCtrl } from '#game/battle/CombatCtrl';
import type { ACCombatModel } from '#game/modes/abyss/ACCombatModel';
import { ACCombatSystem } from '#game/modes/abyss/ACCombatSystem';

export class ACCombatCtrl extends CombatCtrl<ACCombatModel> {
  protected createSystem(): ACCombatSystem {
    return new ACCombatSystem(this, this.model);
  }

  override viewOnLoaded(): void {
    super.viewOnLoaded();
    this.uiCtrl.initAllAbyssUI();
  }
}
