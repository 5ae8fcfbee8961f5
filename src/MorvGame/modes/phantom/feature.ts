/*
 * Registers the phantom battle on import, tying its request event to a new state.
 */
import { addBattleMode } from '#game/battle/states/battleModes';
import { StatePhantomBattle } from '#game/modes/phantom/StatePhantomBattle';

addBattleMode({ request: 'PrepareToPhantomBattle', create: (machine) => new StatePhantomBattle(machine) });
