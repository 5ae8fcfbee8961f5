/*
 * Gives the shared combat view the controller of the phantom battle.
 */
import { CombatView } from '#game/battle/CombatView';
import { PhantomCombatCtrl } from '#game/modes/phantom/PhantomCombatCtrl';

export class PhantomCombatView extends CombatView {
  protected getCtrl(): PhantomCombatCtrl {
    return new PhantomCombatCtrl();
  }
}
