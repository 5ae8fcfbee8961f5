import { Combat } from '#game/battle/Combat';
import { followGuide } from './followGuide';
import type { Habit } from './Habit';

const GIVE_UP_AFTER = 1800;

/** Fights the running battle to its end. */
export const fight: Habit = {
  async act(player) {
    const isOver = () => !Combat.combatSystem || Combat.combatSystem.isGameEnd();
    if (isOver()) return false;
    for (let seconds = 0; !isOver(); seconds++) {
      if (seconds > GIVE_UP_AFTER) throw new Error('The battle never ends');
      player.run(1);
      await followGuide.act(player);
    }
    await player.wait(3);
    return true;
  },
};
