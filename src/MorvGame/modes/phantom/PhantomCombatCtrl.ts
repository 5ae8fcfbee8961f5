/*
 * Plugs the phantom battle's own system into the shared combat controller, passing it this
 * controller and the model.
 */
import { CombatCtrl } from '#game/battle/CombatCtrl';
import type { PhantomCombatModel } from '#game/modes/phantom/PhantomCombatModel';
import { PhantomCombatSystem } from '#game/modes/phantom/PhantomCombatSystem';

export class PhantomCombatCtrl extends CombatCtrl<PhantomCombatModel> {
  protected createSystem(): PhantomCombatSystem {
    return new PhantomCombatSystem(this, this.model);
  }
}
