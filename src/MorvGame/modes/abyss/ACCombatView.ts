/*
 * Gives the shared combat view the controller of the abyss.
 */
import { CombatView } from '#game/battle/CombatView';
import { ACCombatCtrl } from '#game/modes/abyss/ACCombatCtrl';

export class ACCombatView extends CombatView {
  protected getCtrl(): ACCombatCtrl {
    return new ACCombatCtrl();
  }
}
