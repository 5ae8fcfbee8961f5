import { nodeAt } from '#engine/input';
import { stage } from '#engine/Stage';
import { DragButtonCmpt } from '#game/skills/drag/DragButtonCmpt';
import { Core } from '#main/core/Core';
import { shown } from '../Person';
import type { Habit } from './Habit';

/** The middle of the battlefield, where a wall device is of use. */
const FIELD = { x: 540, y: 1000 };

/** Does what the guide's hand shows, and reads on in what the guide tells. */
export const followGuide: Habit = {
  async act(player) {
    const hand = shown('Gesture', Core.gui.guide);
    if (hand) {
      const device = nodeAt(stage.root, hand.worldPosition.x, hand.worldPosition.y);
      if (device?.getComponent(DragButtonCmpt)) {
        await player.drag(device, FIELD);
        return true;
      }
      await player.tapAt(hand.worldPosition);
      return true;
    }
    for (const name of ['TextPrompt', 'TextPrompt2', 'TextPrompt2x']) {
      const text = shown(name, Core.gui.guide);
      if (text && (await player.tap(text))) return true;
    }
    return false;
  },
};
