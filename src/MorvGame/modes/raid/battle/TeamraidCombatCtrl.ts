/*
 * Plugs the raid's combat system into the shared battle controller and hides the abyss UI after
 * the view has loaded.
 */
import { CombatCtrl } from '#game/battle/CombatCtrl';
import { TeamraidCombatSystem } from '#game/modes/raid/battle/TeamraidCombatSystem';

export class TeamraidCombatCtrl extends CombatCtrl {
  protected createSystem(): TeamraidCombatSystem {
    return new TeamraidCombatSystem(this, this.model);
  }

  override viewOnLoaded(): void {
    super.viewOnLoaded();
    this.uiCtrl.hideAllAbyssUI();
  }
}
