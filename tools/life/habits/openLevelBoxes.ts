import { LevelBoxView } from '#game/city/levels/LevelBoxView';
import type { Habit } from './Habit';

/** Opens the boxes that glow beside a level's island. */
export const openLevelBoxes: Habit = {
  async act(player) {
    const box = player.reachable.find((node) => node.getComponent(LevelBoxView)?.glow.isLive);
    return !!box && player.tap(box);
  },
};
