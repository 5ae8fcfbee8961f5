import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { hasPassed } from '#main/player/progress/highestPassedLevel';

/** Returns whether the player has passed a level. If not, tells the player to: "Clear stage 8 to unlock". */
export function passesGate(level: number): boolean {
  if (hasPassed(level)) return true;
  Core.gui.toast(textByKey('morv_common_tips_25', level));
  return false;
}
