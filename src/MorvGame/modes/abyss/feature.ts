/*
 * Registers the abyss as a battle mode on import: a request creates a new state, and `resume`
 * enters only an open run.
 */
import { addBattleMode, CombatType } from '#game/battle/states/battleModes';
import { StateAbyssBattle } from '#game/modes/abyss/StateAbyssBattle';

addBattleMode({
  request: 'PrepareToAbyssBattle',
  create: (machine) => new StateAbyssBattle(machine),
  combatType: CombatType.Abyss,
  resume(machine, enter) {
    const isInterrupted = StateAbyssBattle.isInterrupted();
    if (isInterrupted) enter(new StateAbyssBattle(machine));
    return isInterrupted;
  },
});
