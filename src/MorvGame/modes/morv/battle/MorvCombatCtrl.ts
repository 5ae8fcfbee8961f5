/*
 * Plugs the Morv battle system into the shared battle controller, which passes it itself and its
 * model.
 */
import { CombatCtrl } from '#game/battle/CombatCtrl';
import type { MorvCombatModel } from '#game/modes/morv/battle/MorvCombatModel';
import { MorvCombatSystem } from '#game/modes/morv/battle/MorvCombatSystem';

export class MorvCombatCtrl extends CombatCtrl<MorvCombatModel> {
  protected createSystem(): MorvCombatSystem {
    return new MorvCombatSystem(this, this.model);
  }
}
