import { LevelBoxView } from '#game/city/levels/LevelBoxView';
import type { Habit } from './Habit';

/** On the tracks of the tasks, only a box that glows has this. */
const GLOW = 'claim';

/** Opens the boxes that glow, beside a level's island and above the tasks. */
export const openBoxes: Habit = {
  async act(player) {
    const box = player.reachable.find(
      (node) =>
        node.getComponent(LevelBoxView)?.glow.isLive || (node.name === GLOW && player.isWorthTrying(node)),
    );
    return !!box && player.tryOut(box);
  },
};
