/*
 * Registers the campaign as a battle mode. A request starts the level that it names; resuming
 * re-enters an interrupted level, or returns false if there is none.
 */
import { addBattleMode, CombatType } from '#game/battle/states/battleModes';
import { StateBattleA } from '#game/modes/campaign/StateBattleA';

addBattleMode({
  request: 'PrepareToBattle',
  create: (machine, { level }) => new StateBattleA(machine, level),
  combatType: CombatType.Campaign,
  resume(machine, enter) {
    const level = StateBattleA.interruptedLevel();
    if (level) enter(new StateBattleA(machine, level));
    return level > 0;
  },
});
