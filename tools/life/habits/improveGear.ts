import { shown } from '../Person';
import type { Habit } from './Habit';

/** Wears a piece that is better than the present one, and turns old pieces into shards. */
export const improveGear: Habit = {
  async act(player) {
    const choice = shown('ReplaceEquipUI');
    const wear = choice && shown('better', choice) && shown('wearBtn', choice);
    if (wear) return player.tap(wear);
    const anvil = shown('EquipDisassemble');
    const dismantle = anvil && shown('onTapDecompose', anvil);
    return !!dismantle && player.isWorthTrying(dismantle) && player.tryOut(dismantle);
  },
};
