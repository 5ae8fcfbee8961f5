/*
 * Gives the shared battle view the controller of the Morv challenge.
 */
import { CombatView } from '#game/battle/CombatView';
import { MorvCombatCtrl } from '#game/modes/morv/battle/MorvCombatCtrl';

export class MorvCombatView extends CombatView {
  protected getCtrl(): MorvCombatCtrl {
    return new MorvCombatCtrl();
  }
}
